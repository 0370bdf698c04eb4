/*
 * Tests commands made by makeIdempotent against an imitated service that stores names and refuses
 * those it already has. The fake fetch loses requests or responses as lostNext demands, and the
 * check functions look directly into the stored names. Handlers in a test store pass each outcome
 * on as a pair: whether the command succeeded, and whether it may have been executed despite a
 * failure. The tests compare these pairs with the names sent and the messages shown.
 */
import {toastHostRef} from '@/foundation/holders/toastHost';
import {type ErrorHandler, post} from '@/foundation/http/client';
import {saveToken} from '@/foundation/storage/tokens';
import {call} from '@/store/effects/saga';
import {createTestStore} from '@/testing/testStore';
import {makeIdempotent} from './makeIdempotent';

/** The names that the service has stored. */
const names = new Set<string>();
/** What is lost for each of the next requests: the request itself, or only its response. */
const lostNext: ('response' | 'request')[] = [];
/**
 * Includes the requests that get lost, so it shows how often a command was really sent.
 */
const sentNames: string[] = [];
const toasts: string[] = [];
/** The error code with which the service refuses all commands, if any. */
let refusal: string | undefined;
/**
 * With 412, a refusal may mean that the command was executed before. With 429 it cannot, so
 * makeIdempotent does not check again.
 */
let refusalStatus = 412;

/**
 * The check fails too if the next entry of lostNext is a request. It only looks at the entry
 * without removing it, so the entry still applies to the next call of fetch.
 */
const addName = makeIdempotent(
  ({name}: {name: string}, handlers) => post('/names', {name}, handlers),
  function* ({name}) {
    return yield* call(async () =>
      isCheckFailing || lostNext[0] === 'request' ? undefined : names.has(name),
    );
  },
);

/** Identifies the record: `hut red` and `hut blue` are different names for the same building. */
const getBuilding = (name: string) => name.split(' ')[0]!;
let isCheckFailing = false;
/**
 * If the old name is stored, the check replaces it with the name of the retry. For example, after
 * hut red was created, a retry with hut blue leaves only hut blue.
 */
const createBuilding = makeIdempotent(
  ({name}: {name: string}, handlers) => post('/names', {name}, handlers),
  function* ({name}, next) {
    if (isCheckFailing) return undefined;
    if (!names.delete(name)) return false;
    names.add(next?.name ?? name);
    return true;
  },
  ({name}) => getBuilding(name),
);

/**
 * A successful outcome has no mayHaveSucceeded, so the second value is false then.
 */
const createHandler = (send: typeof addName) =>
  function* ({payload: {name, errorHandler, goNextCallback}}: any) {
    const {status, ...outcome} = yield* send({name}, {errorHandler});
    goNextCallback(status, 'mayHaveSucceeded' in outcome && outcome.mayHaveSucceeded);
  };
const never = () => new Promise<never>(() => undefined);
/**
 * Neither the request nor the check ever ends, so only the total timeout can finish this command.
 */
const sendForever = makeIdempotent<{name: string}, unknown>(never, () => call(never));
const {dispatchAndWait} = createTestStore({
  ADD: createHandler(addName),
  BUILD: createHandler(createBuilding),
  WAIT: createHandler(sendForever),
});
const dispatchBuild = async (name: string) => (await dispatchAndWait('BUILD', {name})) as boolean[];
const dispatchAdd = async (name: string, errorHandler?: ErrorHandler) =>
  (await dispatchAndWait('ADD', {name, errorHandler})) as boolean[];

// Resets the service, the lists and the token. The unconfirmed commands inside the functions under
// test are not reset, so they last from one test to the next.
beforeEach(async () => {
  names.clear();
  refusal = undefined;
  refusalStatus = 412;
  isCheckFailing = false;
  [lostNext, sentNames, toasts].forEach(list => list.splice(0));
  await saveToken({access_token: 'first', token_type: 'bearer'});
  toastHostRef.current = {show: ({text}) => void toasts.push(text)};
  // The name is recorded before anything can get lost. The duplicate check comes before the name
  // is added, otherwise each new name would be refused.
  globalThis.fetch = (async (_: string, {body}: RequestInit) => {
    const {name} = JSON.parse(String(body));
    sentNames.push(name);
    const lost = lostNext.shift();
    const code = refusal ?? (names.has(name) ? 'CAPTCHA_WRONG' : undefined);
    // A lost response still stores the name, a lost request does not. The caller sees the same
    // network error in both cases.
    if (lost !== 'request' && !code) names.add(name);
    if (lost) throw new TypeError('Network request failed');
    return new Response(JSON.stringify({code}), {
      status: code ? refusalStatus : 200,
      headers: {'content-type': 'application/json'},
    });
  }) as never;
});

test('a command succeeds without an error message if it was executed and only the response was lost', async () => {
  lostNext.push('response');
  expect(await dispatchAdd('Home')).toEqual([true, false]);
  expect(toasts).toEqual([]);
});

test('a command without a response is not sent again if a later check shows that it was executed', async () => {
  // The first entry loses the response. The second is never used up by a request, but makes the
  // check that follows fail, so the outcome stays unknown.
  lostNext.push('response', 'request');
  expect(await dispatchAdd('Home')).toEqual([false, true]);
  expect(toasts).toHaveLength(1);
  lostNext.splice(0);
  expect(await dispatchAdd('Home')).toEqual([true, false]);
  expect(sentNames).toEqual(['Home']);
});

// Without getSubject, an unknown outcome does not block the retry. It is sent and refused with
// 412, and because the second check fails as well, the command may still have been executed.
test('a refused retry counts as possibly successful if it is unknown whether the first attempt was executed', async () => {
  isCheckFailing = true;
  lostNext.push('response');
  expect(await dispatchAdd('Home')).toEqual([false, true]);
  // The service refuses the retry, because the name exists.
  expect(await dispatchAdd('Home')).toEqual([false, true]);
});

test('after a command without a response, different commands and those of another user are sent normally', async () => {
  names.add('Barn');
  lostNext.push('request');
  expect(await dispatchAdd('Home')).toEqual([false, true]);
  // Barn has a key of its own, so its refusal is final and does not count as possibly executed.
  expect(await dispatchAdd('Barn')).toEqual([false, false]);

  // The token is part of the key. For the other user, Home is a new command, and the earlier
  // attempt is not consulted.
  await saveToken({access_token: 'of somebody else', token_type: 'bearer'});
  names.add('Home');
  expect(await dispatchAdd('Home')).toEqual([false, false]);
  expect(sentNames).toEqual(['Home', 'Barn', 'Home']);
});

test('the error handler of the caller is also called if the service refuses a retry', async () => {
  lostNext.push('request', 'request');
  expect(await dispatchAdd('Home')).toEqual([false, true]);
  lostNext.splice(0);
  const handleError = jest.fn(() => true);
  refusal = 'DEVICE_IS_OFFLINE';
  expect(await dispatchAdd('Home', handleError)).toEqual([false, false]);
  // The handler is called once, and only after the second check has shown that the refusal is no
  // duplicate. It returns true, so the only message is that of the first attempt.
  expect(handleError.mock.calls).toEqual([[412, 'DEVICE_IS_OFFLINE']]);
  expect(toasts).toHaveLength(1);
});

test('a retry updates the record that the first attempt has created, and creates no second one', async () => {
  isCheckFailing = true;
  lostNext.push('response');
  expect(await dispatchBuild('hut red')).toEqual([false, true]);
  // The check has failed, so the record may exist.
  expect(await dispatchBuild('hut green')).toEqual([false, true]);
  expect(sentNames).toEqual(['hut red']);

  isCheckFailing = false;
  // The check receives hut red as the sent command and hut blue as the next one. It renames the
  // record, so no further request is needed.
  expect(await dispatchBuild('hut blue')).toEqual([true, false]);
  expect([...names]).toEqual(['hut blue']);

  lostNext.push('request');
  expect(await dispatchBuild('barn red')).toEqual([false, true]);
  // The check finds no barn red, so this retry is sent as a new command.
  expect(await dispatchBuild('barn blue')).toEqual([true, false]);
  expect(sentNames).toEqual(['hut red', 'barn red', 'barn blue']);
});

test('a retry creates no second record if the first attempt was executed late, after a refused retry', async () => {
  lostNext.push('request');
  expect(await dispatchBuild('hut red')).toEqual([false, true]);
  refusal = 'TOO_OFTEN';
  refusalStatus = 429;
  // The refusal concerns only the retry. The first attempt stays unconfirmed, so the next call
  // still checks it.
  expect(await dispatchBuild('hut red')).toEqual([false, false]);
  refusal = undefined;
  // Imitates the late execution of the first request.
  names.add('hut red');
  expect(await dispatchBuild('hut blue')).toEqual([true, false]);
  expect([...names]).toEqual(['hut blue']);
});

test('a command and its retry each fail with a message after 40 seconds without a response', async () => {
  jest.useFakeTimers();
  try {
    // The second round starts with the check of the unconfirmed first command, which hangs as
    // well. The timeout covers that too.
    for (const attempt of ['first', 'second']) {
      const callback = jest.fn();
      void dispatchAndWait('WAIT', {name: 'Home'}).then(callback);
      await jest.advanceTimersByTimeAsync(40_000);
      // The name of the attempt is compared with itself, so that a failure shows which round it
      // was.
      expect([attempt, ...callback.mock.calls]).toEqual([attempt, [[false, true]]]);
    }
    expect(toasts).toHaveLength(2);
  } finally {
    jest.useRealTimers();
  }
});
