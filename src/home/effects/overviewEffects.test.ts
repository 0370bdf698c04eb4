/*
 * Runs the overview effects and the card effects together in a test store and checks the `home`
 * state that results. Each test mocks the responses, dispatches an action and waits for the
 * promises before it reads the state, so the mocks have to be in place before the action.
 */
import {PeriodType} from '@/foundation/enums/periodType';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {getGenerationHistoryData, getOverviewPageData} from '@/home/overviewActions';
import {REQUEST_OVERVIEW_PANEL_LIST, SET_OVERVIEW_CHECKED_PANEL_LIST} from '@/store/actionTypes';
import type {OverviewCard} from '@/store/slices/home';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {overviewCardEffects} from './overviewCardEffects';
import {overviewEffects} from './overviewEffects';

const createPanel = (panelId: unknown, sort: number, isChecked: unknown = 1) => ({panelId, sort, isChecked});
const getPanelIds = (cards: OverviewCard[] = []) => cards.map(({panelId}) => panelId);
/**
 * Both maps are needed, since the handler that loads the page requests the cards through an action
 * that belongs to the other map.
 */
const createOverviewStore = () => createTestStore(overviewEffects, overviewCardEffects);

test.each<[string, unknown, unknown[]]>([
  [
    'sorts its cards by `sort`, and hides unknown ones',
    [createPanel(15, 2), createPanel(99, 1), createPanel('14', 1)],
    ['14', 15],
  ],
  [
    'hides cards that are not selected',
    [createPanel(16, 1, 0), createPanel(15, 2, '1'), createPanel(14, 3)],
    [15, 14],
  ],
  ['keeps its cards if the service returns none', [], [16]],
  ['keeps its cards if the response is not a list', {}, [16]],
  ['keeps its cards if the request fails', 500, [16]],
])('the overview %s', async (_, response, expected) => {
  const {dispatch, getState} = createOverviewStore();
  // Card 16 is loaded first, so a case that expects [16] shows that the second response left the
  // cards alone.
  mockResponses({'panel/checked': [createPanel(16, 1)]});
  dispatch(getOverviewPageData());
  await waitForPromises();
  mockResponses({'panel/checked': response});
  dispatch(getOverviewPageData());
  await waitForPromises();
  expect(getPanelIds(getState().home.customPanel)).toEqual(expected);
});

test('offers only cards that the overview does not have yet, and saves the cards in their order', async () => {
  const {dispatchAndWait, getState} = createOverviewStore();
  const requests = mockResponses({'panel/list': [{id: 14}, {id: 99}, {id: 15}, {id: 16}], 'panel/a': {}});
  // The id is a text here and a number in the response. The card still counts as added, so 15 is
  // missing from the offer.
  const currentCards = [{panelId: '15'}] as OverviewCard[];
  const [, availableCards] = (await dispatchAndWait(REQUEST_OVERVIEW_PANEL_LIST, {
    addedPanelList: currentCards,
  })) as [boolean, OverviewCard[]];
  expect(getPanelIds(availableCards)).toEqual([14, 16]);

  // The reversed order shows that the request follows the list and not the ids: 16 comes before
  // 14.
  const cards = availableCards.toReversed();
  expect(await dispatchAndWait(SET_OVERVIEW_CHECKED_PANEL_LIST, {datas: cards})).toEqual([true]);
  expect(requests.at(-1)?.options.body).toBe('[{"panelId":16},{"panelId":14}]');
  expect(getState().home.customPanel).toEqual(cards);
});

test('the overview keeps the selected production history after a refresh, or if another month fails to load', async () => {
  const {dispatch, getState} = createOverviewStore();
  const history = () => getState().home.overrallPowerHisory;
  const month = {items: [{year: 2024, month: 5, day: 3, generationValue: '12'}], generationTotal: 1234};
  const requests = mockResponses({'stats/month': month, 'stats/year': {items: null}});
  // `Date` counts months from 0, so 4 is May, while the mocked item has month 5.
  const may = new Date(2024, 4, 20);
  dispatch(getGenerationHistoryData(PeriodType.Month, may));
  await waitForPromises();
  expect(history()).toMatchObject({periodType: PeriodType.Month, monthDate: may, yearDate: may});
  expect(history()?.generation.toString()).toBe('1.23MWh');
  // Day 3 is at index 2, because the chart data starts with day 1 at index 0.
  expect(history()?.chartData.dataSets.datas[0]?.datas[2]).toMatchObject({x: 3, y: 12});

  // Select two periods and refresh the page before the first response arrives.
  const april = new Date(2024, 3, 1);
  const lastYear = new Date(2023, 0, 1);
  // May is still the loaded month when the year is selected. The year request therefore has to
  // take April from the pending period, or the selection of April would be lost.
  dispatch(getGenerationHistoryData(PeriodType.Month, april));
  dispatch(getGenerationHistoryData(PeriodType.Year, lastYear));
  dispatch(getOverviewPageData());
  expect(getState().home.pendingHistoryPeriod).toMatchObject({
    periodType: PeriodType.Year,
    yearDate: lastYear,
  });
  await waitForPromises();
  const selectedHistory = history();
  expect(selectedHistory).toMatchObject({periodType: PeriodType.Year, monthDate: april, yearDate: lastYear});
  // The year response contains no total, so there is no valid amount to show.
  expect(selectedHistory?.generation.isValid).toBe(false);

  // Only the requests after this point are checked. A refresh with a history on the page must not
  // request statistics again.
  const count = requests.length;
  dispatch(getOverviewPageData());
  await waitForPromises();
  expect(requests.slice(count).filter(({address}) => address.includes('stats'))).toEqual([]);
  const show = jest.fn();
  toastHostRef.current = {show};
  mockResponses({'stats/month': null});
  dispatch(getGenerationHistoryData(PeriodType.Month, may));
  await waitForPromises();
  // `toBe` compares the object itself, so the failed request has not even replaced the history
  // with an equal copy.
  expect(history()).toBe(selectedHistory);
  expect(show).toHaveBeenCalledTimes(1);
  // A period left pending after a failure would supply the other date for the next selection,
  // although it was not loaded.
  expect(getState().home.pendingHistoryPeriod).toBeUndefined();
});

test('marks the overview as incomplete until all of its parts are loaded', async () => {
  const {dispatch, getState} = createOverviewStore();
  const responses = {
    'panel/checked': [createPanel(14, 1)],
    'status/counting': {total: 3},
    summary: {},
    'stats/month': {},
  };
  const load = async (mocked: Record<string, unknown>) => {
    mockResponses(mocked);
    dispatch(getOverviewPageData());
    await waitForPromises();
    return getState().home;
  };
  expect(await load({...responses, 'panel/checked': 500})).toMatchObject({hasOverviewFailed: true});
  // A failed first load leaves the cards undefined, which differs from an empty list of cards.
  expect(getState().home.customPanel).toBeUndefined();
  expect(await load({...responses, 'status/counting': 500})).toMatchObject({hasOverviewFailed: true});
  // The flag is false again because loading the page resets it before the parts are requested, and
  // this time none of them fails.
  expect(await load(responses)).toMatchObject({hasOverviewFailed: false, plantStatusBriefing: {total: 3}});
});
