/*
 * Tests the upgrade tab together with its effects, against a replaced `fetch` and a fake clock.
 * Each test sets `responses` and `delay`, presses buttons, advances the time and checks which
 * texts are visible. The order of these steps matters, because a request takes the response and
 * the delay that are set when it is sent. Many waits are chosen around the polling interval of
 * five seconds.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {clearToken, saveToken} from '@/foundation/storage/tokens';
import {firmwareEffects} from '@/maintenance/effects/firmwareEffects';
import {isUpgradeTracked} from '@/maintenance/trackedUpgrades';
import {createTestStore} from '@/testing/testStore';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import {FirmwareUpgradeTab} from './FirmwareUpgradeTab';

const LAST = '/order/action/last';
const SEND = '/upgrade/send';
/**
 * The two names differ on purpose: finding `VI-H 3` on the screen proves that the name was read
 * from `extend` and not from the outer field.
 */
const running = (currentProgress: number, firmwareName = 'VI-H 3') => ({
  status: 300,
  supportProgressDisplay: 1,
  currentProgress,
  extend: JSON.stringify({firmwareName}),
  firmwareName: 'of the log',
});
/**
 * The replaced `fetch` turns `refused` into a response with status 412 and the text as its `code`.
 */
const refusal = {refused: 'OR_THERE_ARE_ORDER_BEING_SENT'};

/** The responses of the service. The keys are parts of the address, and `'lost'` means no response. */
let responses: Record<string, unknown>;
/** Seconds until the service responds. */
let delay: number;

// Everything that tests change is reset here, including the storage, so no upgrade remembered by
// one test reaches the next.
beforeEach(async () => {
  jest.useFakeTimers();
  await AsyncStorage.clear();
  delay = 0;
  responses = {
    [LAST]: null,
    '/upgrade-mode/list': {},
    '/default/timeout': 30,
    '/version': '[]',
    [SEND]: true,
  };
  globalThis.fetch = (async (address: string) => {
    // Read before the delay. A slow response therefore carries the state from the time of its
    // request, even if the test has changed `responses` since then.
    const answer = responses[Object.keys(responses).find(part => address.includes(part))!] as any;
    const seconds = delay;
    if (seconds) await new Promise(resolve => setTimeout(resolve, seconds * 1000));
    if (answer === 'lost') throw new TypeError('Network request failed');
    return {
      status: answer?.refused ? 412 : 200,
      headers: new Map([['content-type', 'application/json']]),
      text: async () => JSON.stringify(answer?.refused ? {code: answer.refused} : answer),
    };
  }) as never;
});
afterEach(() => jest.useRealTimers());

/** Advances the timers in small steps, because React only renders again after each step. */
async function wait(seconds: number) {
  // `wait(1.5)` takes three steps of half a second, and `wait(0.1)` a single one of 100 ms.
  for (let left = seconds; left > 0; left -= 0.5) {
    await act(() => jest.advanceTimersByTimeAsync(Math.min(left, 0.5) * 1000));
  }
}

/**
 * The package is called `VI-H 2`, unlike the `VI-H 3` of `running`, so tests can tell the user's
 * own upgrade from another one.
 */
async function openTab() {
  const device = {deviceId: 5, deviceSn: '4105', productId: 3001, deviceType: 1};
  render(
    <Provider store={createTestStore(firmwareEffects) as never}>
      <OverlayHost>
        <FirmwareUpgradeTab navigation={{} as never} device={device} pack={{id: 9, name: 'VI-H 2'}} />
      </OverlayHost>
    </Provider>,
  );
  // Long enough for the first responses, but far from the first repeated request.
  await wait(0.1);
}
/**
 * `getByText` throws if the text is missing, so each press also checks that the button is there.
 */
const press = (text: string) => act(() => fireEvent.press(screen.getByText(text)));
const isVisible = (text: string | RegExp) => screen.queryByText(text) !== null;

// None of these responses is a running upgrade or a result that this user still has to see, so the
// form must appear.
test.each([
  ['the device has never been upgraded', null],
  ['the response is empty', ''],
  ['the last upgrade was stopped', {status: 400}],
  ['the last upgrade succeeded, but was started on another phone', {status: 666}],
  ['the last upgrade has an unknown status', {status: 1}],
])('shows the form for a firmware upgrade if %s', async (_, last) => {
  responses[LAST] = last;
  await openTab();
  expect(isVisible('Start to upgrade')).toBe(true);
});

test('shows the latest progress of an upgrade even if responses are lost or arrive out of order', async () => {
  responses[LAST] = 'lost';
  await openTab();
  expect(isVisible('Start to upgrade')).toBe(true);
  responses[LAST] = running(20);
  await wait(5);
  expect([isVisible('20%'), isVisible('VI-H 3')]).toEqual([true, true]);

  // The request at about 10 s is answered with 20% only at 17 s. The one at 15 s gets 60% at once
  // and overtakes it.
  delay = 7;
  await wait(5);
  delay = 0;
  responses[LAST] = running(60);
  await wait(5);
  expect(isVisible('60%')).toBe(true);
  // Ends at about 19 s, after the late 20% has arrived and before the next request at 20 s could
  // hide a wrong value.
  await wait(4);
  expect(isVisible('60%')).toBe(true);
});

// The first request is accepted 3 s after the first press. The second is sent after 1.5 s, so its
// refusal comes before that acceptance with 0 and about 1.5 s after it with 3.
test.each([0, 3])(
  'shows the started upgrade if the button is pressed twice and the second request is refused after %s seconds',
  async late => {
    await openTab();
    delay = 3;
    press('Start to upgrade');
    await wait(1.5);
    delay = late;
    responses[SEND] = refusal;
    press('Start to upgrade');
    await wait(1);
    delay = 0;
    responses[LAST] = running(0);
    await wait(5);
    expect(isVisible(/^Device upgrading/)).toBe(true);
    expect(isVisible(/active command/)).toBe(false);
  },
);

test('if another upgrade is already running, shows the error message and then the progress of that upgrade', async () => {
  await openTab();
  responses[SEND] = refusal;
  responses[LAST] = running(45);
  press('Start to upgrade');
  await wait(0.1);
  expect(isVisible(/active command/)).toBe(true);
  press('I see');
  // Only about a second has passed since the press, so the 45% comes from a request made after the
  // refusal and not from the polling interval.
  await wait(1);
  expect(isVisible('45%')).toBe(true);
});

test('shows a started upgrade as running until the service sends another status', async () => {
  await openTab();
  // Accepted, but with no progress to load: the name and the running state can only come from what
  // the app itself knows about the start.
  responses[LAST] = 'lost';
  press('Start to upgrade');
  await wait(6);
  expect(isVisible(/^Device upgrading/)).toBe(true);
  expect(isVisible('VI-H 2')).toBe(true);
  responses[LAST] = {status: 400};
  await wait(5);
  expect(isVisible('Start to upgrade')).toBe(true);
});

test('shows the result of an upgrade only once, even if the user started it twice without a response', async () => {
  await openTab();
  responses[SEND] = 'lost';
  delay = 3;
  press('Start to upgrade');
  await wait(1.5);
  press('Start to upgrade');
  delay = 0;
  responses[LAST] = running(5, 'VI-H 2');
  await wait(3);
  expect(isVisible('5%')).toBe(true);
  // The service keeps sending this result after the user has confirmed it. The form returns only
  // if the confirmation makes the upgrade count as no longer tracked.
  responses[LAST] = {status: 666};
  await wait(5);
  press('I see');
  await wait(0.1);
  expect(isVisible('Start to upgrade')).toBe(true);
});

test('after a start without a response, a running upgrade with another package does not count as the started one', async () => {
  await openTab();
  responses[SEND] = 'lost';
  responses[LAST] = running(5);
  press('Start to upgrade');
  await wait(0.1);
  expect(isVisible('5%')).toBe(true);
  // The argument is the device id, not the 5% above. The running package is `VI-H 3`, but the user
  // tried to start `VI-H 2`.
  expect(await isUpgradeTracked(5)).toBe(false);

  // The counterpart: an accepted start is tracked, so the `false` above is not simply the answer
  // for every upgrade.
  responses[SEND] = true;
  responses[LAST] = {status: 666};
  await wait(5);
  press('Start to upgrade');
  await wait(0.1);
  expect(await isUpgradeTracked(5)).toBe(true);
});

test('remembers a started upgrade even if the user switches to the organisation view before the service responds', async () => {
  await openTab();
  delay = 3;
  press('Start to upgrade');
  await wait(1);
  // The token changes about 1 s after the press, while the response is due after 3 s.
  await saveToken({access_token: 'other view', token_type: 'bearer'});
  await wait(3);
  expect(await isUpgradeTracked(5)).toBe(true);
  await clearToken();
});

test('shows why an upgrade has failed until the user confirms the message', async () => {
  await openTab();
  responses[SEND] = refusal;
  press('Start to upgrade');
  await wait(1.5);
  expect(isVisible(/active command/)).toBe(true);
  press('I see');
  await wait(1);

  responses[SEND] = true;
  // The status is a string here and a number in the other tests, so both forms have to be
  // understood.
  responses[LAST] = {status: '500', error: '573_FF05'};
  press('Start to upgrade');
  await wait(0.1);
  expect(isVisible(/FF05/)).toBe(true);
  // The form has to return after the confirmation even though the request that follows gets no
  // response.
  responses[LAST] = 'lost';
  press('I see');
  await wait(0.1);
  expect(isVisible('Start to upgrade')).toBe(true);
});
