/*
 * Checks which parameters the plant charts offer for each grid type, account and period, in which
 * order, and which of them are drawn at first. The lists depend on the account in the global
 * store, so the tests for plant parameters set it with `setAccountType` before they create a list.
 * `formatParameters` then reduces each list to one line of text, which makes order and flags
 * comparable at once.
 */
import {AccountType} from '@/foundation/enums/accountType';
import {PeriodType} from '@/foundation/enums/periodType';
import {publishStore} from '@/foundation/holders/globalStore';
import type {AppStore} from '@/store/rootReducer';
import type {ChartParameter} from './chartData';
import {
  listPlantBatteryParameterType,
  listPlantDayParameterType,
  listPlantMonthParameterType,
  listPlantTotalParameterType,
  listPlantYearParameterType,
} from './plantParameters';
import {getParameterList} from './processChartData';

/**
 * Publishes a store with nothing but the account type, which is all that the parameter lists read
 * from it. The store stays published until the next call, so each test that depends on the account
 * sets its own.
 */
const setAccountType = (accountType: object | null) =>
  publishStore({getState: () => ({permissionInfo: {accountType}})} as unknown as AppStore);

/**
 * Returns a text such as "power (usePower) +soc". Parameters that are hidden at first are in brackets, and those that
 * are not in the legend have a plus.
 */
const formatParameters = (list: ChartParameter[]) =>
  list
    .map(({key, isSelected, enableInView}) => (!isSelected ? `+${key}` : enableInView ? key : `(${key})`))
    .join(' ');

const battery = 'BATTERY_BACKUP';

// `gridValue` and `buyValue` are in brackets because personal lists leave the `isHidden` option in
// force. A grid type without an entry, such as `OFF_GRID`, and a missing one both give an empty
// list.
test.each([
  [listPlantDayParameterType, 'EXCESS', 'generationPower (wirePower) (usePower)'],
  [listPlantDayParameterType, battery, 'generationPower (wirePower) (usePower) +batterySoc'],
  [listPlantMonthParameterType, 'DISTRIBUTED_FULLY', 'generationValue'],
  [listPlantYearParameterType, 'EXCESS', 'generationValue useValue (gridValue) (buyValue)'],
  [listPlantDayParameterType, 'OFF_GRID', ''],
  [listPlantTotalParameterType, undefined, ''],
])('for a personal account, %p with the grid type %s lists "%s"', (list, gridType, expected) => {
  setAccountType(null);
  expect(formatParameters(list(gridType))).toBe(expected);
});

// The same `isHidden` parameters appear without brackets here, because the business selections
// override that option. `cpr` and the weather are missing from the totals, since they have no
// title for that period.
test.each([
  [listPlantDayParameterType, 'DISTRIBUTED_FULLY', 'generationPower +weatherPicName'],
  [
    listPlantDayParameterType,
    battery,
    'generationPower +weatherPicName usePower wirePower +gridPower +buyPower +batteryPower +chargePower +dischargePower batterySoc',
  ],
  [
    listPlantMonthParameterType,
    battery,
    'generationValue +weatherPicName +fullPowerHours useValue gridValue buyValue chargeValue dischargeValue +irradiate +pr +cpr +theoreticalGeneration',
  ],
  [
    listPlantTotalParameterType,
    'DISTRIBUTED_FULLY',
    'generationValue +fullPowerHours +irradiate +pr +theoreticalGeneration',
  ],
])('for a member of an organisation, %p with the grid type %s lists "%s"', (list, gridType, expected) => {
  setAccountType(AccountType.BUSINESS_MEMBER);
  expect(formatParameters(list(gridType))).toBe(expected);
});

test('in a chart for sharing, only the production is a default parameter', () => {
  setAccountType(AccountType.BUSINESS_MEMBER);
  const shared = listPlantDayParameterType(battery, true);
  expect(shared.filter(({isDefault}) => isDefault).map(({key}) => key)).toEqual(['generationPower']);
  // Once `isDefault` is reset, both lists must be equal: sharing changes this flag and nothing
  // else.
  expect(shared.map(one => ({...one, isDefault: true}))).toEqual(listPlantDayParameterType(battery));
});

test('the selected parameters of a chart get the ten chart colours in turn', () => {
  setAccountType(AccountType.BUSINESS_MEMBER);
  const list = listPlantDayParameterType(battery);
  expect(getParameterList(list).map(({color}) => color)).toEqual([
    '#3BBCAD',
    '#7AB2FF',
    '#6DD07F',
    '#ED6165',
  ]);
  // The list was created without colours, so this shows that `getParameterList` writes them into
  // the objects it receives. Only the four selected parameters get one.
  expect(list.filter(({color}) => color)).toHaveLength(4);

  // Eleven selected parameters are one more than there are colours, so the last one, at index 10,
  // gets the first colour again.
  const many = Array.from({length: 11}, (_, index) => ({...list[0]!, key: String(index)}));
  expect(getParameterList(many)[10]!.color).toBe('#3BBCAD');
  expect(getParameterList(null)).toEqual([]);
});

test('the battery chart shows power for a day and energy for longer periods', () => {
  const formatInPeriod = (period: 0 | 1 | 4) =>
    formatParameters(listPlantBatteryParameterType(battery, period));
  expect(formatInPeriod(PeriodType.Day)).toBe('chargePower dischargePower +batterySoc');
  // A week stands for the longer periods here: every period except the day takes the branch with
  // energy values.
  expect(formatInPeriod(PeriodType.Week)).toBe('chargeValue dischargeValue');
  expect(listPlantBatteryParameterType('EXCESS', PeriodType.Day)).toEqual([]);
});
