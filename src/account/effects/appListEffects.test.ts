import {REQUEST_AD_LIST, UPDATE_ORG_INFO} from '@/store/actionTypes';
import {serve, settle, startStore} from '@/testing/testStore';
import {appListEffects} from './appListEffects';

test.each([
  ['in China, where the host has some', 44, {list: [{}]}, [0, 1, 2, 3]],
  ['in China, where it has none', 44, {list: []}, [0, 1]],
  ['in China, when it fails', 44, 400, [0, 1]],
  ['elsewhere', 12, {list: [{}]}, [0, 1]],
])('the extra applications of an organisation %s', async (_, areaId, adverts, expected) => {
  serve({'/advert/api/search': adverts});
  const store = startStore(appListEffects);
  store.dispatch({type: UPDATE_ORG_INFO, payload: {areaId}});
  store.dispatch({type: REQUEST_AD_LIST});
  await settle();
  expect(store.getState().application.appList).toEqual(expected);
});
