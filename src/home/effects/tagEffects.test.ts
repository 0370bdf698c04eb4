import {PermissionType} from '@/foundation/enums';
import {saveToken} from '@/foundation/storage/tokens';
import {UPDATE_PERMISSION_INFO} from '@/store/actionTypes';
import {connectService} from '@/testing/testService';
import {serve, settle, startStore} from '@/testing/testStore';
import {openSession} from '../../../service/world/identity';
import {tagEffects} from './tagEffects';

const roof = {id: 1, name: 'Roof'};
const south = {id: 2, name: 'South'};

/** The service answers each request when the test says so. */
function holdAnswers() {
  const held: ((answer: {status: number; body: string}) => void)[] = [];
  globalThis.fetch = (async () => {
    const {status, body} = await new Promise<{status: number; body: string}>(resolve => held.push(resolve));
    return {status, headers: new Map([['content-type', 'application/json']]), text: async () => body};
  }) as never;
  return async (request: number, data: unknown, status = 200) => {
    held[request]!({status, body: JSON.stringify(data)});
    await settle();
  };
}

test.each([
  ['as the service says', 200, [south]],
  ['without the ones taken off, when the service does not say', 500, [roof]],
])('the row of a plant has its tags %s, whatever is answered late', async (_, status, expected) => {
  const answer = holdAnswers();
  const {dispatch, getState} = startStore(tagEffects);
  dispatch({type: 'savePlantList', payload: [{id: 5, tags: [roof, south]}]});
  dispatch({type: 'EFFECT/GET_TAG_4_PLANT', payload: {plantId: '5'}});
  await settle();
  // Nobody waits for the end of it: the page has gone.
  dispatch({type: 'EFFECT/REMOVE_TAG_4_PLANT', payload: {plantId: 5, tagIds: [2], left: [roof]}});
  await settle();
  await answer(1, {});
  await answer(2, [south], status);
  await answer(0, [roof, south]);
  expect(getState().monitorList.plantList[0]?.tags).toEqual(expected);
});

test('a new tag is put on its plant, also when nobody waits for it any more', async () => {
  const answer = holdAnswers();
  const {dispatch, getState} = startStore(tagEffects);
  dispatch({type: 'savePlantList', payload: [{id: 5, tags: [roof]}]});
  dispatch({type: 'EFFECT/ADD_TAG', payload: {name: 'South', plantId: 5}});
  await settle();
  await answer(0, south.id);
  await answer(1, {});
  await answer(2, [roof, south]);
  expect(getState().monitorList.plantList[0]?.tags).toEqual([roof, south]);
});

test('a new tag whose answers are lost is put on its plant all the same', async () => {
  const tags: object[] = [];
  const requests = serve({'/tag/list': {data: [{id: 9, name: 'Southern'}, south]}, '/station/5/tags': tags});
  const answer = globalThis.fetch;
  globalThis.fetch = (async (address: string, options: RequestInit) => {
    const answered = await answer(address, options).catch(() => undefined);
    if (options.method === 'POST' && address.endsWith('/5/tags')) tags.push(south);
    if (options.method === 'POST' || !answered) throw new TypeError('Network request failed');
    return answered;
  }) as never;
  expect(await startStore(tagEffects).ask('EFFECT/ADD_TAG', {name: 'South', plantId: 5})).toEqual([true, 2]);
  expect(
    requests.find(({address, options}) => options.method === 'POST' && address.endsWith('/5/tags'))?.options
      .body,
  ).toBe('[2]');
});

test('a new tag whose way to its plant is lost gets there by the next try', async () => {
  const service = connectService();
  await saveToken(openSession(service.worlds.CHINA, {accountId: 1002, organisationId: 501}));
  const {ask} = startStore(tagEffects);
  const tag = {name: 'Flat roof', plantId: 9011};
  service.loseAnswerTo('/tags', () => service.loseAnswers(1));
  expect(await ask('EFFECT/ADD_TAG', tag)).toEqual([false, undefined]);
  // It is put on, and then looked for once.
  expect(service.requests().filter(path => path.endsWith('/9011/tags'))).toHaveLength(2);
  expect(await ask('EFFECT/ADD_TAG', tag)).toEqual([true, expect.any(Number)]);
});

test('a new tag that its plant does not get is a failure, and is offered', async () => {
  serve({'/tag/list': {data: [south]}, '/station/5/tags': 412, '/tag-s/tag': String(south.id)});
  const {ask, dispatch, getState} = startStore(tagEffects);
  const codeList = [{code: PermissionType.MANAGE_TAG_LIST, isOn: true}];
  dispatch({type: UPDATE_PERMISSION_INFO, payload: {codeList}});
  expect(await ask('EFFECT/ADD_TAG', {name: 'South', plantId: 5})).toEqual([false, undefined]);
  await settle();
  expect(getState().monitorList.plantTagList).toEqual([{title: 'South', key: south.id}]);
});
