/*
 * Runs the tag effects against a test store and simulated services, mainly to check what happens
 * when responses arrive late, out of order or not at all. Some tests release each response by
 * hand, others use fixed responses or a simulated service that can lose its answers. `tagEffects`
 * keeps its maps outside the store, so they outlive a single test: an id left there for the same
 * token, plant and name would make a later test skip creating the tag.
 */
import {PermissionType} from '@/foundation/enums';
import {saveToken} from '@/foundation/storage/tokens';
import {UPDATE_PERMISSION_INFO} from '@/store/actionTypes';
import {connectService} from '@/testing/testService';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {createSession} from '../../../service/world/identity';
import {tagEffects} from './tagEffects';

const roof = {id: 1, name: 'Roof'};
const south = {id: 2, name: 'South'};

/** Keeps all requests pending. Returns a function that sends the response to the request with this index. */
function holdResponses() {
  // Kept in the order of the `fetch` calls, so index 0 belongs to the first request.
  const pendingRequests: ((response: {status: number; body: string}) => void)[] = [];
  globalThis.fetch = (async () => {
    const {status, body} = await new Promise<{status: number; body: string}>(resolve =>
      pendingRequests.push(resolve),
    );
    return {status, headers: new Map([['content-type', 'application/json']]), text: async () => body};
  }) as never;
  return async (request: number, data: unknown, status = 200) => {
    // Throws if that request has not been sent yet, so tests have to let the effects run first.
    pendingRequests[request]!({status, body: JSON.stringify(data)});
    // Lets the effects handle the response, and send their next request, before the test goes on.
    await waitForPromises();
  };
}

// The reloaded tags differ from `remainingTags` on purpose, so that the result shows which of them
// was used.
test.each([
  ['the reloaded tags', 200, [south]],
  ['the remaining tags if they cannot be reloaded', 500, [roof]],
])(
  'after a tag is removed, the plant list shows %s instead of a stale response',
  async (_, status, expected) => {
    const respond = holdResponses();
    const {dispatch, getState} = createTestStore(tagEffects);
    dispatch({type: 'savePlantList', payload: [{id: 5, tags: [roof, south]}]});
    // The id is a string here and a number below. Both must count as the same plant for the later
    // request to replace this one.
    dispatch({type: 'EFFECT/GET_TAG_4_PLANT', payload: {plantId: '5'}});
    await waitForPromises();
    // Without a callback, because the page has been closed.
    dispatch({type: 'EFFECT/REMOVE_TAG_4_PLANT', payload: {plantId: 5, tagIds: [2], remainingTags: [roof]}});
    await waitForPromises();
    // Request 1 removes the tag and request 2 reloads the tags. Request 0, the initial load, is
    // answered last and must be ignored, because request 2 has taken its place as the latest one
    // for plant 5.
    await respond(1, {});
    await respond(2, [south], status);
    await respond(0, [roof, south]);
    expect(getState().monitorList.plantList[0]?.tags).toEqual(expected);
  },
);

test('adds a new tag to its plant even if the page has been closed', async () => {
  const respond = holdResponses();
  const {dispatch, getState} = createTestStore(tagEffects);
  dispatch({type: 'savePlantList', payload: [{id: 5, tags: [roof]}]});
  dispatch({type: 'EFFECT/ADD_TAG', payload: {name: 'South', plantId: 5}});
  await waitForPromises();
  // Creating the tag returns id 2, request 1 adds it to the plant, and request 2 reloads the tags.
  // Each is sent only after the response to the one before.
  await respond(0, south.id);
  await respond(1, {});
  await respond(2, [roof, south]);
  expect(getState().monitorList.plantList[0]?.tags).toEqual([roof, south]);
});

test('adds a new tag to its plant even if the responses to creating and adding the tag are lost', async () => {
  const tags: object[] = [];
  // 'Southern' comes first to show that the lookup compares the whole name: it must find id 2, not
  // 9.
  const requests = mockResponses({
    '/tag/list': {data: [{id: 9, name: 'Southern'}, south]},
    '/station/5/tags': tags,
  });
  const executeRequest = globalThis.fetch;
  globalThis.fetch = (async (address: string, options: RequestInit) => {
    const response = await executeRequest(address, options).catch(() => undefined);
    // The service saves the change although its response is lost, so the check that follows finds
    // the tag on the plant.
    if (options.method === 'POST' && address.endsWith('/5/tags')) tags.push(south);
    if (options.method === 'POST' || !response) throw new TypeError('Network request failed');
    return response;
  }) as never;
  expect(
    await createTestStore(tagEffects).dispatchAndWait('EFFECT/ADD_TAG', {name: 'South', plantId: 5}),
  ).toEqual([true, 2]);
  expect(
    requests.find(({address, options}) => options.method === 'POST' && address.endsWith('/5/tags'))?.options
      .body,
  ).toBe('[2]');
});

test('a retry adds a new tag to its plant if the first attempt has only created the tag', async () => {
  const service = connectService();
  // The token is part of the key under which the new id is remembered, so both attempts need the
  // same session.
  await saveToken(createSession(service.worlds.CHINA, {accountId: 1002, organisationId: 501}));
  const {dispatchAndWait} = createTestStore(tagEffects);
  const tag = {name: 'Flat roof', plantId: 9011};
  // With neither the change nor its check answered, the outcome stays uncertain and the id is kept
  // for the retry.
  service.loseAnswerTo('/tags', () => service.loseAnswers(1));
  expect(await dispatchAndWait('EFFECT/ADD_TAG', tag)).toEqual([false, undefined]);
  // One request adds the tag, the other checks whether the plant has it.
  expect(service.requests().filter(path => path.endsWith('/9011/tags'))).toHaveLength(2);
  // The retry skips the creation, which the service would refuse for an existing name, and only
  // adds the tag.
  expect(await dispatchAndWait('EFFECT/ADD_TAG', tag)).toEqual([true, expect.any(Number)]);
});

test('reports a failure if a new tag cannot be added to its plant, but makes the tag selectable', async () => {
  // Status 412 is a response, so the failure is certain and there is nothing to look up.
  mockResponses({'/tag/list': {data: [south]}, '/station/5/tags': 412, '/tag-s/tag': String(south.id)});
  const {dispatchAndWait, dispatch, getState} = createTestStore(tagEffects);
  // Without this permission, the selectable tags would not be reloaded.
  const codeList = [{code: PermissionType.MANAGE_TAG_LIST, isOn: true}];
  dispatch({type: UPDATE_PERMISSION_INFO, payload: {codeList}});
  expect(await dispatchAndWait('EFFECT/ADD_TAG', {name: 'South', plantId: 5})).toEqual([false, undefined]);
  // The callback does not wait for the selectable tags, so their response has to be awaited
  // separately.
  await waitForPromises();
  expect(getState().monitorList.plantTagList).toEqual([{title: 'South', key: south.id}]);
});
