/** A new plant whose answer is lost, with the demonstration service: it stands on record once, as the form says it. */
import {saveToken} from '@/foundation/storage/tokens';
import {createAddPlantFormBody} from '@/plantForm/model/plantFormBody';
import {
  createAddPlantFormInitValueByPlantInfo,
  type PlantFormValues,
} from '@/plantForm/model/plantFormValues';
import {REQUEST_PLANT_ADD} from '@/store/actionTypes';
import {connectService} from '@/testing/testService';
import {startStore} from '@/testing/testStore';
import {openSession} from '../../../service/world/identity';
import {createPlant} from '../../../service/world/plants';
import {plantFormEffects} from './plantFormEffects';

let service: ReturnType<typeof connectService>;
let world: (typeof service)['worlds']['CHINA'];
/**
 * Created once for all tests, whereas the service and its world are replaced before each of them.
 */
const {ask} = startStore(plantFormEffects);

/** Jonas of Feld Solar. */
const INSTALLER = {accountId: 1002, organisationId: 501};

beforeEach(async () => {
  service = connectService();
  world = service.worlds.CHINA;
  // The world is new, so the session has to be opened in it and its token saved again before each
  // test.
  await saveToken(openSession(world, INSTALLER));
});

/** What a newly opened form says. The phone finds itself some metres from where it was before. */
const fillIn = (values: PlantFormValues = {}) =>
  createAddPlantFormBody({
    ...createAddPlantFormInitValueByPlantInfo(),
    name: 'Huber',
    region: [{id: 81, name: 'Germany'}],
    location: {latitude: 48.14 + Math.random() / 10_000, longitude: 11.58},
    installedCapacity: '12,50',
    ...values,
  });
/**
 * `page` tells forms apart: after a lost answer, a save with the same value continues with the
 * same plant, while another value stands for a new one. The result is a pair of success and plant.
 */
const save = (body = fillIn(), page = 'form') =>
  ask(REQUEST_PLANT_ADD, {location: null, isFine: () => true, body, form: page});
/**
 * Looks at the records of the service itself, so it also finds plants whose creation was not
 * reported to the app.
 */
const stored = () => world.plants.filter(({station}) => station.name === 'Huber');

/** Requests to such an address get lost before the service hears of them. */
async function losing<Result>(address: RegExp, work: () => Promise<Result>) {
  // The real `fetch` is kept to serve all other addresses. It is put back after `work` has been
  // awaited, because the requests are sent while that runs.
  const {fetch} = globalThis;
  globalThis.fetch = (url, options) =>
    address.test(String(url)) ? Promise.reject(new TypeError('Network request failed')) : fetch(url, options);
  const result = await work();
  globalThis.fetch = fetch;
  return result;
}

test("a colleague's plant of the same name is not taken for the one that never arrived", async () => {
  const body = fillIn();
  // The pattern matches addresses that end in `station`, so the order itself is lost and the
  // service stores nothing.
  expect(await losing(/station$/, () => save(body))).toEqual([false, undefined]);
  const owner = {kind: 'organisation', id: INSTALLER.organisationId} as const;
  // Appears between the two saves with the same name but a capacity of 8, so a search by name
  // alone would mistake it for the lost plant.
  world.plants.push(createPlant({id: 99_001, owner, station: {name: 'Huber', installedCapacity: 8}}));
  const [ok, plant] = await save(body);
  expect([ok, (plant as {id: number}).id === 99_001]).toEqual([true, false]);
  // Both plants exist in the end: the one of the colleague is unchanged, and the own one has the
  // 12.5 that the form wrote as '12,50'.
  expect(stored().map(({station}) => station.installedCapacity)).toEqual([8, 12.5]);
});

test('a plant that nobody heard of gets what the form says by now, and stands on record once', async () => {
  // Of the search for older plants, of the order, and of the search for what came of it.
  service.loseAnswers(3);
  expect(await save()).toEqual([false, undefined]);
  // The search is lost, so it stays unknown what became of the order. The save fails, and the
  // record keeps 12.5 instead of the new 13.
  expect(await losing(/search/, () => save(fillIn({installedCapacity: '13'})))).toEqual([false, undefined]);
  const [plant] = stored();
  expect(plant!.station.installedCapacity).toBe(12.5);

  // Written straight into the record, to show that the later edits leave this field in place.
  Object.assign(plant!.station, {roof: 'tiles'});
  // The save with 14 gets no answer, so it counts as failed. The one with 15 must then edit the
  // same plant, recognisable by its id.
  service.loseAnswerTo(`/station/${plant!.id}`);
  expect(await save(fillIn({installedCapacity: '14'}))).toEqual([false, undefined]);
  expect(await save(fillIn({installedCapacity: '15'}))).toEqual([true, {id: plant!.id, name: 'Huber'}]);
  expect(stored().map(({station}) => station)).toMatchObject([{installedCapacity: 15, roof: 'tiles'}]);
});

test('who may not search for plants can save one all the same', async () => {
  service.force({path: '/maintain-s/operating/station/v2/search', status: 403, body: {}, times: 9});
  // The order is lost as well, so the second save has neither a plant nor a search result to go
  // by, and still has to create exactly one plant.
  await losing(/station$/, () => save());
  expect(await save()).toMatchObject([true, {name: 'Huber'}]);
  expect(stored()).toHaveLength(1);
});

test('a search that is refused because there were too many does not say that there is no such plant', async () => {
  service.loseAnswers(3);
  expect(await save()).toEqual([false, undefined]);
  // Status 429 tells nothing about the plant, so the save has to fail. Taking the refusal for an
  // empty result would create a second plant.
  service.force({path: '/maintain-s/operating/station/v2/search', status: 429, body: {}, times: 2});
  expect(await save()).toEqual([false, undefined]);
  expect(await save()).toMatchObject([true, {name: 'Huber'}]);
  expect(stored()).toHaveLength(1);
});

test('who may not correct the plant that nobody heard of gets no second one', async () => {
  service.loseAnswers(3);
  expect(await save()).toEqual([false, undefined]);
  // Refuses changes to this one plant. The save must report the failure and not create another
  // plant instead, so 12.5 remains the sole record.
  service.force({path: `/maintain-s/station/${stored()[0]!.id}`, status: 403, body: {}, times: 9});
  expect(await save(fillIn({installedCapacity: '14'}))).toEqual([false, undefined]);
  expect(stored().map(({station}) => station.installedCapacity)).toEqual([12.5]);
});

test.each([
  ['edits the created plant if the same form is saved again', 'form', 'Huber barn', ['Via Garibaldi 12']],
  [
    'creates a second plant if another form is saved',
    'other form',
    'Huber',
    ['Via Goito 12', 'Via Garibaldi 12'],
  ],
])('after a save without a response, %s', async (_, form, name, addresses) => {
  // The world may already hold plants, so the list is cut at this count to leave those created by
  // the test.
  const count = world.plants.length;
  service.loseAnswers(3);
  expect(await save(fillIn({address: 'Via Goito 12'}))).toEqual([false, undefined]);
  // The address shows what happened: saving the same form replaces `Via Goito 12`, while another
  // form leaves it and adds a plant with the new address.
  expect(await save(fillIn({name, address: 'Via Garibaldi 12'}), form)).toMatchObject([true, {name}]);
  const created = world.plants.slice(count);
  expect(created.map(({station}) => (station.location as {address?: string}).address)).toEqual(addresses);
});
