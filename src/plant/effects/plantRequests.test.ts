/*
 * Checks single requests of the plant effects, such as the device list, deletion, areas and photo
 * upload, by comparing mocked responses with the requests sent and the results or state.
 * `dispatchAndWait` resolves with the arguments of the callback, while plain dispatches need
 * `waitForPromises`. The last table tests `getPlantOwner` directly, without a store.
 */
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {
  REQUEST_DELETE_PLANT,
  REQUEST_EDIT_PLANT_PHOTO,
  REQUEST_PLANT_DEVICE_LIST,
  REQUEST_PLANT_REGION_INFO,
} from '@/store/actionTypes';
import {getPlantOwner} from '@/plant/getPlantOwner';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {plantEffects} from './plantEffects';

// Replaces the loading overlay for all tests here, so the effects run without showing one.
jest.spyOn(LoadingManager, 'showLoading').mockReturnValue();
jest.spyOn(LoadingManager, 'dismissLoading').mockReturnValue();

test('the device list of a plant can be filtered by the status 0, and shows which devices support remote control', async () => {
  // Covers three cases of support: the number 1, the string `'0'`, which is truthy in JavaScript
  // but must count as unsupported, and a device without a product.
  const requests = mockResponses({
    '/device-list': [{deviceId: 1, productId: 5}, {deviceId: 2, productId: 6}, {deviceId: 3}],
    '/check-product-support': {5: 1, 6: '0'},
  });
  const {dispatchAndWait} = createTestStore(plantEffects);
  const [ok, devices, page] = await dispatchAndWait(REQUEST_PLANT_DEVICE_LIST, {
    plantId: 7,
    deviceStatus: 0,
    page: 1,
  });

  // 0 is falsy, so a simple truth check would drop this filter from the address.
  expect(requests[0]!.address).toMatch('deviceStatus=0');
  expect([ok, page]).toEqual([true, 1]);
  expect(devices).toMatchObject([true, false, false].map(isRemoteControlEnable => ({isRemoteControlEnable})));
});

test('deleting a plant twice sends only one request, and does not block the deletion of another plant', async () => {
  const requests = mockResponses({'/maintain-s/station': true});
  const {dispatch, dispatchAndWait} = createTestStore(plantEffects);
  const deletions = [7, 8].map(plantId => dispatchAndWait(REQUEST_DELETE_PLANT, {plantId}));
  // Sent while the first deletion of plant 7 is pending, so it must be ignored. Plant 8 has its
  // own request.
  dispatch({type: REQUEST_DELETE_PLANT, payload: {plantId: 7}});
  expect(await Promise.all(deletions)).toEqual([
    [true, true],
    [true, true],
  ]);
  expect(requests.map(({options}) => options.body)).toEqual(['[7]', '[8]']);
});

test('if an area of a plant cannot be loaded, the smaller areas are not stored either', async () => {
  mockResponses({'/searchAreaById/1?': {id: 1}, '/searchAreaById/2?': 404, '/searchAreaById/3?': {id: 3}});
  const {dispatch, getState} = createTestStore(plantEffects);
  dispatch({type: 'openPlantDetail', payload: 7});
  const payload = {
    plantId: 7,
    regionNationId: 1,
    regionLevel1: 2,
    regionLevel2: 3,
    regionLevel3: '',
    regionLevel4: null,
  };
  dispatch({type: REQUEST_PLANT_REGION_INFO, payload});
  await waitForPromises();
  // The empty levels are skipped, which leaves the IDs 1, 2 and 3. Area 2 fails at index 1, so
  // only the part before it is kept, although area 3 was loaded.
  expect(getState().plantDetail.regionDetail).toEqual([{id: 1}]);
});

test.each([
  ['https://store/1.jpg', '/station/image/3'],
  // The URL of a local file in a browser.
  ['blob:http://127.0.0.1/1', '/uploadObject'],
])('only a local photo is uploaded: the first request for %s goes to %s', async (path, address) => {
  // Reading the local photo also goes through `fetch`, so it needs a mock and is skipped in the
  // search below.
  const requests = mockResponses({'blob:': {}});
  createTestStore(plantEffects).dispatch({
    type: REQUEST_EDIT_PLANT_PHOTO,
    payload: {id: 3, plantId: 7, name: 'Roof', path},
  });
  await waitForPromises();
  expect(requests.find(request => !request.address.startsWith('blob:'))?.address).toMatch(address);
});

const member = {accountType: {key: 'B'}, organization: {id: 501, name: 'Feld'}, userInfo: {}};
const user = {accountType: {key: 'C'}, organization: {}, userInfo: {name: 'Elena'}};
const grantedByOrganisation = {id: 1, sourceEntityType: 1, organization: {name: 'Lago', logo: 'logo'}};
const grantedByUser = {id: 2, sourceEntityType: 2, userInfo: {name: 'Ada'}};

// Each expected triple holds `isOwnedPlant`, `isCreatedByBusiness` and `creatorName`. In the third
// case, the string `'501'` must match the numeric organisation ID 501, and this match takes
// precedence over the user in `entityRel`.
test.each([
  ['a plant that belongs to the user is this user', user, {}, [true, false, 'Elena']],
  [
    'a plant to which an organisation has given the user access is that organisation',
    user,
    {entityRel: grantedByOrganisation},
    [false, true, 'Lago'],
  ],
  [
    'a plant that the organisation of the account has created is this organisation',
    member,
    {creatorOrganizationId: '501', entityRel: grantedByUser},
    [true, true, 'Feld'],
  ],
  [
    'a plant to which a user has given the organisation access is that user',
    member,
    {creatorOrganizationId: null, entityRel: grantedByUser},
    [false, false, 'Ada'],
  ],
  [
    'a plant that was created by another organisation, but not shared by it, is the organisation of the account',
    member,
    {creatorOrganizationId: 9},
    [true, true, 'Feld'],
  ],
])('the displayed creator of %s', (_, mine, record, expected) => {
  // The cast is needed because the accounts above contain only the fields used here.
  const {isOwnedPlant, isCreatedByBusiness, creatorName} = getPlantOwner(record, mine as never);
  expect([isOwnedPlant, isCreatedByBusiness, creatorName]).toEqual(expected);
});
