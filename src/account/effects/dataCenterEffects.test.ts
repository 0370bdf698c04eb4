/*
 * Checks that a change of data centre reaches the store, the storage, the holder of supported keys
 * and the request URLs alike. Each case starts from a store with CHINA selected, then either loads
 * the supported keys from a mocked service or updates a single field.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {supportDataCenterKeyListRef} from '@/foundation/holders/supportDataCenters';
import {
  getLoginDataCenterKey,
  getUserAreaInfo,
  saveLoginDataCenterKey,
} from '@/foundation/storage/dataCenter';
import {EFFECT_UPDATE_DATA_CENTER, REQUEST_DATA_CENTER_INFO} from '@/store/actionTypes';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {dataCenterEffects} from './dataCenterEffects';

const area = {id: '0', key: 'CHINA', name: 'area_main_1'};
const bothKeys = ['CHINA', 'FOREIGN_1'];

const createChineseStore = async () => {
  // A failed request falls back to the stored list of supported keys, so a list left by an earlier
  // case could decide the result.
  await AsyncStorage.clear();
  const store = createTestStore(dataCenterEffects);
  await store.dispatchAndWait(EFFECT_UPDATE_DATA_CENTER, {key: 'CHINA', userArea: area});
  return store;
};

test.each([
  [
    'keeps the selected data centre if the service supports both',
    bothKeys,
    [true, bothKeys],
    'CHINA',
    bothKeys,
  ],
  [
    'ignores a data centre that this version of the application does not know',
    ['FOREIGN_2', ...bothKeys],
    [true, ['FOREIGN_2', ...bothKeys]],
    'CHINA',
    bothKeys,
  ],
  [
    'changes to the only supported data centre',
    ['FOREIGN_1'],
    [true, ['FOREIGN_1']],
    'FOREIGN_1',
    ['FOREIGN_1'],
  ],
  ['keeps the selected data centre if the response is an empty list', [], [true, []], 'CHINA', bothKeys],
  [
    'keeps the selected data centre if the response is not a list',
    {code: 'BUSY'},
    [false, expect.any(Error)],
    'CHINA',
    bothKeys,
  ],
  ['keeps the selected data centre if the request fails', 400, [false, {code: 'REFUSED'}], 'CHINA', bothKeys],
])('%s', async (_, response, result, key, supportKeyList) => {
  const store = await createChineseStore();
  mockResponses({'/oem/system/center': response});
  expect(await store.dispatchAndWait(REQUEST_DATA_CENTER_INFO)).toEqual(result);

  // The area is emptied only together with a change of key. With `['FOREIGN_1']` the stored CHINA
  // is not supported, so the saga takes the first key and `{}` as the area.
  const userArea = key === 'CHINA' ? area : {};
  expect(store.getState().dataCenter).toEqual({key, userArea, supportKeyList});
  expect([await getLoginDataCenterKey(), await getUserAreaInfo()]).toEqual([key, userArea]);
  expect(supportDataCenterKeyListRef.current).toEqual(supportKeyList);
  // The port shows where requests go: 4010 for CHINA, 4011 for FOREIGN_1.
  expect((await ApiConfig.API_URL).hostPort).toMatch(key === 'CHINA' ? /4010$/ : /4011$/);
});

test('requests go to the same data centre if only the area changes', async () => {
  const store = await createChineseStore();
  const hosts = ApiConfig.API_URL;
  // Only the storage gets the other key, so it now differs from the store. An update without `key`
  // must not pick it up.
  await saveLoginDataCenterKey('FOREIGN_1');
  expect(await store.dispatchAndWait(EFFECT_UPDATE_DATA_CENTER, {userArea: {}})).toEqual([true]);
  expect(store.getState().dataCenter).toMatchObject({key: 'CHINA', userArea: {}});
  // `toBe` compares identity, so a new object with the same hosts would fail too.
  expect(ApiConfig.API_URL).toBe(hosts);
});
