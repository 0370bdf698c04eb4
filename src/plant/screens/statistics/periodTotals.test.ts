/*
 * Runs the totals above the charts on a small hand-made plant, first for the sums and their units,
 * then for the number of totals per grid type.
 */
import {PeriodType} from '@/foundation/enums/periodType';
import {createInitialPlantDetail, type PlantDetailState} from '@/store/records/plantDetailRecord';
import {getBatteryTotals, getPlantTotals} from './periodTotals';

/**
 * The sums read only `value`, so the coordinates and times can all be 0.
 */
const points = (...values: (number | string | null)[]) =>
  values.map(value => ({x: 0, y: 0, timeStamp: 0, value}));
const plant = {
  ...createInitialPlantDetail(),
  powerSystemType: 'BATTERY_BACKUP',
  chartPeriodType: PeriodType.Month,
  chartData: {dataSets: {name: '', datas: [{name: 'useValue', datas: points('12.5', 7, null, '')}]}},
  batteryOriginChartData: {chargeValue: {datas: points(600, '600')}},
} as unknown as PlantDetailState;
/**
 * Leaves out the title and the colour, which depend on the catalogue and the palette.
 */
const getValues = (totals: ReturnType<typeof getPlantTotals>) => totals.map(({value, unit}) => [value, unit]);

// For consumption, 12.5 as text plus 7 gives 19.5, while null and the empty text are skipped. For
// the charge, 600 + 600 = 1200 kWh is shown as 1.2 MWh. Production and discharge have no series
// here, so they have no value and an empty unit.
test('the totals above a monthly chart are the sums of the measured values', () => {
  expect(getValues(getPlantTotals(plant))).toEqual([
    [undefined, ''],
    ['19.5', 'kWh'],
  ]);
  // The totals of the battery include series that its legend hides.
  expect(getValues(getBatteryTotals(plant))).toEqual([
    ['1.2', 'MWh'],
    [undefined, ''],
  ]);
});

test.each([
  ['DISTRIBUTED_FULLY', 1],
  ['EXCESS', 2],
  ['OFF_GRID', 0],
])(
  'the number of totals above the chart of a plant with the grid type %s is %i',
  (powerSystemType, count) => {
    expect(getPlantTotals({...plant, powerSystemType})).toHaveLength(count);
  },
);
