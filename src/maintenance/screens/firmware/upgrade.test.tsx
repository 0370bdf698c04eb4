import AsyncStorage from '@react-native-async-storage/async-storage';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {clearToken, saveToken} from '@/foundation/storage/tokens';
import {isUpgradeAwaited} from '@/maintenance/awaitedUpgrades';
import {firmwareEffects} from '@/maintenance/effects/firmwareEffects';
import {startStore} from '@/testing/testStore';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import {FirmwareUpgradeTab} from './FirmwareUpgradeTab';

const LAST = '/order/action/last';
const SEND = '/upgrade/send';
const running = (currentProgress: number, firmwareName = 'VI-H 3') => ({
  status: 300,
  supportProgressDisplay: 1,
  currentProgress,
  extend: JSON.stringify({firmwareName}),
  firmwareName: 'of the log',
});
const refusal = {refused: 'OR_THERE_ARE_ORDER_BEING_SENT'};

/** What the service says to each question, and after how many seconds. */
let answers: Record<string, unknown>;
let delay: number;

beforeEach(async () => {
  jest.useFakeTimers();
  await AsyncStorage.clear();
  delay = 0;
  answers = {[LAST]: null, '/upgrade-mode/list': {}, '/default/timeout': 30, '/version': '[]', [SEND]: true};
  globalThis.fetch = (async (address: string) => {
    const answer = answers[Object.keys(answers).find(part => address.includes(part))!] as any;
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

/** In small steps, because nothing is drawn anew within one. */
async function wait(seconds: number) {
  for (let left = seconds; left > 0; left -= 0.5) {
    await act(() => jest.advanceTimersByTimeAsync(Math.min(left, 0.5) * 1000));
  }
}

async function open() {
  const device = {deviceId: 5, deviceSn: '4105', productId: 3001, deviceType: 1};
  render(
    <Provider store={startStore(firmwareEffects) as never}>
      <OverlayHost>
        <FirmwareUpgradeTab navigation={{} as never} device={device} pack={{id: 9, name: 'VI-H 2'}} />
      </OverlayHost>
    </Provider>,
  );
  await wait(0.1);
}
const press = (text: string) => act(() => fireEvent.press(screen.getByText(text)));
const isSeen = (text: string | RegExp) => screen.queryByText(text) !== null;

test.each([
  ['none', null],
  ['an empty answer', ''],
  ['one that was stopped', {status: 400}],
  ['the success of somebody else', {status: 666}],
  ['a state that is new', {status: 1}],
])('an upgrade can be ordered when the last one is %s', async (_, last) => {
  answers[LAST] = last;
  await open();
  expect(isSeen('Start to upgrade')).toBe(true);
});

test('a running upgrade is found when the network comes back, and a slow answer does not set it back', async () => {
  answers[LAST] = 'lost';
  await open();
  expect(isSeen('Start to upgrade')).toBe(true);
  answers[LAST] = running(20);
  await wait(5);
  expect([isSeen('20%'), isSeen('VI-H 3')]).toEqual([true, true]);

  delay = 7;
  await wait(5);
  delay = 0;
  answers[LAST] = running(60);
  await wait(5);
  expect(isSeen('60%')).toBe(true);
  await wait(4);
  expect(isSeen('60%')).toBe(true);
});

test.each([0, 3])(
  'a second order, refused after %s seconds, does not hide that the first one runs',
  async late => {
    await open();
    delay = 3;
    press('Start to upgrade');
    await wait(1.5);
    delay = late;
    answers[SEND] = refusal;
    press('Start to upgrade');
    await wait(1);
    delay = 0;
    answers[LAST] = running(0);
    await wait(5);
    expect(isSeen(/^Device upgrading/)).toBe(true);
    expect(isSeen(/active command/)).toBe(false);
  },
);

test('an order that another one stands in the way of shows that one', async () => {
  await open();
  answers[SEND] = refusal;
  answers[LAST] = running(45);
  press('Start to upgrade');
  await wait(0.1);
  expect(isSeen(/active command/)).toBe(true);
  press('I see');
  await wait(1);
  expect(isSeen('45%')).toBe(true);
});

test('an upgrade that was ordered runs until the service says otherwise', async () => {
  await open();
  answers[LAST] = 'lost';
  press('Start to upgrade');
  await wait(6);
  expect(isSeen(/^Device upgrading/)).toBe(true);
  expect(isSeen('VI-H 2')).toBe(true);
  answers[LAST] = {status: 400};
  await wait(5);
  expect(isSeen('Start to upgrade')).toBe(true);
});

test('an upgrade whose orders were not answered is shown as it runs, and once when it is over', async () => {
  await open();
  answers[SEND] = 'lost';
  delay = 3;
  press('Start to upgrade');
  await wait(1.5);
  press('Start to upgrade');
  delay = 0;
  answers[LAST] = running(5, 'VI-H 2');
  await wait(3);
  expect(isSeen('5%')).toBe(true);
  answers[LAST] = {status: 666};
  await wait(5);
  press('I see');
  await wait(0.1);
  expect(isSeen('Start to upgrade')).toBe(true);
});

test('an upgrade with another package says nothing of an order that was not answered', async () => {
  await open();
  answers[SEND] = 'lost';
  answers[LAST] = running(5);
  press('Start to upgrade');
  await wait(0.1);
  expect(isSeen('5%')).toBe(true);
  expect(await isUpgradeAwaited(5)).toBe(false);

  answers[SEND] = true;
  answers[LAST] = {status: 666};
  await wait(5);
  press('Start to upgrade');
  await wait(0.1);
  expect(await isUpgradeAwaited(5)).toBe(true);
});

test('an upgrade is awaited although the view was changed before the service had answered', async () => {
  await open();
  delay = 3;
  press('Start to upgrade');
  await wait(1);
  await saveToken({access_token: 'other view', token_type: 'bearer'});
  await wait(3);
  expect(await isUpgradeAwaited(5)).toBe(true);
  await clearToken();
});

test('an upgrade that fails at once shows it until the user has seen it', async () => {
  await open();
  answers[SEND] = refusal;
  press('Start to upgrade');
  await wait(1.5);
  expect(isSeen(/active command/)).toBe(true);
  press('I see');
  await wait(1);

  answers[SEND] = true;
  answers[LAST] = {status: '500', error: '573_FF05'};
  press('Start to upgrade');
  await wait(0.1);
  expect(isSeen(/FF05/)).toBe(true);
  answers[LAST] = 'lost';
  press('I see');
  await wait(0.1);
  expect(isSeen('Start to upgrade')).toBe(true);
});
