/*
 * Sends add and edit actions through a test store and checks the pair that comes back: whether the
 * save succeeded, and its data. Each test first sets up the network, with canned responses or its
 * own `fetch`, because the effects read stored records through it. Apart from an account change
 * during a save, the tests cover missing responses, where the stored record has to settle the
 * outcome.
 */
import {saveToken} from '@/foundation/storage/tokens';
import {REQUEST_PLANT_ADD, REQUEST_PLANT_EDIT} from '@/store/actionTypes';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {plantFormEffects} from './plantFormEffects';

/**
 * Without a location no areas are loaded, so `shouldSave` gets undefined. The fixed `formKey`
 * makes repeated saves within a test count as saves of the same form.
 */
const createPayload = (name: string) => ({
  location: null,
  shouldSave: () => true,
  body: {station: {name}},
  formKey: 'form',
});

test('saving a new plant stops if another account signs in while the areas around its location are loading', async () => {
  const requests = mockResponses({
    searchAreaDetailsByLatlon: [{id: 81}],
    search: {total: 0},
    station: {id: 7},
  });
  const location = {latitude: 48.1, longitude: 11.5};
  const shouldSave = jest.fn(() => true);
  const store = createTestStore(plantFormEffects);
  const getCreateRequests = () => requests.filter(({address}) => address.endsWith('/station'));

  // Not awaited, because the token has to change while the effect is still waiting for the areas.
  void store.dispatchAndWait(REQUEST_PLANT_ADD, {...createPayload('Barn'), location, shouldSave});
  await saveToken({token_type: 'Bearer', access_token: 'next'});
  await waitForPromises();
  expect(getCreateRequests()).toEqual([]);
  expect(shouldSave).not.toHaveBeenCalled();

  // The same payload goes through under the new token, which shows that the payload did not stop
  // the first save.
  expect(
    await store.dispatchAndWait(REQUEST_PLANT_ADD, {...createPayload('Barn'), location, shouldSave}),
  ).toEqual([true, {id: 7}]);
  expect(shouldSave).toHaveBeenCalledWith([{id: 81}]);
});

test('if the creation of a plant gets no response, the new plant is found instead of an older one with the same name', async () => {
  const names = ['Barn', 'Barn 2'];
  /** The number of searches that succeed before the next one fails. */
  let remainingSearches = Infinity;
  globalThis.fetch = (async (address: string, {method, body}: RequestInit) => {
    if (method === 'GET')
      return Response.json({station: {name: names[Number(/\d+(?=.detail)/.exec(address))]}});
    const {name} = JSON.parse(String(body)).station;
    const isSearch = address.includes('/search');
    // The name is stored before the error is thrown, so the plant exists although the caller gets
    // no response.
    if (!isSearch) names.push(name);
    // With `remainingSearches` at 1, the first search passes and leaves 0, the second fails and
    // leaves -1, and later ones pass again. Creations do not use up the count.
    if (!isSearch || remainingSearches-- === 0) throw new TypeError('Network request failed');
    const plants = names.map((known, id) => ({station: {id, name: known}}));
    return Response.json({data: plants.filter(({station}) => station.name.includes(name))});
  }) as never;
  const {dispatchAndWait} = createTestStore(plantFormEffects);
  expect(await dispatchAndWait(REQUEST_PLANT_ADD, createPayload('Barn'))).toEqual([
    true,
    {id: 2, name: 'Barn'},
  ]);

  // The search before the creation succeeds, but the one for the created plant fails. Whether
  // plant 3 exists is then unknown, so the save reports failure.
  remainingSearches = 1;
  expect(await dispatchAndWait(REQUEST_PLANT_ADD, createPayload('Barn'))).toEqual([false, undefined]);
  expect(await dispatchAndWait(REQUEST_PLANT_ADD, createPayload('Barn'))).toEqual([
    true,
    {id: 3, name: 'Barn'},
  ]);
  // Three saves added two names, so the last one found plant 3 without sending another creation.
  expect(names).toEqual(['Barn', 'Barn 2', 'Barn', 'Barn']);
});

test('finds the created plant after a request without a response, even if an earlier attempt had no network', async () => {
  const {dispatchAndWait} = createTestStore(plantFormEffects);
  mockResponses({});
  expect(await dispatchAndWait(REQUEST_PLANT_ADD, createPayload('Hut'))).toEqual([false, undefined]);

  const plants: object[] = [];
  globalThis.fetch = (async (address: string) => {
    if (address.includes('/search')) return Response.json({data: plants});
    if (address.includes('/detail')) return Response.json(plants[0]);
    plants.push({station: {id: 1, name: 'Hut'}});
    throw new TypeError('Network request failed');
  }) as never;
  expect(await dispatchAndWait(REQUEST_PLANT_ADD, createPayload('Hut'))).toEqual([
    true,
    {id: 1, name: 'Hut'},
  ]);
  expect(plants).toHaveLength(1);
});

test.each([
  ['succeeds if the stored plant has the values of the request', {}, true],
  ['succeeds if the service has removed a space at the end of a text', {ownerName: 'Ann'}, true],
  ['fails if the stored plant has another name', {name: 'Barn'}, false],
  ['fails if the stored plant has another capacity', {installedCapacity: 4}, false],
  ['fails if the stored phone number has no leading zero', {contactPhone: '1512345678'}, false],
])('if the service does not respond, editing a plant %s', async (_, difference, succeeds) => {
  const sent = {
    name: 'Shed',
    installedCapacity: '4.50',
    contactPhone: '01512345678',
    ownerName: 'Ann ',
    nmi: null,
    startOperatingTime: '2023-11-14T22:13:20.000Z',
  };
  // Both formats are equal after conversion: '4.50' becomes 4.5, and the date becomes 1700000000
  // seconds. `difference` comes last so that it overrides single values.
  const stored = {...sent, installedCapacity: 4.5, startOperatingTime: 1_700_000_000, ...difference};
  mockResponses({'/station/7/detail': {station: stored}});
  const change = {...createPayload('Shed'), plantId: 7, body: {station: sent}};
  const [ok] = await createTestStore(plantFormEffects).dispatchAndWait(REQUEST_PLANT_EDIT, change);
  expect(ok).toBe(succeeds);
});
