/*
 * Runs the saga on a test store with a mocked advert search and compares the stored `appList` by
 * area, adverts and request failure.
 */
import {REQUEST_AD_LIST, UPDATE_ORG_INFO} from '@/store/actionTypes';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {appListEffects} from './appListEffects';

test.each([
  ['four tools to an organisation in China if there are adverts', 44, {list: [{}]}, [0, 1, 2, 3]],
  ['two tools to an organisation in China if there are no adverts', 44, {list: []}, [0, 1]],
  ['two tools to an organisation in China if the request for adverts fails', 44, 400, [0, 1]],
  ['two tools to an organisation outside China', 12, {list: [{}]}, [0, 1]],
])('offers %s', async (_, areaId, adverts, expected) => {
  mockResponses({'/advert/api/search': adverts});
  const store = createTestStore(appListEffects);
  // The area is stored first, because the saga selects it from the store once the response has
  // arrived.
  store.dispatch({type: UPDATE_ORG_INFO, payload: {areaId}});
  store.dispatch({type: REQUEST_AD_LIST});
  await waitForPromises();
  expect(store.getState().application.appList).toEqual(expected);
});
