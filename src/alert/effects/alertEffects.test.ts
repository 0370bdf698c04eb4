/*
 * Runs the alert and notification handlers in a test store against mocked responses. Each test
 * dispatches an action, waits for its answer, and compares that answer or the recorded requests.
 * The mocks have to be in place before the dispatch.
 */
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {REQUEST_PLANT_ALERT_LIST} from '@/store/actionTypes';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {alertEffects} from './alertEffects';
import {notificationSettingEffects} from './notificationSettingEffects';

const LIST = '/operating/station/alert?';
const parseBody = ({options}: {options: RequestInit}) => JSON.parse(String(options.body));

// The timer of the loading overlay would still run after the tests.
beforeEach(() => void jest.spyOn(LoadingManager, 'showLoading').mockReturnValue());

test('loads two lists of alerts in parallel, each with the newest alerts first', async () => {
  const requests = mockResponses({[LIST]: {total: 1, data: [{id: 1}, null]}});
  const {dispatchAndWait} = createTestStore(alertEffects);
  // The second action is dispatched before the first is answered, so both answers arrive only if
  // neither request displaces the other.
  const answers = await Promise.all([
    dispatchAndWait(REQUEST_PLANT_ALERT_LIST),
    dispatchAndWait(REQUEST_PLANT_ALERT_LIST, {timeZone: '', status: 1, page: 2}),
  ]);
  // The null entry is dropped from `data`, while `count` is 2, the length of the list as it was
  // sent.
  expect(answers).toEqual([
    [true, {total: 1, data: [{id: 1}], count: 2}],
    [true, {total: 1, data: [{id: 1}], count: 2}],
  ]);
  expect(requests[0]!.address).toContain('?page=1&size=20&order.direction=DESC&order.property=alertTime');
  // Without a payload the defaults apply, such as status -1; a given status of 1 replaces it.
  expect(requests.map(parseBody)).toEqual([
    {language: 'en', timeZone: 'PRC', alertQueryName: '', status: -1, needReason: false},
    {language: 'en', timeZone: '', alertQueryName: '', status: 1, needReason: false},
  ]);
});

test('notification settings are neither loaded if a part is missing nor saved if the list is empty', async () => {
  const {dispatchAndWait} = createTestStore(notificationSettingEffects);
  const answers = {
    'default-rule': [{level: 0}],
    'channel-config': {hasChannelOfPush: true},
    'channel-message-statistics': [],
  };
  // The empty fault is the control case and has to succeed. In the others, one bad part fails the
  // whole load.
  for (const fault of [{}, {'channel-message-statistics': 500}, {'default-rule': null}]) {
    mockResponses({...answers, ...fault});
    const [ok] = await dispatchAndWait('EFFECT/REQUEST_ALERT_MESSAGE_SETTING');
    // The fault is on both sides so that a failed comparison shows which case it was.
    expect([fault, ok]).toEqual([fault, Object.keys(fault).length === 0]);
  }
  const requests = mockResponses(answers);
  expect(await dispatchAndWait('EFFECT/UPDATE_ALERT_MESSAGE_SETTING', {setting: []})).toEqual([
    false,
    undefined,
  ]);
  // Gives a request that starts late the time to be recorded; otherwise the check below could pass
  // too early.
  await waitForPromises();
  expect(requests).toEqual([]);
});
