/*
 * Runs the region effects in a test store against mocked service responses, and checks what they
 * leave in the state, pass to callbacks or emit as events. Several cases take the responses for a
 * phone in Germany and replace one by an error status, or drop them all to imitate a lost
 * connection. The toast host is a mock, so that a test can prove that no error message appeared.
 * The last test calls the functions for nested areas directly, without a store.
 */
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {
  REQUEST_CURRENT_REGION_INFO,
  REQUEST_LOCATION_PHONEPREFIX,
  REQUEST_LOCATION_REGION_4_IP,
  UPDATE_DATA_CENTER,
} from '@/store/actionTypes';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {findCountry, nestAreas} from './region/areaChain';
import {regionEffects} from './regionEffects';
import {StartAction} from './startAction';

// The timers of the loading overlay would outlive the tests.
jest.mock('@/foundation/feedback/loadingManager');

const china = {countryCode: 'CN', countryName: 'China', phonePrefix: '86'};
const germany = {countryCode: 'DE', countryName: 'Germany', phonePrefix: '49'};
/** The responses for a phone in Germany. */
const responsesInGermany = {
  '4010/ip': {ip: '203.0.113.7'},
  searchCountryCode: 'DE',
  listPhonePrefix: [china, germany],
  searchAreaListByLevel: [
    {id: 44, code: 'CN', level: 1},
    {id: 7, code: 'DE', level: 1},
  ],
};
type AppStore = ReturnType<typeof createTestStore>;
const toast = {show: jest.fn()};
beforeEach(() => {
  toast.show.mockClear();
  toastHostRef.current = toast;
});

describe('the country detection at start-up', () => {
  // Starts the detection and returns what a form could preselect. The doMeanwhile function runs
  // synchronously after the dispatch, while requests are still pending, and the state is read only
  // after the chain of steps has settled.
  const detect = async (responses: Record<string, unknown>, doMeanwhile = (_: AppStore) => {}) => {
    mockResponses(responses);
    const store = createTestStore(regionEffects);
    store.dispatch({type: 'EFFECT/GET_COUNTRY_CODE', payload: withoutErrorMessages});
    doMeanwhile(store);
    await waitForPromises();
    const {countryCodeInfo, regionInfo} = store.getState().start;
    return {prefix: countryCodeInfo.phonePrefix, region: regionInfo?.code};
  };

  // Without the calling codes, DE finds no entry and the prefix falls back to 86, but the region
  // is still looked up. Without the list of countries, the prefix stays 49, because getNationCode
  // saves it before it dispatches the step that loads the list.
  test.each([
    ['finds the country by the public IP address', responsesInGermany, '49', 'DE'],
    [
      'finds the country even if the calling codes cannot be loaded',
      {...responsesInGermany, listPhonePrefix: 500},
      '86',
      'DE',
    ],
    [
      'finds no country if the service does not know the IP address',
      {...responsesInGermany, searchCountryCode: 412},
      '86',
      undefined,
    ],
    [
      'finds the calling code even if the list of countries cannot be loaded',
      {...responsesInGermany, searchAreaListByLevel: 500},
      '49',
      undefined,
    ],
    ['finds no country without a connection', {}, '86', undefined],
  ])('%s, and shows no error message', async (_, responses, prefix, region) => {
    expect(await detect(responses)).toEqual({prefix, region});
    expect(toast.show).not.toHaveBeenCalled();
  });

  test('removes the calling code of an earlier detection as soon as it begins', () => {
    const store = createTestStore(regionEffects);
    store.dispatch({type: 'saveCountryCodeInfo', payload: china});
    store.dispatch({type: 'EFFECT/GET_COUNTRY_CODE', payload: withoutErrorMessages});
    // There is no waiting here: the old calling code must be gone when the dispatch returns,
    // before a response arrives.
    expect(store.getState().start.countryCodeInfo).toEqual({});
  });

  test('does not replace a calling code that the user selects during the detection', async () => {
    const selectChina = (store: AppStore) =>
      void store.dispatch(StartAction.saveCountryCodeInfo({...china, nationalFlagPath: ''}));
    expect(await detect(responsesInGermany, selectChina)).toEqual({prefix: '86', region: 'DE'});
  });
});

test.each([
  ['the country in which the phone is', responsesInGermany, germany, true],
  ['China if there is no connection', {}, china, false],
])('REQUEST_LOCATION_PHONEPREFIX emits the calling code of %s', async (_, responses, expected, isFound) => {
  mockResponses(responses);
  const event = new Promise(resolve => appEventEmitter.once(REQUEST_LOCATION_PHONEPREFIX, resolve));
  createTestStore(regionEffects).dispatch({
    type: REQUEST_LOCATION_PHONEPREFIX,
    payload: withoutErrorMessages,
  });
  expect(await event).toEqual({phonePrefixBean: expect.objectContaining(expected), isFound});
});

test('the region defaults to China without a connection, but only for users of the Chinese data centre', async () => {
  const store = createTestStore(regionEffects);

  mockResponses({...responsesInGermany, searchAreaListByLevel: 500});
  // The code DE is known but the list of countries is not, so the region is a bare object with
  // that code. This is enough to derive the value of local.
  expect(await store.dispatchAndWait(REQUEST_LOCATION_REGION_4_IP)).toEqual([true, {code: 'DE'}]);
  expect(store.getState().start.local).toBe(2);

  // The IP address of the first request is in the state by now, but it does not help, since this
  // effect requests the address again by default.
  mockResponses({});
  expect(await store.dispatchAndWait(REQUEST_LOCATION_REGION_4_IP, withoutErrorMessages)).toEqual([
    false,
    undefined,
  ]);
  // The failing responses stay in place, so the region below can only come from the chosen data
  // centre.
  store.dispatch({type: UPDATE_DATA_CENTER, payload: {userArea: {key: 'CHINA'}}});
  const [ok, region] = await store.dispatchAndWait(REQUEST_LOCATION_REGION_4_IP, withoutErrorMessages);
  expect([ok, region]).toEqual([true, expect.objectContaining({id: '44', code: 'CN'})]);
  expect(store.getState().region.region).toEqual(region);
});

test.each([
  [
    'counts as in China if the service returns the country code "cn" in lower case',
    {code: 'cn'},
    [true, {code: 'cn', isInChina: true}],
  ],
  [
    'counts as abroad if the service returns the country code "FR"',
    {code: 'FR'},
    [true, {code: 'FR', isInChina: false}],
  ],
  ['sees no error message if the service refuses to detect the country', 400, [false]],
])('the user %s', async (_, response, expected) => {
  mockResponses({getCountryCode: response});
  // No error handlers are passed here, so the silence after a refusal comes from the handler
  // inside the effect.
  expect(await createTestStore(regionEffects).dispatchAndWait(REQUEST_CURRENT_REGION_INFO)).toEqual(expected);
  expect(toast.show).not.toHaveBeenCalled();
});

test('areas in any order, with numbers or texts as IDs, are nested from the country to the smallest area', () => {
  const area = (id: number | string, parentId: number | string, level: number) =>
    ({id, parentId, level, code: `A${id}`}) as AreaInfo;
  // The smallest area comes first, and 900 names its parent as the text 30 while that area has the
  // number 30 as its ID.
  const areas = [area('900', '30', 3), area(30, 4, 2), area(4, 0, 1)];

  expect(nestAreas(areas)).toMatchObject({id: 4, child: {id: 30, child: {id: '900'}}});
  expect(findCountry(areas)?.code).toBe('A4');
  // The first two areas lack the one with parent 0, so there is no country to start from.
  expect(nestAreas(areas.slice(0, 2))).toBeUndefined();
});
