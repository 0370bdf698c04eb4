/*
 * Checks how the stored data centre and area determine the base URLs and the area that is sent to
 * the server. Values are saved and then read back through storage, which is emptied before each
 * test so that the defaults apply again.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {initApi} from '@/foundation/config/apiConfig';
import {ApiEnvironments} from '@/foundation/config/environments';
import {
  getCurrentApi,
  getLoginDataCenterKey,
  getSelectedAreaInfo,
  saveLoginDataCenterKey,
  saveUserAreaInfo,
} from './dataCenter';
import {saveDataAsync, Storage} from './storage';

beforeEach(() => AsyncStorage.clear());

test('uses the base URLs of the stored data centre, but in a release not the environment that a tester has selected', async () => {
  const {CHINA, OVERSEA} = ApiEnvironments.Product;
  expect(CHINA.googleMap).toBe('http://127.0.0.1:4010/google/maps/api');
  expect(await initApi()).toBe(CHINA);
  await saveLoginDataCenterKey('FOREIGN_1');
  expect(await initApi()).toBe(OVERSEA);

  // Only builds for testers use the selected environment.
  await saveDataAsync(Storage.API, 'Dev');
  // The selected environment is stored and can be read back, but `initApi` stays with the product
  // URLs.
  expect(await initApi()).toBe(OVERSEA);
  expect(await getCurrentApi()).toBe('Dev');
});

test('uses the default data centre if the stored entries are unreadable', async () => {
  // Written directly to storage, because neither text is valid JSON.
  await AsyncStorage.multiSet([
    [Storage.LOGIN_INFO_DATA_CENTER, 'FOREIGN'],
    [Storage.DATA_CENTER_USER_AREA, '{'],
  ]);

  expect(await initApi()).toBe(ApiEnvironments.Product.CHINA);
  expect(await getLoginDataCenterKey()).toBe('CHINA');
  expect(await getSelectedAreaInfo()).toBe('');
});

// Without children, the area's own key is sent. A single child replaces it with its plain key, and
// several become a JSON array in their given order.
test.each([
  ['CHINA', [], 'CHINA'],
  ['FOREIGN_1', ['EU'], 'EU'],
  ['FOREIGN_1', ['AS', 'EU'], '["AS","EU"]'],
])('sends the area %s with the selected continents %j as %s', async (key, children, header) => {
  const area = (name: string) => ({id: name, key: name, name});
  await saveUserAreaInfo({...area(key), children: children.map(area)});
  expect(await getSelectedAreaInfo()).toBe(header);
});
