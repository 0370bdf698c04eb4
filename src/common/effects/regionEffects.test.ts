import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {silently} from '@/foundation/http/silently';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {
  REQUEST_CURRENT_REGION_INFO,
  REQUEST_LOCATION_PHONEPREFIX,
  REQUEST_LOCATION_REGION_4_IP,
  UPDATE_DATA_CENTER,
} from '@/store/actionTypes';
import {serve, settle, startStore} from '@/testing/testStore';
import {countryOf, linkAreaChain} from './region/areaChain';
import {regionEffects} from './regionEffects';
import {StartAction} from './startAction';

// Its timers would outlive the tests.
jest.mock('@/foundation/feedback/loadingManager');

const china = {countryCode: 'CN', countryName: 'China', phonePrefix: '86'};
const germany = {countryCode: 'DE', countryName: 'Germany', phonePrefix: '49'};
const world = {
  '4010/ip': {ip: '203.0.113.7'},
  searchCountryCode: 'DE',
  listPhonePrefix: [china, germany],
  searchAreaListByLevel: [
    {id: 44, code: 'CN', level: 1},
    {id: 7, code: 'DE', level: 1},
  ],
};
type AppStore = ReturnType<typeof startStore>;
const toast = {show: jest.fn()};
beforeEach(() => {
  toast.show.mockClear();
  toastHostRef.current = toast;
});

describe('the guess at start-up', () => {
  const detect = async (answers: Record<string, unknown>, meanwhile = (_: AppStore) => {}) => {
    serve(answers);
    const store = startStore(regionEffects);
    store.dispatch({type: 'EFFECT/GET_COUNTRY_CODE', payload: silently});
    meanwhile(store);
    await settle();
    const {countryCodeInfo, regionInfo} = store.getState().start;
    return {prefix: countryCodeInfo.phonePrefix, region: regionInfo?.code};
  };

  test.each([
    ['follows the public address', world, '49', 'DE'],
    ['keeps the region when only the prefixes are missing', {...world, listPhonePrefix: 500}, '86', 'DE'],
    [
      'is no region when the address has no known country',
      {...world, searchCountryCode: 412},
      '86',
      undefined,
    ],
    ['is no region when the countries are missing', {...world, searchAreaListByLevel: 500}, '49', undefined],
    ['is no region without a network', {}, '86', undefined],
  ])('%s, without a message', async (_, answers, prefix, region) => {
    expect(await detect(answers)).toEqual({prefix, region});
    expect(toast.show).not.toHaveBeenCalled();
  });

  test('shows no calling code of an earlier guess until it has ended', () => {
    const store = startStore(regionEffects);
    store.dispatch({type: 'saveCountryCodeInfo', payload: china});
    store.dispatch({type: 'EFFECT/GET_COUNTRY_CODE', payload: silently});
    expect(store.getState().start.countryCodeInfo).toEqual({});
  });

  test('leaves the calling code that somebody has picked meanwhile', async () => {
    const pick = (store: AppStore) =>
      void store.dispatch(StartAction.saveCountryCodeInfo({...china, nationalFlagPath: ''}));
    expect(await detect(world, pick)).toEqual({prefix: '86', region: 'DE'});
  });
});

test.each([
  ['of the country that the phone is in', world, germany, true],
  ['of China without a network', {}, china, false],
])('a screen that waits for the phone prefix hears the one %s', async (_, answers, expected, isFound) => {
  serve(answers);
  const heard = new Promise(resolve => appEventEmitter.once(REQUEST_LOCATION_PHONEPREFIX, resolve));
  startStore(regionEffects).dispatch({type: REQUEST_LOCATION_PHONEPREFIX, payload: silently});
  expect(await heard).toEqual({phonePrefixBean: expect.objectContaining(expected), isFound});
});

test('the region by address is China for nobody but who has chosen its data centre', async () => {
  const store = startStore(regionEffects);

  serve({...world, searchAreaListByLevel: 500});
  expect(await store.ask(REQUEST_LOCATION_REGION_4_IP)).toEqual([true, {code: 'DE'}]);
  expect(store.getState().start.local).toBe(2);

  serve({});
  expect(await store.ask(REQUEST_LOCATION_REGION_4_IP, silently)).toEqual([false, undefined]);
  store.dispatch({type: UPDATE_DATA_CENTER, payload: {userArea: {key: 'CHINA'}}});
  const [ok, region] = await store.ask(REQUEST_LOCATION_REGION_4_IP, silently);
  expect([ok, region]).toEqual([true, expect.objectContaining({id: '44', code: 'CN'})]);
  expect(store.getState().region.region).toEqual(region);
});

test.each([
  ['in any letter case', {code: 'cn'}, [true, {code: 'cn', isInChina: true}]],
  ['abroad', {code: 'FR'}, [true, {code: 'FR', isInChina: false}]],
  ['not at all, without a message', 400, [false]],
])('the country of the request is known %s', async (_, answer, expected) => {
  serve({getCountryCode: answer});
  expect(await startStore(regionEffects).ask(REQUEST_CURRENT_REGION_INFO)).toEqual(expected);
  expect(toast.show).not.toHaveBeenCalled();
});

test('areas are linked from the country down, whatever their order and the type of their ids', () => {
  const area = (id: number | string, parentId: number | string, level: number) =>
    ({id, parentId, level, code: `A${id}`}) as AreaInfo;
  const areas = [area('900', '30', 3), area(30, 4, 2), area(4, 0, 1)];

  expect(linkAreaChain(areas)).toMatchObject({id: 4, child: {id: 30, child: {id: '900'}}});
  expect(countryOf(areas)?.code).toBe('A4');
  expect(linkAreaChain(areas.slice(0, 2))).toBeUndefined();
});
