import {saveToken} from '@/foundation/storage/tokens';
import {REQUEST_PLANT_ADD} from '@/store/actionTypes';
import {serve, settle, startStore} from '@/testing/testStore';
import {plantFormEffects} from './plantFormEffects';

test('a plant is not put on record for whoever has signed in while its place was looked up', async () => {
  const requests = serve({searchAreaDetailsByLatlon: [{id: 81}], station: {id: 7}});
  const location = {latitude: 48.1, longitude: 11.5};
  const isFine = jest.fn(() => true);
  const store = startStore(plantFormEffects);

  void store.ask(REQUEST_PLANT_ADD, {location, isFine, body: {}});
  await saveToken({token_type: 'Bearer', access_token: 'next'});
  await settle();
  expect(requests).toHaveLength(1);
  expect(isFine).not.toHaveBeenCalled();

  expect(await store.ask(REQUEST_PLANT_ADD, {location, isFine, body: {}})).toEqual([true, {id: 7}]);
  expect(isFine).toHaveBeenCalledWith([{id: 81}]);
});
