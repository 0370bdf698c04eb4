import {PeriodType} from '@/foundation/enums/periodType';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {getGenerationHistoryData, getOverviewPageData} from '@/home/overviewActions';
import {REQUEST_OVERVIEW_PANEL_LIST, SET_OVERVIEW_CHECKED_PANEL_LIST} from '@/store/actionTypes';
import type {OverviewCard} from '@/store/slices/home';
import {serve, settle, startStore} from '@/testing/testStore';
import {overviewCardEffects} from './overviewCardEffects';
import {overviewEffects} from './overviewEffects';

const panel = (panelId: unknown, sort: number, isChecked: unknown = 1) => ({panelId, sort, isChecked});
const idsOf = (cards: OverviewCard[] = []) => cards.map(({panelId}) => panelId);
const open = () => startStore(overviewEffects, overviewCardEffects);

test.each<[string, unknown, unknown[]]>([
  ['in the order of the service, known ones only', [panel(15, 2), panel(99, 1), panel('14', 1)], ['14', 15]],
  ['without those that are not chosen', [panel(16, 1, 0), panel(15, 2, '1'), panel(14, 3)], [15, 14]],
  ['as they were after an empty answer', [], [16]],
  ['as they were after an answer that is no list', {}, [16]],
  ['as they were after a refusal', 500, [16]],
])('the cards are shown %s', async (_, answer, expected) => {
  const {dispatch, getState} = open();
  serve({'panel/checked': [panel(16, 1)]});
  dispatch(getOverviewPageData());
  await settle();
  serve({'panel/checked': answer});
  dispatch(getOverviewPageData());
  await settle();
  expect(idsOf(getState().home.customPanel)).toEqual(expected);
});

test('cards that are there already are not offered, and the order is what is saved', async () => {
  const {ask, getState} = open();
  const requests = serve({'panel/list': [{id: 14}, {id: 99}, {id: 15}, {id: 16}], 'panel/a': {}});
  const added = [{panelId: '15'}] as OverviewCard[];
  const [, offered] = (await ask(REQUEST_OVERVIEW_PANEL_LIST, {addedPanelList: added})) as [
    boolean,
    OverviewCard[],
  ];
  expect(idsOf(offered)).toEqual([14, 16]);

  const cards = offered.toReversed();
  expect(await ask(SET_OVERVIEW_CHECKED_PANEL_LIST, {datas: cards})).toEqual([true]);
  expect(requests.at(-1)?.options.body).toBe('[{"panelId":16},{"panelId":14}]');
  expect(getState().home.customPanel).toEqual(cards);
});

test('the history that the user has chosen outlives a refresh, and a fault that is explained', async () => {
  const {dispatch, getState} = open();
  const history = () => getState().home.overrallPowerHisory;
  const month = {items: [{year: 2024, month: 5, day: 3, generationValue: '12'}], generationTotal: 1234};
  const requests = serve({'stats/month': month, 'stats/year': {items: null}});
  const may = new Date(2024, 4, 20);
  dispatch(getGenerationHistoryData(PeriodType.Month, may));
  await settle();
  expect(history()).toMatchObject({periodType: PeriodType.Month, monthDate: may, yearDate: may});
  expect(history()?.generation.toString()).toBe('1.23MWh');
  expect(history()?.chartData.dataSets.datas[0]?.datas[2]).toMatchObject({x: 3, y: 12});

  // One choice after the other, and the page renews itself before any of them has been answered.
  const april = new Date(2024, 3, 1);
  const lastYear = new Date(2023, 0, 1);
  dispatch(getGenerationHistoryData(PeriodType.Month, april));
  dispatch(getGenerationHistoryData(PeriodType.Year, lastYear));
  dispatch(getOverviewPageData());
  expect(getState().home.nextHistoryPeriod).toMatchObject({periodType: PeriodType.Year, yearDate: lastYear});
  await settle();
  const chosen = history();
  expect(chosen).toMatchObject({periodType: PeriodType.Year, monthDate: april, yearDate: lastYear});
  expect(chosen?.generation.isValid).toBe(false);

  const count = requests.length;
  dispatch(getOverviewPageData());
  await settle();
  expect(requests.slice(count).filter(({address}) => address.includes('stats'))).toEqual([]);
  const show = jest.fn();
  toastHostRef.current = {show};
  serve({'stats/month': null});
  dispatch(getGenerationHistoryData(PeriodType.Month, may));
  await settle();
  expect(history()).toBe(chosen);
  expect(show).toHaveBeenCalledTimes(1);
  expect(getState().home.nextHistoryPeriod).toBeUndefined();
});

test('the page knows that something is missing until all of it has come', async () => {
  const {dispatch, getState} = open();
  const answers = {
    'panel/checked': [panel(14, 1)],
    'status/counting': {total: 3},
    summary: {},
    'stats/month': {},
  };
  const load = async (served: Record<string, unknown>) => {
    serve(served);
    dispatch(getOverviewPageData());
    await settle();
    return getState().home;
  };
  expect(await load({...answers, 'panel/checked': 500})).toMatchObject({hasOverviewFailed: true});
  expect(getState().home.customPanel).toBeUndefined();
  expect(await load({...answers, 'status/counting': 500})).toMatchObject({hasOverviewFailed: true});
  expect(await load(answers)).toMatchObject({hasOverviewFailed: false, plantStatusBriefing: {total: 3}});
});
