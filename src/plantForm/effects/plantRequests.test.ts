/**
 * Creates plants in the demonstration service while requests or responses get lost. Each plant must be created only
 * once.
 */
import {saveToken} from '@/foundation/storage/tokens';
import {createAddPlantFormBody} from '@/plantForm/model/plantFormBody';
import {
  createAddPlantFormInitValueByPlantInfo,
  type PlantFormValues,
} from '@/plantForm/model/plantFormValues';
import {REQUEST_PLANT_ADD} from '@/store/actionTypes';
import {connectService} from '@/testing/testService';
import {createTestStore} from '@/testing/testStore';
import {createSession} from '../../../service/world/identity';
import {createPlant} from '../../../service/world/plants';
import {plantFormEffects} from './plantFormEffects';

let service: ReturnType<typeof connectService>;
let world: (typeof service)['worlds']['CHINA'];
/**
 * One store serves all tests, while `service` and `world` are replaced before each.
 */
const {dispatchAndWait} = createTestStore(plantFormEffects);

/** The account of Jonas, an installer of the organisation Feld Solar. */
const INSTALLER = {accountId: 1002, organisationId: 501};

beforeEach(async () => {
  service = connectService();
  world = service.worlds.CHINA;
  // The session belongs to the new world, so it can only be created after the service is
  // connected.
  await saveToken(createSession(world, INSTALLER));
});

/** Returns the body that a newly opened form sends. The position of the phone differs by a few metres each time. */
const createBody = (values: PlantFormValues = {}) =>
  createAddPlantFormBody({
    ...createAddPlantFormInitValueByPlantInfo(),
    name: 'Huber',
    region: [{id: 81, name: 'Germany'}],
    location: {latitude: 48.14 + Math.random() / 10_000, longitude: 11.58},
    installedCapacity: '12,50',
    ...values,
  });
/**
 * The default body is built anew on each call, and the default key makes successive saves count as
 * the same form.
 */
const save = (body = createBody(), formKey = 'form') =>
  dispatchAndWait(REQUEST_PLANT_ADD, {location: null, shouldSave: () => true, body, formKey});
const getStoredPlants = () => world.plants.filter(({station}) => station.name === 'Huber');

/** Requests to matching addresses fail before they reach the service, until `work` has ended. */
async function withFailingRequests<Result>(address: RegExp, work: () => Promise<Result>) {
  const {fetch} = globalThis;
  globalThis.fetch = (url, options) =>
    address.test(String(url)) ? Promise.reject(new TypeError('Network request failed')) : fetch(url, options);
  const result = await work();
  globalThis.fetch = fetch;
  return result;
}

test('saving again after a failed request creates the plant, even if a colleague has created one with the same name', async () => {
  const body = createBody();
  // The pattern needs `station` at the end of the address, so it stops the creation but lets
  // searches through.
  expect(await withFailingRequests(/station$/, () => save(body))).toEqual([false, undefined]);
  const owner = {kind: 'organisation', id: INSTALLER.organisationId} as const;
  // The colleague's plant appears between the two saves, so the first search could not list it as
  // an earlier one. Its capacity of 8 instead of 12.5 shows that it is not the requested plant.
  world.plants.push(createPlant({id: 99_001, owner, station: {name: 'Huber', installedCapacity: 8}}));
  const [ok, plant] = await save(body);
  expect([ok, (plant as {id: number}).id === 99_001]).toEqual([true, false]);
  expect(getStoredPlants().map(({station}) => station.installedCapacity)).toEqual([8, 12.5]);
});

test('after a save without a response, saving the changed form updates the created plant', async () => {
  // Three requests get no response: the search for plants with the same name, the creation of the plant, and the search
  // for the created plant.
  service.loseAnswers(3);
  expect(await save()).toEqual([false, undefined]);
  // The plant cannot be looked for, so its existence stays unknown, and neither a creation nor an
  // edit is sent.
  expect(await withFailingRequests(/search/, () => save(createBody({installedCapacity: '13'})))).toEqual([
    false,
    undefined,
  ]);
  const [plant] = getStoredPlants();
  expect(plant!.station.installedCapacity).toBe(12.5);

  // The form does not send `roof`. An edit replaces the whole record, so the value survives only
  // if the update includes the stored values.
  Object.assign(plant!.station, {roof: 'tiles'});
  service.loseAnswerTo(`/station/${plant!.id}`);
  expect(await save(createBody({installedCapacity: '14'}))).toEqual([false, undefined]);
  // The record may already hold 14 and no longer match the first request with 12.5, so the plant
  // is now found by the ID kept since the first edit.
  expect(await save(createBody({installedCapacity: '15'}))).toEqual([true, {id: plant!.id, name: 'Huber'}]);
  expect(getStoredPlants().map(({station}) => station)).toMatchObject([
    {installedCapacity: 15, roof: 'tiles'},
  ]);
});

test('a user who may not search for plants can create one after a failed request', async () => {
  service.force({path: '/maintain-s/operating/station/v2/search', status: 403, body: {}, times: 9});
  await withFailingRequests(/station$/, () => save());
  // A forbidden search counts as an empty list, so the plant is taken as not existing and the
  // creation is sent again.
  expect(await save()).toMatchObject([true, {name: 'Huber'}]);
  expect(getStoredPlants()).toHaveLength(1);
});

test('saving a plant again creates no duplicate, even if the search for the created plant is rejected', async () => {
  service.loseAnswers(3);
  expect(await save()).toEqual([false, undefined]);
  // The next save searches twice, once for earlier plants and once for the created one, and both
  // searches are rejected.
  service.force({path: '/maintain-s/operating/station/v2/search', status: 429, body: {}, times: 2});
  expect(await save()).toEqual([false, undefined]);
  expect(await save()).toMatchObject([true, {name: 'Huber'}]);
  expect(getStoredPlants()).toHaveLength(1);
});

test('does not create a second plant if the first request got no response and the user may not edit plants', async () => {
  service.loseAnswers(3);
  expect(await save()).toEqual([false, undefined]);
  // A refused edit ends the save with a failure. Falling back to a creation would leave two
  // plants.
  service.force({path: `/maintain-s/station/${getStoredPlants()[0]!.id}`, status: 403, body: {}, times: 9});
  expect(await save(createBody({installedCapacity: '14'}))).toEqual([false, undefined]);
  expect(getStoredPlants().map(({station}) => station.installedCapacity)).toEqual([12.5]);
});

test.each([
  ['saving the same form again edits the created plant', 'form', 'Huber barn', ['Via Garibaldi 12']],
  ['saving another form creates a second plant', 'other form', 'Huber', ['Via Goito 12', 'Via Garibaldi 12']],
])('after a save without a response, %s', async (_, form, name, addresses) => {
  // The name can change to 'Huber barn', so the new plants are recognised by their place after the
  // existing ones, not by name.
  const count = world.plants.length;
  service.loseAnswers(3);
  expect(await save(createBody({address: 'Via Goito 12'}))).toEqual([false, undefined]);
  // With the same key, the plant is searched for under the name sent first, 'Huber', and then gets
  // the new values. The other key has no unanswered request, so its save creates a plant.
  expect(await save(createBody({name, address: 'Via Garibaldi 12'}), form)).toMatchObject([true, {name}]);
  const created = world.plants.slice(count);
  expect(created.map(({station}) => (station.location as {address?: string}).address)).toEqual(addresses);
});
