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

const signIn = (accountType: object | null) =>
  publishStore({getState: () => ({permissionInfo: {accountType}})} as unknown as AppStore);

/** Drawn series stand plainly, hidden ones in brackets, those that are only offered behind a plus. */
const inWords = (list: ChartParameter[]) =>
  list
    .map(({key, isSelected, enableInView}) => (!isSelected ? `+${key}` : enableInView ? key : `(${key})`))
    .join(' ');

const battery = 'BATTERY_BACKUP';

test.each([
  [listPlantDayParameterType, 'EXCESS', 'generationPower (wirePower) (usePower)'],
  [listPlantDayParameterType, battery, 'generationPower (wirePower) (usePower) +batterySoc'],
  [listPlantMonthParameterType, 'DISTRIBUTED_FULLY', 'generationValue'],
  [listPlantYearParameterType, 'EXCESS', 'generationValue useValue (gridValue) (buyValue)'],
  [listPlantDayParameterType, 'OFF_GRID', ''],
  [listPlantTotalParameterType, undefined, ''],
])('an owner gets from %p for %s', (list, gridType, expected) => {
  signIn(null);
  expect(inWords(list(gridType))).toBe(expected);
});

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
])('a business gets from %p for %s', (list, gridType, expected) => {
  signIn(AccountType.BUSINESS_MEMBER);
  expect(inWords(list(gridType))).toBe(expected);
});

test('a shared chart differs only in its defaults', () => {
  signIn(AccountType.BUSINESS_MEMBER);
  const shared = listPlantDayParameterType(battery, true);
  expect(shared.filter(({isDefault}) => isDefault).map(({key}) => key)).toEqual(['generationPower']);
  expect(shared.map(one => ({...one, isDefault: true}))).toEqual(listPlantDayParameterType(battery));
});

test('selected series take the colours by turns', () => {
  signIn(AccountType.BUSINESS_MEMBER);
  const list = listPlantDayParameterType(battery);
  expect(getParameterList(list).map(({color}) => color)).toEqual([
    '#3BBCAD',
    '#7AB2FF',
    '#6DD07F',
    '#ED6165',
  ]);
  expect(list.filter(({color}) => color)).toHaveLength(4);

  const many = Array.from({length: 11}, (_, index) => ({...list[0]!, key: String(index)}));
  expect(getParameterList(many)[10]!.color).toBe('#3BBCAD');
  expect(getParameterList(null)).toEqual([]);
});

test('the battery has power on a day and energy in every other period', () => {
  const inPeriod = (period: 0 | 1 | 4) => inWords(listPlantBatteryParameterType(battery, period));
  expect(inPeriod(PeriodType.Day)).toBe('chargePower dischargePower +batterySoc');
  expect(inPeriod(PeriodType.Week)).toBe('chargeValue dischargeValue');
  expect(listPlantBatteryParameterType('EXCESS', PeriodType.Day)).toEqual([]);
});
