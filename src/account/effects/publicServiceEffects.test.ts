/*
 * Checks which notice `requestPublicTip` makes visible after the start, and how the related
 * effects store consent, the installed version and documents. `run` connects a new test service
 * with forced answers, runs the handler in a fresh store and reads the visible flags from the
 * state. Only what is saved on the device, such as the token, the area and the IDs of shown
 * notices, carries over from one `run` to the next. A test therefore imitates closing a notice by
 * saving its ID and calling `run` again.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {shouldPromptForArea} from '@/account/areaSelectors';
import {saveShownUpgradeIds} from '@/account/upgradeDialog';
import type {ResultCallback} from '@/common/effects/results';
import * as deviceInfo from '@/foundation/platform/deviceInfo';
import {saveUserAreaInfo} from '@/foundation/storage/dataCenter';
import {saveShownNoticesIds} from '@/foundation/storage/notices';
import {clearToken, saveToken} from '@/foundation/storage/tokens';
import {
  REQUEST_PUBLIC_SERVICES,
  REQUEST_READ_PRIVACY_AND_PUBLIC_SERVICES,
  REQUEST_WIFI_INSTRUCTIONS,
  UPDATE_USER_INFO,
} from '@/store/actionTypes';
import {connectService} from '@/testing/testService';
import {createTestStore, waitForPromises} from '@/testing/testStore';
import type {ForcedAnswer} from '../../../service/controls';
import {publicServiceEffects, requestPublicTip} from './publicServiceEffects';

/**
 * For a signed-in user, `false` stops the search at the consent notice. Tests replace it with
 * `true` to reach the later notices.
 */
const consent = {path: '/user-s/acc/user/privacy-policy-read-status', body: false};
/**
 * The ID 5 is the one that `saveShownNoticesIds(5)` later marks as shown.
 */
const announcement = {path: '/announcement-s/announcement/content', body: {announcementId: 5}};
const upgrade = {path: '/announcement-s/app/upgrade/latest-version', body: {id: 9, version: '2.0.0'}};
const safety = {path: '/user-s/acc/my/info', body: {shouldUpdatePwd: true}};
const registration = '/announcement-s/app/upgrade/add-version';

/** Runs the handler with these responses. Returns the notices that are visible afterwards, and all requested paths. */
async function run(responses: ForcedAnswer[], payload: {isNeedCheckArea?: boolean} = {}) {
  const {force, requests} = connectService();
  responses.forEach(force);
  const store = createTestStore({
    // `requestPublicTip` takes no callback, so this wrapper calls `goNextCallback` when the
    // handler has finished. Without it, `dispatchAndWait` would have no result to wait for.
    *RUN({payload: {goNextCallback, ...options}}: {payload: {goNextCallback: ResultCallback}}) {
      yield* requestPublicTip({type: REQUEST_PUBLIC_SERVICES, payload: options});
      goNextCallback(true);
    },
  });
  await store.dispatchAndWait('RUN', payload);
  // The area notice sets no flag to true, so it is read through the selector instead, and
  // `canShowChooseArea` is kept out of the list of flags.
  const {canShowChooseArea, ...common} = store.getState().common;
  // Two visible notices would be joined with a comma, so the exact comparisons in the tests also
  // prove that no second notice is open.
  const flags = Object.entries(common).filter(([name, value]) => /^can/.test(name) && value);
  const area = shouldPromptForArea(store.getState()) ? ['area'] : [];
  return {visibleNotices: [...area, ...flags.map(([name]) => name)].join(), requests: requests()};
}

beforeEach(async () => {
  await AsyncStorage.clear();
  await clearToken();
});

test('shows the next notice only after the user has closed the previous one', async () => {
  await saveToken({token_type: 'bearer', access_token: 'any'});
  expect((await run([consent, announcement, upgrade, safety])).visibleNotices).toBe('canShowPrivacyPolicy');

  await saveUserAreaInfo({key: 'CHINA'});
  // All notices stay pending in each of the following runs. Only the saved IDs move the result on,
  // from announcement 5 to upgrade 9 and then to the safety tip.
  const others = [{...consent, body: true}, announcement, upgrade, safety];
  expect((await run(others)).visibleNotices).toBe('canNoticeDialogShow');
  await saveShownNoticesIds(5);
  expect((await run(others)).visibleNotices).toBe('canAppUpgradeDialogShow');
  await saveShownUpgradeIds(9);
  expect((await run(others)).visibleNotices).toBe('canShowSafetyRiskTips');
  expect((await run([{...consent, body: true}])).visibleNotices).toBe('');
});

test('shows the upgrade dialog if the installed version is older than the published one', async () => {
  await saveToken({token_type: 'bearer', access_token: 'any'});
  await saveUserAreaInfo({key: 'CHINA'});
  // The version '0' is lower than the published one, so the dialog appears without a forced
  // upgrade answer.
  const build = jest.spyOn(deviceInfo, 'getVersionNumber').mockReturnValue('0');
  expect((await run([{...consent, body: true}])).visibleNotices).toBe('canAppUpgradeDialogShow');
  build.mockRestore();
});

test('does not show the agreements again after the user has accepted them, even if the service cannot store the consent', async () => {
  await saveToken({token_type: 'bearer', access_token: 'any'});
  const service = connectService();
  // The service keeps answering that the consent is missing, so only the app's own memory of the
  // acceptance can prevent a second prompt.
  service.force({...consent, times: 10});
  service.force({path: `${consent.path}/yes`, status: 500, body: {}});
  const store = createTestStore(publicServiceEffects);
  // The set of users who have accepted lives in the module and outlasts a test. An ID of its own
  // keeps this user apart from the other tests, which set none.
  store.dispatch({type: UPDATE_USER_INFO, payload: {id: 7}});
  store.dispatch({type: REQUEST_PUBLIC_SERVICES});
  await waitForPromises();
  expect(store.getState().common.canShowPrivacyPolicy).toBe(true);

  expect(await store.dispatchAndWait(REQUEST_READ_PRIVACY_AND_PUBLIC_SERVICES)).toEqual([true]);
  // The callback runs before the handler requests the notices again. This wait lets that second
  // search finish, because it could reopen the dialog.
  await waitForPromises();
  expect(store.getState().common.canShowPrivacyPolicy).toBe(false);
});

test('users who are not signed in only see the area page and announcements', async () => {
  const allNotices = [consent, announcement, upgrade, safety];
  expect((await run(allNotices)).visibleNotices).toBe('area');
  expect((await run(allNotices, {isNeedCheckArea: false})).visibleNotices).toBe('canNoticeDialogShow');
  await saveShownNoticesIds(5);
  // The exact list shows that consent, upgrade and account are not requested without a token,
  // while the installed version is still registered.
  expect(await run(allNotices, {isNeedCheckArea: false})).toEqual({
    visibleNotices: '',
    requests: [announcement.path, registration],
  });
});

test.each([
  ['does not register the installed version again if the first attempt has succeeded', {body: {}}, false],
  [
    'does not register the installed version again if the service already knows it',
    {body: 'APP_VERSION_HAS_EXIST', status: 400},
    false,
  ],
  ['registers the installed version again after an error', {body: {code: 'NO_SYSTEM'}, status: 400}, true],
])('%s', async (_, response, isSentAgain) => {
  // Without a saved area, a user who is not signed in would stop at the area page, before the
  // version is registered.
  await saveUserAreaInfo({key: 'CHINA'});
  await run([{path: registration, ...response}]);
  expect((await run([])).requests.includes(registration)).toBe(isSentAgain);
});

test('stores the documents about the Wi-Fi configuration, but no others', async () => {
  connectService();
  const store = createTestStore(publicServiceEffects);
  // The scene is compared as a whole string, so `wifiAP` alone returns its two documents but
  // leaves the store unchanged.
  const [, others] = await store.dispatchAndWait(REQUEST_WIFI_INSTRUCTIONS, {scene: 'wifiAP'});
  expect(others).toHaveLength(2);
  expect(store.getState().common.wifiConfigInstructions).toBeUndefined();

  const [ok, documents] = await store.dispatchAndWait(REQUEST_WIFI_INSTRUCTIONS, {
    scene: 'wifiAP,bluetoothManual',
  });
  expect([ok, store.getState().common.wifiConfigInstructions]).toEqual([true, documents]);
});
