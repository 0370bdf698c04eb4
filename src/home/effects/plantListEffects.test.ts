import {
  filterPlantList,
  getMorePlants,
  modifyPlantFollowStatus,
  pickPlantListStatus,
  reloadPlantList,
  switchPlantOrder,
} from '@/domain/plants/monitorActions';
import {RefreshState} from '@/foundation/enums';
import {AccountType} from '@/foundation/enums/accountType';
import {saveToken} from '@/foundation/storage/tokens';
import {UPDATE_ACCOUNT_TYPE} from '@/store/actionTypes';
import {settle, startStore} from '@/testing/testStore';
import {plantListEffects} from './plantListEffects';

type Question = {
  page: number;
  size: number;
  networkStatus?: string;
  answer: (plants: Answer) => void;
};

/** The ids of plants, with null for an entry that cannot be read, or the status of a refusal. */
type Answer = (string | null)[] | number;

let searches: Question[] = [];
/** A plant is followed once the test says so. */
let follow = () => {};

// A request that nobody answers keeps its clock running.
afterEach(() => searches.forEach(({answer}) => answer([])));

/** The searches wait until the test answers them, and so does the last star. All other requests are refused. */
function openList() {
  searches = [];
  globalThis.fetch = ((address: string, {body}: {body: string}) =>
    new Promise(resolve => {
      const send = (status: number, data: unknown) =>
        resolve({status, headers: new Map(), text: async () => JSON.stringify(data)});
      const {pathname, searchParams} = new URL(address);
      if (pathname.endsWith('/follow')) return (follow = () => send(200, true));
      if (!pathname.endsWith('/v2/search')) return send(500, {});
      searches.push({
        page: Number(searchParams.get('page')),
        size: Number(searchParams.get('size')),
        networkStatus: JSON.parse(body).station.networkStatus,
        answer: plants =>
          typeof plants === 'number'
            ? send(plants, {})
            : send(200, {total: 99, data: plants.map(id => id && {station: {id}})}),
      });
    })) as never;

  const store = startStore(plantListEffects);
  store.dispatch({type: UPDATE_ACCOUNT_TYPE, payload: AccountType.BUSINESS_MEMBER});
  const state = () => store.getState().monitorList;
  return {
    state,
    shown: () => state().plantList.map(({id}) => id),
    /** Gives the search that the action starts. */
    ask: async (action: object) => {
      store.dispatch(action);
      await settle();
      return searches.at(-1)!;
    },
    answer: async (search: Question, plants: Answer) => {
      search.answer(plants);
      await settle();
    },
  };
}

const plants = (first: number, count = 20) => Array.from({length: count}, (_, index) => `${first + index}`);
const offline = pickPlantListStatus({key: 'allOffline'});

test('a late page of the list before is not mixed into the new list', async () => {
  const list = openList();
  await list.answer(await list.ask(reloadPlantList()), plants(1));
  const late = await list.ask(getMorePlants());
  await list.answer(await list.ask(offline), plants(100));
  await list.answer(late, plants(21));

  expect(list.shown()).toEqual(plants(100));
  expect(await list.ask(getMorePlants())).toMatchObject({page: 2, networkStatus: 'ALL_OFFLINE'});
});

test('after a failed filter the rows stay, and the next attempt starts at its first page', async () => {
  const list = openList();
  await list.answer(await list.ask(reloadPlantList()), plants(1));
  await list.answer(await list.ask(getMorePlants()), plants(21));
  await list.answer(await list.ask(offline), 500);
  expect(list.shown()).toEqual(plants(1, 40));
  expect(list.state()).toMatchObject({hasPlantListRefreshFailed: true, isPlantListOutdated: true});

  const again = await list.ask(getMorePlants());
  expect(again.page).toBe(1);
  await list.answer(again, plants(100, 3));
  expect(list.shown()).toEqual(plants(100, 3));
  expect(list.state().plantListRefreshState).toBe(RefreshState.NoMoreData);
});

test('a further page that fails is asked for again, and a plant that has moved to it is not listed twice', async () => {
  const list = openList();
  await list.answer(await list.ask(reloadPlantList()), plants(1));
  await list.answer(await list.ask(getMorePlants()), 500);
  const again = await list.ask(getMorePlants());
  expect(again.page).toBe(2);
  await list.answer(again, plants(20, 5));
  expect(list.shown()).toEqual(plants(1, 24));
});

test('a renewal that failed keeps its warning until the rows are renewed', async () => {
  const list = openList();
  await list.answer(await list.ask(reloadPlantList()), plants(1));
  await list.answer(await list.ask(getMorePlants()), plants(21, 5));
  await list.answer(await list.ask(reloadPlantList()), 500);

  const again = await list.ask(getMorePlants());
  expect(again).toMatchObject({page: 1, size: 40});
  await list.answer(again, 500);
  expect(list.state().hasPlantListRefreshFailed).toBe(true);
  await list.answer(await list.ask(getMorePlants()), plants(2, 25));
  expect(list.state().hasPlantListRefreshFailed).toBe(false);
  expect(list.shown()).toEqual(plants(2, 25));
});

test('a broken entry does not end the list', async () => {
  const list = openList();
  await list.answer(await list.ask(reloadPlantList()), [...plants(1, 19), null]);
  expect(list.state().plantListRefreshState).toBe(RefreshState.Idle);
  expect(await list.ask(getMorePlants())).toMatchObject({page: 2});
});

test('a list that is renewed in place keeps its length', async () => {
  const list = openList();
  await list.answer(await list.ask(reloadPlantList()), plants(1));
  await list.answer(await list.ask(getMorePlants()), plants(21));
  const renewal = await list.ask(reloadPlantList({isInPlace: true}));
  expect(renewal).toMatchObject({page: 1, size: 40});
  await list.answer(renewal, plants(2, 40));
  expect(list.shown()).toEqual(plants(2, 40));
  expect(await list.ask(getMorePlants())).toMatchObject({page: 3, size: 20});
});

test.each(['before', 'after'])(
  'a star stays that was pressed while the list renews, which ends %s the star has its answer',
  async order => {
    const list = openList();
    await list.answer(await list.ask(reloadPlantList()), plants(1, 3));
    const renewal = await list.ask(reloadPlantList());
    await list.ask(modifyPlantFollowStatus('2', false));
    if (order === 'before') await list.answer(renewal, plants(1, 3));
    follow();
    await settle();
    if (order === 'after') await list.answer(renewal, plants(1, 3));
    expect(list.state().plantList.map(({following}) => following)).toEqual([false, true, false]);
    expect(searches.at(-1) === renewal).toBe(order === 'before');
  },
);

test('the plants of the account before do not show up in the next', async () => {
  const list = openList();
  const late = await list.ask(filterPlantList({isFollowed: true}));
  await saveToken({access_token: 'another', token_type: 'bearer'});
  await list.answer(late, plants(1));
  expect(list.shown()).toEqual([]);
});

test('where plants cannot be counted anew, the numbers of another filter do not stay', async () => {
  const list = openList();
  const shownCounts = () => [
    list.state().plantFilterResult.status.count,
    list.state().plantStatusCountList[6]!.count,
  ];
  expect(shownCounts()).toEqual([null, null]);
  await list.ask({type: 'savePlantListStatusCount', payload: {all: 54, alert: 0}});
  await list.ask(reloadPlantList());
  expect(shownCounts()).toEqual([54, 0]);
  await list.ask(filterPlantList({isFollowed: true}));
  expect(shownCounts()).toEqual([null, null]);
});

test('a press on the present order turns it round, another column keeps the direction', async () => {
  const list = openList();
  await list.ask(switchPlantOrder('name'));
  expect(list.state()).toMatchObject({plantSortBy: 'name', plantSortOrder: 'DESC'});
  await list.ask(switchPlantOrder('created_date'));
  expect(list.state()).toMatchObject({plantSortBy: 'created_date', plantSortOrder: 'DESC'});
});
