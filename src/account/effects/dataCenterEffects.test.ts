import AsyncStorage from '@react-native-async-storage/async-storage';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {supportDataCenterKeyListRef} from '@/foundation/holders/supportDataCenters';
import {
  getLoginDataCenterKey,
  getUserAreaInfo,
  saveLoginDataCenterKey,
} from '@/foundation/storage/dataCenter';
import {EFFECT_UPDATE_DATA_CENTER, REQUEST_DATA_CENTER_INFO} from '@/store/actionTypes';
import {serve, startStore} from '@/testing/testStore';
import {dataCenterEffects} from './dataCenterEffects';

const area = {id: '0', key: 'CHINA', name: 'area_main_1'};
const both = ['CHINA', 'FOREIGN_1'];

const start = async () => {
  await AsyncStorage.clear();
  const store = startStore(dataCenterEffects);
  await store.ask(EFFECT_UPDATE_DATA_CENTER, {key: 'CHINA', userArea: area});
  return store;
};

test.each([
  ['both', both, [true, both], 'CHINA', both],
  ['a third that is unknown here', ['FOREIGN_2', ...both], [true, ['FOREIGN_2', ...both]], 'CHINA', both],
  ['only the other one', ['FOREIGN_1'], [true, ['FOREIGN_1']], 'FOREIGN_1', ['FOREIGN_1']],
  ['none', [], [true, []], 'CHINA', both],
  ['something else', {code: 'BUSY'}, [false, expect.any(Error)], 'CHINA', both],
  ['nothing, because it refuses', 400, [false, {code: 'REFUSED'}], 'CHINA', both],
])('the service offers %s', async (_, offered, answer, key, supportKeyList) => {
  const store = await start();
  serve({'/oem/system/center': offered});
  expect(await store.ask(REQUEST_DATA_CENTER_INFO)).toEqual(answer);

  const userArea = key === 'CHINA' ? area : {};
  expect(store.getState().dataCenter).toEqual({key, userArea, supportKeyList});
  expect([await getLoginDataCenterKey(), await getUserAreaInfo()]).toEqual([key, userArea]);
  expect(supportDataCenterKeyListRef.current).toEqual(supportKeyList);
  expect((await ApiConfig.API_URL).hostPort).toMatch(key === 'CHINA' ? /4010$/ : /4011$/);
});

test('an area alone leaves the hosts as they are', async () => {
  const store = await start();
  const hosts = ApiConfig.API_URL;
  await saveLoginDataCenterKey('FOREIGN_1');
  expect(await store.ask(EFFECT_UPDATE_DATA_CENTER, {userArea: {}})).toEqual([true]);
  expect(store.getState().dataCenter).toMatchObject({key: 'CHINA', userArea: {}});
  expect(ApiConfig.API_URL).toBe(hosts);
});
