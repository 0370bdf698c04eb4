/*
 * Drives the plant list through its actions and checks its state after the searches have been
 * answered in a chosen order. `createPlantList` replaces `fetch`, so that searches collect in
 * `searches` until a test answers them. A test dispatches an action, gets the latest search back,
 * and passes it to `respond` with plants or an error status. Delaying an answer produces the
 * overlaps that matter here, such as a page of an old filter that arrives after the new list.
 */
import {
  filterPlantList,
  getMorePlants,
  modifyPlantFollowStatus,
  pickPlantListStatus,
  reloadPlantList,
  switchPlantOrder,
} from '@/domain/plants/plantListActions';
import {RefreshState} from '@/foundation/enums';
import {AccountType} from '@/foundation/enums/accountType';
import {saveToken} from '@/foundation/storage/tokens';
import {UPDATE_ACCOUNT_TYPE} from '@/store/actionTypes';
import {createTestStore, waitForPromises} from '@/testing/testStore';
import {plantListEffects} from './plantListEffects';

/**
 * The parts of a search that the tests check. A promise settles only once, so a second call of
 * `respond` has no effect, and the cleanup after each test can answer all searches again.
 */
type SearchRequest = {
  page: number;
  size: number;
  networkStatus?: string;
  respond: (plants: SearchResponse) => void;
};

/** The ids of the plants, with null for an invalid entry, or the HTTP status of an error. */
type SearchResponse = (string | null)[] | number;

let searches: SearchRequest[] = [];
/** Sends the response to the latest request that follows or unfollows a plant. */
let respondToFollow = () => {};

// A request without a response would keep its timeout running after the test.
afterEach(() => searches.forEach(({respond}) => respond([])));

/**
 * Creates a store with the plant list of an organisation account. Searches, and requests to follow a plant, stay
 * pending until the test sends their responses. All other requests fail with status 500.
 */
function createPlantList() {
  // Starts an empty list of searches, so that the latest one cannot come from an earlier test.
  searches = [];
  globalThis.fetch = ((address: string, {body}: {body: string}) =>
    new Promise(resolve => {
      const send = (status: number, data: unknown) =>
        resolve({status, headers: new Map(), text: async () => JSON.stringify(data)});
      const {pathname, searchParams} = new URL(address);
      // Returning here keeps requests to follow a plant out of `searches`, so the latest entry is
      // still a search.
      if (pathname.endsWith('/follow')) return (respondToFollow = () => send(200, true));
      if (!pathname.endsWith('/v2/search')) return send(500, {});
      searches.push({
        page: Number(searchParams.get('page')),
        size: Number(searchParams.get('size')),
        networkStatus: JSON.parse(body).station.networkStatus,
        // A null id stays null and becomes an invalid entry. The total is 99 for all answers, so a
        // test that expects the end of the list relies on a page with too few rows.
        respond: plants =>
          typeof plants === 'number'
            ? send(plants, {})
            : send(200, {total: 99, data: plants.map(id => id && {station: {id}})}),
      });
    })) as never;

  const store = createTestStore(plantListEffects);
  // The account type has to be set before the first search, because the body for a personal
  // account contains no status condition.
  store.dispatch({type: UPDATE_ACCOUNT_TYPE, payload: AccountType.BUSINESS_MEMBER});
  const state = () => store.getState().monitorList;
  return {
    state,
    getPlantIds: () => state().plantList.map(({id}) => id),
    /** Dispatches an action, and returns the latest search request. */
    dispatch: async (action: object) => {
      store.dispatch(action);
      await waitForPromises();
      // If the action sends no search, this is the previous one, so a test has to compare the
      // request to notice that.
      return searches.at(-1)!;
    },
    respond: async (search: SearchRequest, plants: SearchResponse) => {
      search.respond(plants);
      await waitForPromises();
    },
  };
}

/**
 * `plants(21)` gives '21' to '40', which is a full page, and `plants(100, 3)` gives '100' to
 * '102'.
 */
const plants = (first: number, count = 20) => Array.from({length: count}, (_, index) => `${first + index}`);
const offline = pickPlantListStatus({key: 'allOffline'});

test('the plant list ignores a page of the previous list after the status filter has changed', async () => {
  const list = createPlantList();
  await list.respond(await list.dispatch(reloadPlantList()), plants(1));
  // This request for page 2 belongs to the list without a filter. Its answer comes last and would
  // add '21' to '40' to the offline plants.
  const staleRequest = await list.dispatch(getMorePlants());
  await list.respond(await list.dispatch(offline), plants(100));
  await list.respond(staleRequest, plants(21));

  expect(list.getPlantIds()).toEqual(plants(100));
  expect(await list.dispatch(getMorePlants())).toMatchObject({page: 2, networkStatus: 'ALL_OFFLINE'});
});

test('the plant list keeps its plants if a filtered list fails to load, and a retry starts at the first page', async () => {
  const list = createPlantList();
  await list.respond(await list.dispatch(reloadPlantList()), plants(1));
  await list.respond(await list.dispatch(getMorePlants()), plants(21));
  await list.respond(await list.dispatch(offline), 500);
  expect(list.getPlantIds()).toEqual(plants(1, 40));
  // The 40 plants that stay do not match the selected status, so the list is marked as outdated.
  expect(list.state()).toMatchObject({hasPlantListRefreshFailed: true, isPlantListOutdated: true});

  // Two pages are loaded, but page 3 of the filtered list would not fit the old plants. The
  // request therefore starts again at page 1.
  const retry = await list.dispatch(getMorePlants());
  expect(retry.page).toBe(1);
  await list.respond(retry, plants(100, 3));
  expect(list.getPlantIds()).toEqual(plants(100, 3));
  expect(list.state().plantListRefreshState).toBe(RefreshState.NoMoreData);
});

test('requesting a failed page again does not repeat a plant that has moved to that page', async () => {
  const list = createPlantList();
  await list.respond(await list.dispatch(reloadPlantList()), plants(1));
  await list.respond(await list.dispatch(getMorePlants()), 500);
  const retry = await list.dispatch(getMorePlants());
  expect(retry.page).toBe(2);
  // Plant 20 was the last one of page 1 and now comes first on page 2. Of '20' to '24', only four
  // are new, so the list ends at 24.
  await list.respond(retry, plants(20, 5));
  expect(list.getPlantIds()).toEqual(plants(1, 24));
});

test('the plant list warns about a failed reload until a reload succeeds', async () => {
  const list = createPlantList();
  await list.respond(await list.dispatch(reloadPlantList()), plants(1));
  await list.respond(await list.dispatch(getMorePlants()), plants(21, 5));
  await list.respond(await list.dispatch(reloadPlantList()), 500);

  // The short second page had ended the list, yet a request is still sent because the reload
  // failed. The 25 plants take up two pages of 20, so a single request for 40 replaces them all.
  const retry = await list.dispatch(getMorePlants());
  expect(retry).toMatchObject({page: 1, size: 40});
  await list.respond(retry, 500);
  expect(list.state().hasPlantListRefreshFailed).toBe(true);
  await list.respond(await list.dispatch(getMorePlants()), plants(2, 25));
  expect(list.state().hasPlantListRefreshFailed).toBe(false);
  expect(list.getPlantIds()).toEqual(plants(2, 25));
});

test('the plant list loads further pages after a page with an invalid entry', async () => {
  const list = createPlantList();
  // 19 plants and one invalid entry fill the page of 20. Counting only the valid ones would give
  // 19 and end the list too early.
  await list.respond(await list.dispatch(reloadPlantList()), [...plants(1, 19), null]);
  expect(list.state().plantListRefreshState).toBe(RefreshState.Idle);
  expect(await list.dispatch(getMorePlants())).toMatchObject({page: 2});
});

test('a reload in place keeps the length of the plant list', async () => {
  const list = createPlantList();
  await list.respond(await list.dispatch(reloadPlantList()), plants(1));
  await list.respond(await list.dispatch(getMorePlants()), plants(21));
  const reload = await list.dispatch(reloadPlantList({isInPlace: true}));
  expect(reload).toMatchObject({page: 1, size: 40});
  await list.respond(reload, plants(2, 40));
  expect(list.getPlantIds()).toEqual(plants(2, 40));
  // The reload fetched 40 plants in one request, which count as two pages of 20. The next request
  // is therefore page 3 with the usual size.
  expect(await list.dispatch(getMorePlants())).toMatchObject({page: 3, size: 20});
});

test.each(['before', 'after'])(
  'a plant that is followed during a reload stays followed if the reload ends %s the request to follow it',
  async order => {
    const list = createPlantList();
    await list.respond(await list.dispatch(reloadPlantList()), plants(1, 3));
    // This reload is requested before the plant is followed, and its rows contain no `following`.
    // Used as they are, they would show plant 2 as not followed.
    const reload = await list.dispatch(reloadPlantList());
    await list.dispatch(modifyPlantFollowStatus('2', false));
    if (order === 'before') await list.respond(reload, plants(1, 3));
    respondToFollow();
    await waitForPromises();
    if (order === 'after') await list.respond(reload, plants(1, 3));
    expect(list.state().plantList.map(({following}) => following)).toEqual([false, true, false]);
    // If the reload ends last, its rows may be older than the change, so another search is sent.
    // That search is not answered before the check, so the states above do not come from it.
    expect(searches.at(-1) === reload).toBe(order === 'before');
  },
);

test('the plant list ignores a response that arrives after another account has signed in', async () => {
  const list = createPlantList();
  const staleRequest = await list.dispatch(filterPlantList({isFollowed: true}));
  // The token changes while the search is still pending, so its answer belongs to the previous
  // account.
  await saveToken({access_token: 'another', token_type: 'bearer'});
  await list.respond(staleRequest, plants(1));
  expect(list.getPlantIds()).toEqual([]);
});

test('the plant counts of the previous filter disappear if the new counts fail to load', async () => {
  const list = createPlantList();
  // The first count belongs to the selected status, which is 'all' here, and index 6 is the entry
  // for 'alert'. Null means that a count is unknown, which differs from 0.
  const getStatusCounts = () => [
    list.state().plantFilterResult.status.count,
    list.state().plantStatusCountList[6]!.count,
  ];
  expect(getStatusCounts()).toEqual([null, null]);
  // The counts are stored directly, because the mocked service answers each request for them with
  // an error.
  await list.dispatch({type: 'savePlantListStatusCount', payload: {all: 54, alert: 0}});
  await list.dispatch(reloadPlantList());
  expect(getStatusCounts()).toEqual([54, 0]);
  // The reload above kept the counts, since the filter was the same. Now 54 would belong to other
  // conditions than the list.
  await list.dispatch(filterPlantList({isFollowed: true}));
  expect(getStatusCounts()).toEqual([null, null]);
});

test('sorting plants by the same column again reverses the direction, but another column keeps it', async () => {
  const list = createPlantList();
  // A new list is already sorted by name, so the first call reverses the direction to 'DESC'.
  await list.dispatch(switchPlantOrder('name'));
  expect(list.state()).toMatchObject({plantSortBy: 'name', plantSortOrder: 'DESC'});
  await list.dispatch(switchPlantOrder('created_date'));
  expect(list.state()).toMatchObject({plantSortBy: 'created_date', plantSortOrder: 'DESC'});
});
