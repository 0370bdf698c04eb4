import {saveToken} from '@/foundation/storage/tokens';
import {REQUEST_PLANT_ADD, REQUEST_PLANT_EDIT} from '@/store/actionTypes';
import {serve, settle, startStore} from '@/testing/testStore';
import {plantFormEffects} from './plantFormEffects';

const form = (name: string) => ({
  location: null,
  isFine: () => true,
  body: {station: {name}},
  form: 'form',
});

test('a plant is not put on record for whoever has signed in while its place was looked up', async () => {
  const requests = serve({searchAreaDetailsByLatlon: [{id: 81}], search: {total: 0}, station: {id: 7}});
  const location = {latitude: 48.1, longitude: 11.5};
  const isFine = jest.fn(() => true);
  const store = startStore(plantFormEffects);
  const added = () => requests.filter(({address}) => address.endsWith('/station'));

  void store.ask(REQUEST_PLANT_ADD, {...form('Barn'), location, isFine});
  await saveToken({token_type: 'Bearer', access_token: 'next'});
  await settle();
  expect(added()).toEqual([]);
  expect(isFine).not.toHaveBeenCalled();

  expect(await store.ask(REQUEST_PLANT_ADD, {...form('Barn'), location, isFine})).toEqual([true, {id: 7}]);
  expect(isFine).toHaveBeenCalledWith([{id: 81}]);
});

test('a new plant whose answer is lost stands on record once, beside an older one of its name', async () => {
  const names = ['Barn', 'Barn 2'];
  /** Searches that are answered before one is lost as well. */
  let answered = Infinity;
  globalThis.fetch = (async (address: string, {method, body}: RequestInit) => {
    if (method === 'GET')
      return Response.json({station: {name: names[Number(/\d+(?=.detail)/.exec(address))]}});
    const {name} = JSON.parse(String(body)).station;
    const isSearch = address.includes('/search');
    if (!isSearch) names.push(name);
    if (!isSearch || answered-- === 0) throw new TypeError('Network request failed');
    const plants = names.map((known, id) => ({station: {id, name: known}}));
    return Response.json({data: plants.filter(({station}) => station.name.includes(name))});
  }) as never;
  const {ask} = startStore(plantFormEffects);
  expect(await ask(REQUEST_PLANT_ADD, form('Barn'))).toEqual([true, {id: 2, name: 'Barn'}]);

  answered = 1;
  expect(await ask(REQUEST_PLANT_ADD, form('Barn'))).toEqual([false, undefined]);
  expect(await ask(REQUEST_PLANT_ADD, form('Barn'))).toEqual([true, {id: 3, name: 'Barn'}]);
  expect(names).toEqual(['Barn', 'Barn 2', 'Barn', 'Barn']);
});

test('a first try without any network does not keep the next one from being found', async () => {
  const {ask} = startStore(plantFormEffects);
  serve({});
  expect(await ask(REQUEST_PLANT_ADD, form('Hut'))).toEqual([false, undefined]);

  const plants: object[] = [];
  globalThis.fetch = (async (address: string) => {
    if (address.includes('/search')) return Response.json({data: plants});
    if (address.includes('/detail')) return Response.json(plants[0]);
    plants.push({station: {id: 1, name: 'Hut'}});
    throw new TypeError('Network request failed');
  }) as never;
  expect(await ask(REQUEST_PLANT_ADD, form('Hut'))).toEqual([true, {id: 1, name: 'Hut'}]);
  expect(plants).toHaveLength(1);
});

test.each([
  ['as it was sent', {}, true],
  ['without the outer blanks that somebody has typed', {ownerName: 'Ann'}, true],
  ['with another name', {name: 'Barn'}, false],
  ['of another size', {installedCapacity: 4}, false],
  ['with a number that is not called by the same digits', {contactPhone: '1512345678'}, false],
])(
  'a correction whose answer is lost is a success when the plant stands on record %s',
  async (_, kept, isDone) => {
    const sent = {
      name: 'Shed',
      installedCapacity: '4.50',
      contactPhone: '01512345678',
      ownerName: 'Ann ',
      nmi: null,
      startOperatingTime: '2023-11-14T22:13:20.000Z',
    };
    const stored = {...sent, installedCapacity: 4.5, startOperatingTime: 1_700_000_000, ...kept};
    serve({'/station/7/detail': {station: stored}});
    const change = {...form('Shed'), plantId: 7, body: {station: sent}};
    const [ok] = await startStore(plantFormEffects).ask(REQUEST_PLANT_EDIT, change);
    expect(ok).toBe(isDone);
  },
);
