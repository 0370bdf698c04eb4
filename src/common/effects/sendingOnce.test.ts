/*
 * Tests sendingOnce against a fake service that stores names and can lose a request or its answer.
 * The handlers send a name and, when the outcome is unknown, look in the set of names to see
 * whether the work was done. The fake fetch, these checks and the tests share the lists and flags
 * at the top, so these are reset before each test. Each answer is a pair: whether the order
 * succeeded, and whether it may have been done nonetheless.
 */
import {toastHostRef} from '@/foundation/holders/toastHost';
import {post, type ErrorHandler} from '@/foundation/http/client';
import {saveToken} from '@/foundation/storage/tokens';
import {call} from '@/store/effects/saga';
import {startStore} from '@/testing/testStore';
import {sendingOnce} from './sendingOnce';

/** A service that knows names. Its next answers may be lost, after or before it has done its work. */
const names = new Set<string>();
/**
 * Each request takes one entry from the front. With 'answer' the name is stored before the request
 * fails; with 'order' nothing is stored.
 */
const losses: ('answer' | 'order')[] = [];
const sent: string[] = [];
const toasts: string[] = [];
/** Why it takes no names at the moment. */
let refusal: string | undefined;
let refusalStatus = 412;

const add = sendingOnce(
  ({name}: {name: string}, handlers) => post('/names', {name}, handlers),
  function* ({name}) {
    // This only looks at the next loss and leaves it in the list: while an order would be lost,
    // the check gets no answer either, and undefined means unknown.
    return yield* call(async () => (losses[0] === 'order' ? undefined : names.has(name)));
  },
);

/** Houses that get their names later: whoever changes his mind about the name still means the same house. */
const house = (name: string) => name.split(' ')[0]!;
let isSilent = false;
const build = sendingOnce(
  ({name}: {name: string}, handlers) => post('/names', {name}, handlers),
  function* ({name}, next) {
    // The check has three results: undefined for unknown, false for not there, and true after the
    // stored name has been replaced by the one wanted now.
    if (isSilent) return undefined;
    if (!names.delete(name)) return false;
    names.add(next?.name ?? name);
    return true;
  },
  ({name}) => house(name),
);

const answering = (order: typeof add) =>
  function* ({payload: {name, errorHandler, goNextCallback}}: any) {
    const {status, ...outcome} = yield* order({name}, {errorHandler});
    goNextCallback(status, 'mayBeDone' in outcome && outcome.mayBeDone);
  };
const never = () => new Promise<never>(() => undefined);
const wait = sendingOnce<{name: string}, unknown>(never, () => call(never));
const {ask} = startStore({ADD: answering(add), BUILD: answering(build), WAIT: answering(wait)});
const building = async (name: string) => (await ask('BUILD', {name})) as boolean[];
const adding = async (name: string, errorHandler?: ErrorHandler) =>
  (await ask('ADD', {name, errorHandler})) as boolean[];

beforeEach(async () => {
  names.clear();
  refusal = undefined;
  refusalStatus = 412;
  isSilent = false;
  [losses, sent, toasts].forEach(list => list.splice(0));
  await saveToken({access_token: 'first', token_type: 'bearer'});
  toastHostRef.current = {show: ({text}) => void toasts.push(text)};
  globalThis.fetch = (async (_: string, {body}: RequestInit) => {
    const {name} = JSON.parse(String(body));
    sent.push(name);
    const loss = losses.shift();
    const code = refusal ?? (names.has(name) ? 'CAPTCHA_WRONG' : undefined);
    if (loss !== 'order' && !code) names.add(name);
    if (loss) throw new TypeError('Network request failed');
    return new Response(JSON.stringify({code}), {
      status: code ? refusalStatus : 200,
      headers: {'content-type': 'application/json'},
    });
  }) as never;
});

test('what was done although the answer was lost is a success, and says nothing', async () => {
  losses.push('answer');
  expect(await adding('Home')).toEqual([true, false]);
  expect(toasts).toEqual([]);
});

test('what could not be found out is looked for before it is sent again', async () => {
  // The request uses up the first loss; the second stays and keeps the check from finding out.
  // Once it is removed, the second press finds Home by the check, so nothing is sent again.
  losses.push('answer', 'order');
  expect(await adding('Home')).toEqual([false, true]);
  expect(toasts).toHaveLength(1);
  losses.splice(0);
  expect(await adding('Home')).toEqual([true, false]);
  expect(sent).toEqual(['Home']);
});

test('an answer that was lost makes nothing else a success', async () => {
  names.add('Barn');
  losses.push('order');
  expect(await adding('Home')).toEqual([false, true]);
  // Barn exists, but the lost order was for Home, so this refusal stands.
  expect(await adding('Barn')).toEqual([false, false]);

  // After the change of token, the lost order for Home no longer counts. The name is there, but it
  // is sent again and refused rather than reported as a success.
  await saveToken({access_token: 'of somebody else', token_type: 'bearer'});
  names.add('Home');
  expect(await adding('Home')).toEqual([false, false]);
  expect(sent).toEqual(['Home', 'Barn', 'Home']);
});

test('who explains refusals himself explains that of a second try as well', async () => {
  losses.push('order', 'order');
  expect(await adding('Home')).toEqual([false, true]);
  losses.splice(0);
  const explain = jest.fn(() => true);
  refusal = 'DEVICE_IS_OFFLINE';
  expect(await adding('Home', explain)).toEqual([false, false]);
  expect(explain.mock.calls).toEqual([[412, 'DEVICE_IS_OFFLINE']]);
  // The one toast is from the first try; explain returned true for the refusal, so no second one
  // appears.
  expect(toasts).toHaveLength(1);
});

test('what was created without an answer gets what is wanted by now, and is not created twice', async () => {
  isSilent = true;
  losses.push('answer');
  expect(await building('hut red')).toEqual([false, true]);
  // Nobody knows yet whether it exists.
  expect(await building('hut green')).toEqual([false, true]);
  expect(sent).toEqual(['hut red']);

  isSilent = false;
  // Red and blue share the key hut, so the check looks for hut red and renames it, and nothing is
  // sent.
  expect(await building('hut blue')).toEqual([true, false]);
  expect([...names]).toEqual(['hut blue']);

  // This time nothing was created: the check returns false, and barn blue is sent as a new order.
  losses.push('order');
  expect(await building('barn red')).toEqual([false, true]);
  expect(await building('barn blue')).toEqual([true, false]);
  expect(sent).toEqual(['hut red', 'barn red', 'barn blue']);
});

test('a second try that is refused does not make the first one forgotten, which may still arrive', async () => {
  losses.push('order');
  expect(await building('hut red')).toEqual([false, true]);
  refusal = 'TOO_OFTEN';
  refusalStatus = 429;
  expect(await building('hut red')).toEqual([false, false]);
  refusal = undefined;
  // The first order arrives late. If the refusal had made it forgotten, hut blue would be sent as
  // well and both names would exist.
  names.add('hut red');
  expect(await building('hut blue')).toEqual([true, false]);
  expect([...names]).toEqual(['hut blue']);
});

test('nobody waits longer than 40 seconds for one press, nor for the next', async () => {
  jest.useFakeTimers();
  try {
    // The second press also has the unanswered first one to look into, and must still end within
    // the same 40 seconds.
    for (const press of ['first', 'second']) {
      const answer = jest.fn();
      void ask('WAIT', {name: 'Home'}).then(answer);
      await jest.advanceTimersByTimeAsync(40_000);
      expect([press, ...answer.mock.calls]).toEqual([press, [[false, true]]]);
    }
    expect(toasts).toHaveLength(2);
  } finally {
    jest.useRealTimers();
  }
});
