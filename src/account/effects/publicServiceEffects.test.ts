import AsyncStorage from '@react-native-async-storage/async-storage';
import {isAreaDue} from '@/account/area';
import {saveShownUpgradeIds} from '@/account/upgrade';
import type {GoNext} from '@/common/effects/answer';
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
import {settle, startStore} from '@/testing/testStore';
import type {ForcedAnswer} from '../../../service/controls';
import {publicServiceEffects, requestPublicTip} from './publicServiceEffects';

const consent = {path: '/user-s/acc/user/privacy-policy-read-status', body: false};
const announcement = {path: '/announcement-s/announcement/content', body: {announcementId: 5}};
const upgrade = {path: '/announcement-s/app/upgrade/latest-version', body: {id: 9, version: '2.0.0'}};
const safety = {path: '/user-s/acc/my/info', body: {shouldUpdatePwd: true}};
const registration = '/announcement-s/app/upgrade/add-version';

/** One run to its end, in which the service has these answers: the flags then up, and what was asked. */
async function run(answers: ForcedAnswer[], payload: {isNeedCheckArea?: boolean} = {}) {
  const {force, requests} = connectService();
  answers.forEach(force);
  const store = startStore({
    *RUN({payload: {goNextCallback, ...given}}: {payload: {goNextCallback: GoNext}}) {
      yield* requestPublicTip({type: REQUEST_PUBLIC_SERVICES, payload: given});
      goNextCallback(true);
    },
  });
  await store.ask('RUN', payload);
  const {canShowChooseArea, ...common} = store.getState().common;
  const flags = Object.entries(common).filter(([name, value]) => /^can/.test(name) && value);
  const area = isAreaDue(store.getState()) ? ['area'] : [];
  return {raised: [...area, ...flags.map(([name]) => name)].join(), requests: requests()};
}

beforeEach(async () => {
  await AsyncStorage.clear();
  await clearToken();
});

test('of all notices that are due the user sees one, and the next when that is settled', async () => {
  await saveToken({token_type: 'bearer', access_token: 'any'});
  expect((await run([consent, announcement, upgrade, safety])).raised).toBe('canShowPrivacyPolicy');

  await saveUserAreaInfo({key: 'CHINA'});
  const others = [{...consent, body: true}, announcement, upgrade, safety];
  expect((await run(others)).raised).toBe('canNoticeDialogShow');
  await saveShownNoticesIds(5);
  expect((await run(others)).raised).toBe('canAppUpgradeDialogShow');
  await saveShownUpgradeIds(9);
  expect((await run(others)).raised).toBe('canShowSafetyRiskTips');
  expect((await run([{...consent, body: true}])).raised).toBe('');
});

test('offers an upgrade to a build that is older than the published one', async () => {
  await saveToken({token_type: 'bearer', access_token: 'any'});
  await saveUserAreaInfo({key: 'CHINA'});
  const build = jest.spyOn(deviceInfo, 'getVersionNumber').mockReturnValue('0');
  expect((await run([{...consent, body: true}])).raised).toBe('canAppUpgradeDialogShow');
  build.mockRestore();
});

test('who agrees is asked no more before the next start, also when the service cannot keep it', async () => {
  await saveToken({token_type: 'bearer', access_token: 'any'});
  const service = connectService();
  service.force({...consent, times: 10});
  service.force({path: `${consent.path}/yes`, status: 500, body: {}});
  const store = startStore(publicServiceEffects);
  store.dispatch({type: UPDATE_USER_INFO, payload: {id: 7}});
  store.dispatch({type: REQUEST_PUBLIC_SERVICES});
  await settle();
  expect(store.getState().common.canShowPrivacyPolicy).toBe(true);

  expect(await store.ask(REQUEST_READ_PRIVACY_AND_PUBLIC_SERVICES)).toEqual([true]);
  await settle();
  expect(store.getState().common.canShowPrivacyPolicy).toBe(false);
});

test('without a sign-in only the area and announcements can come up', async () => {
  const due = [consent, announcement, upgrade, safety];
  expect((await run(due)).raised).toBe('area');
  expect((await run(due, {isNeedCheckArea: false})).raised).toBe('canNoticeDialogShow');
  await saveShownNoticesIds(5);
  expect(await run(due, {isNeedCheckArea: false})).toEqual({
    raised: '',
    requests: [announcement.path, registration],
  });
});

test.each([
  ['accepted is not sent again', {body: {}}, false],
  ['known already is not sent again', {body: 'APP_VERSION_HAS_EXIST', status: 400}, false],
  ['refused is sent again', {body: {code: 'NO_SYSTEM'}, status: 400}, true],
])('a build whose registration is %s', async (_, answer, isSentAgain) => {
  await saveUserAreaInfo({key: 'CHINA'});
  await run([{path: registration, ...answer}]);
  expect((await run([])).requests.includes(registration)).toBe(isSentAgain);
});

test('the documents of the Wi-Fi configuration are kept, those of another scene only handed over', async () => {
  connectService();
  const store = startStore(publicServiceEffects);
  const [, others] = await store.ask(REQUEST_WIFI_INSTRUCTIONS, {scene: 'wifiAP'});
  expect(others).toHaveLength(2);
  expect(store.getState().common.wifiConfigInstructions).toBeUndefined();

  const [ok, documents] = await store.ask(REQUEST_WIFI_INSTRUCTIONS, {scene: 'wifiAP,bluetoothManual'});
  expect([ok, store.getState().common.wifiConfigInstructions]).toEqual([true, documents]);
});
