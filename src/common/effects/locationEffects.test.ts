/*
 * Dispatches location actions to a test store that runs locationEffects, and compares the callback
 * arguments, the state and the requested addresses with the expected ones. The phone is replaced
 * by the mock of expo-location, whose answers setPhonePosition determines, and the services by the
 * responses passed to mockResponses. Both have to be set before the dispatch, because the sagas
 * read them while they run. The array that mockResponses returns lists the requests in the order
 * in which they were sent.
 */
import * as positioning from 'expo-location';
import {Constant} from '@/foundation/config/constant';
import {getWholeToken, saveToken} from '@/foundation/storage/tokens';
import {REQUEST_LOCATION, REQUEST_LOCATION_ADDRESS, REQUEST_SEARCH_LOCATION} from '@/store/actionTypes';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {locationEffects} from './locationEffects';

// The timers of the loading overlay would outlive the tests.
jest.mock('@/foundation/feedback/loadingManager');

// The two queries have no result of their own, so a test that locates the phone has to call
// setPhonePosition first.
jest.mock('expo-location', () => ({
  Accuracy: {},
  enableNetworkProviderAsync: async () => undefined,
  getForegroundPermissionsAsync: jest.fn(),
  getCurrentPositionAsync: jest.fn(),
}));

/**
 * The results stay in force until the next call, so a test can withdraw the permission between two
 * dispatches.
 */
const setPhonePosition = (latitude: number, longitude: number, granted = true) => {
  jest.mocked(positioning.getForegroundPermissionsAsync).mockResolvedValue({granted} as never);
  jest
    .mocked(positioning.getCurrentPositionAsync)
    .mockResolvedValue({coords: {latitude, longitude}} as never);
};
/**
 * The area of level 1 comes second, and only it has a code. Taking the first area instead of
 * searching for level 1 would find no country.
 */
const createAreas = (code: string) => [
  {id: 2, level: 2, parentId: 1},
  {id: 1, level: 1, parentId: 0, code},
];

describe('the handler of REQUEST_LOCATION', () => {
  // Columns: title, measured position, country code in the area response, expected position,
  // expected local. In the first row the conversion moves the position by 0.0014 degrees of
  // latitude and 0.0062 of longitude. The tolerance of closeTo with 3 digits is 0.0005, so an
  // unconverted position would fail.
  test.each([
    [
      'converts the position for Chinese maps if the phone is in mainland China',
      [39.9042, 116.4074],
      'CN',
      [39.9056, 116.4136],
      1,
    ],
    ['does not convert the position if the phone is abroad', [48.8566, 2.3522], 'FR', [48.8566, 2.3522], 2],
    [
      'treats the phone as abroad if its country is unknown and the language is English',
      [39.9042, 116.4074],
      undefined,
      [39.9042, 116.4074],
      2,
    ],
    ['accepts a position on the equator', [0, 9.45], 'GA', [0, 9.45], 2],
  ])('%s', async (_, [latitude = 0, longitude = 0], country, shown, local) => {
    setPhonePosition(latitude, longitude);
    // Without a country there is no area response, so findLocality returns undefined and the
    // language decides.
    const requests = mockResponses(country ? {searchAreaDetailsByLatlon: createAreas(country)} : {});
    const store = createTestStore(locationEffects);

    const [ok, location] = await store.dispatchAndWait(REQUEST_LOCATION);

    // The area is looked up with the measured position, even in the row whose result is converted.
    expect(requests[0]?.address).toContain(`latitude=${latitude}&longitude=${longitude}&lan=en`);
    expect(ok).toBe(true);
    expect(location).toMatchObject({
      local,
      latitude: expect.closeTo(shown[0] ?? NaN, 3),
      longitude: expect.closeTo(shown[1] ?? NaN, 3),
    });
    expect(store.getState().location).toMatchObject({
      ...(location as object),
      locateStatus: 'LOCATE_SUCCESS',
      countryCode: country ?? null,
    });
  });

  test('deletes the stored position if the user has revoked the permission', async () => {
    mockResponses({searchAreaDetailsByLatlon: createAreas('FR')});
    const store = createTestStore(locationEffects);
    setPhonePosition(48.8566, 2.3522);
    await store.dispatchAndWait(REQUEST_LOCATION);
    setPhonePosition(48.8566, 2.3522, false);

    // Without a position, the response holds only local, which comes from the language: 2 for
    // English.
    expect(await store.dispatchAndWait(REQUEST_LOCATION)).toEqual([false, {local: 2}]);
    expect(store.getState().location).toMatchObject({locateStatus: 'LOCATE_IDLE', countryCode: null});
    // The final update contains no latitude, so the old one can only disappear through the reset
    // at the start.
    expect(store.getState().location.latitude).toBeUndefined();
  });

  test('finds the address by the original position, not by the one for Chinese maps', async () => {
    setPhonePosition(39.9042, 116.4074);
    const requests = mockResponses({
      searchAreaDetailsByLatlon: createAreas('CN'),
      '/v3/geocode/regeo': {regeocode: {formatted_address: 'Dongcheng'}},
    });
    const [, location] = await createTestStore(locationEffects).dispatchAndWait(REQUEST_LOCATION, {
      isNeedAddress: true,
    });
    expect(location).toMatchObject({address: 'Dongcheng'});
    // The area query is request 0, the address query request 1. The longitude comes first, and the
    // comma is encoded as %2C.
    expect(requests[1]?.address).toContain('location=116.4074%2C39.9042');
  });
});

describe('the search for places', () => {
  // These keywords contain characters with a meaning in URLs. Without encoding, the slash would
  // split the path and the question mark would start the query too early.
  const search = (payload: object) =>
    createTestStore(locationEffects).dispatchAndWait(
      REQUEST_SEARCH_LOCATION,
      {keywords: 'a/b?c&d', ...payload},
      'callback',
    );

  // Columns: title, additional payload, expected part of the address, response, expected places.
  // The AMap row also covers a place without a location, which gets an empty center instead of
  // being dropped.
  test.each([
    [
      'uses AMap if the country is unknown',
      {latitude: 31.2, longitude: 121.4},
      'amap/v3/place/text?key=demonstration&keywords=a%2Fb%3Fc%26d&location=121.4%2C31.2&',
      {
        pois: [
          {location: '121.4,31.2', name: 'Bund', address: 'Huangpu'},
          {name: 'Nowhere', address: ''},
        ],
      },
      [
        {center: [121.4, 31.2], name: 'Bund', fullAddress: 'Huangpu'},
        {center: [], name: 'Nowhere', fullAddress: ''},
      ],
    ],
    [
      'uses Mapbox abroad',
      {isInChina: false, latitude: '', longitude: ''},
      'mapbox/geocoding/v5/mapbox.places/a%2Fb%3Fc%26d.json?access_token=demonstration&language=en&limit=10',
      {features: [{center: [2.3, 48.8], place_name: 'Paris', 'place_name_zh-Hans': '巴黎'}]},
      [{center: [2.3, 48.8], name: 'Paris', fullAddress: 'Paris'}],
    ],
    ['returns an empty list if the response contains no places', {}, '/v3/place/text', {status: '0'}, []],
  ])('%s', async (_, payload, address, response, results) => {
    const requests = mockResponses({'': response});
    expect(await search(payload)).toEqual([true, results]);
    expect(requests[0]?.address).toContain(address);
  });

  test('returns no places if the map service refuses the key, and keeps the user signed in', async () => {
    // With a stored token, the test can tell whether the map request carries it and whether the
    // 401 deletes it.
    await saveToken({token_type: 'Bearer', access_token: 'mine'});
    const requests = mockResponses({'': 401});
    expect(await search({})).toEqual([true, []]);
    expect(requests[0]?.options.headers).not.toHaveProperty('Authorization');
    expect(await getWholeToken()).toBe('Bearer mine');
  });

  test('fails, like the search for an address, if the map service does not respond', async () => {
    mockResponses({});
    // No response gives false, whereas a refused key gives true with an empty list.
    expect(await search({})).toEqual([false, []]);
    const place = {latitude: 48.8, longitude: 2.3, isInChina: false};
    const store = createTestStore(locationEffects);
    expect(await store.dispatchAndWait(REQUEST_LOCATION_ADDRESS, place, 'callback')).toEqual([
      false,
      undefined,
    ]);
  });

  test('returns no places, and sends no request, if the configuration has no key for the map service', async () => {
    const key = jest.replaceProperty(Constant.MAP.AMAP, 'SERACH_KEY', '');
    // A request would get no response here and yield false, so the result true also shows that
    // none was needed.
    const requests = mockResponses({});
    expect(await search({})).toEqual([true, []]);
    expect(requests).toEqual([]);
    key.restore();
  });
});
