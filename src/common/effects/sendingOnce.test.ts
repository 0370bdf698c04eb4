import {toastHostRef} from '@/foundation/holders/toastHost';
import {post, type ErrorHandler} from '@/foundation/http/client';
import {saveToken} from '@/foundation/storage/tokens';
import {call} from '@/store/effects/saga';
import {startStore} from '@/testing/testStore';
import {sendingOnce} from './sendingOnce';

/** A service that knows names. Its next answers may be lost, after or before it has done its work. */
const names = new Set<string>();
const losses: ('answer' | 'order')[] = [];
const sent: string[] = [];
const toasts: string[] = [];
/** Why it takes no names at the moment. */
let refusal: string | undefined;

const add = sendingOnce(
  ({name}: {name: string}, handlers) => post('/names', {name}, handlers),
  function* ({name}) {
    return yield* call(async () => (losses[0] === 'order' ? undefined : names.has(name)));
  },
);
const {ask} = startStore({
  ADD: function* ({payload: {name, errorHandler, goNextCallback}}) {
    const {status, ...outcome} = yield* add({name}, {errorHandler});
    goNextCallback(status, 'mayBeDone' in outcome && outcome.mayBeDone);
  },
});
const adding = async (name: string, errorHandler?: ErrorHandler) =>
  (await ask('ADD', {name, errorHandler})) as boolean[];

beforeEach(async () => {
  names.clear();
  refusal = undefined;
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
      status: code ? 412 : 200,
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
  expect(await adding('Barn')).toEqual([false, false]);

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
  expect(toasts).toHaveLength(1);
});
