/*
 * Builds sections from small device records and compares them as readable text. The helpers wrap
 * fields in an electric category, build the sections and turn the flat cell lists into one string
 * per row. The later tests cover devices that get plain lists, and the conversion of units.
 */
import {TempUnit} from '@/foundation/units/temperature';
import type {DeviceField} from '@/store/records/deviceRecord';
import {createDeviceRtViewConfig, TABLE_COLUMN_COUNT, type TableCell} from './realTimeSections';

const field = (storageName: string, value: number | string | null, unit = ''): DeviceField => ({
  key: storageName,
  storageName,
  value,
  unit,
});
const electric = (...fieldList: DeviceField[]) => ({name: 'Electricity', tag: 'electric', fieldList});
/**
 * An inverter gets tables only with this `admc` value; 999 in a later test is enough to lose them.
 */
const tableConfiguration = JSON.stringify({admc: 1000});

const formatCell = (cell: TableCell) =>
  cell.role === 'value' ? `${cell.value ?? '--'}${cell.unit ?? ''}` : cell.text;
/**
 * Cuts the flat list into rows of four cells and drops the first, which holds the titles. Eight
 * cells thus give one string, such as "PV2 2 -- --".
 */
const formatRows = (cells: TableCell[]) =>
  Array.from({length: cells.length / TABLE_COLUMN_COUNT}, (_, row) =>
    cells
      .slice(row * TABLE_COLUMN_COUNT, (row + 1) * TABLE_COLUMN_COUNT)
      .map(formatCell)
      .join(' '),
  ).slice(1);

/**
 * The check of both view types also narrows the union, so that `entitys` can be read as two tables
 * and as a list below.
 */
function buildTables(...fields: DeviceField[]) {
  const device = {configModule: tableConfiguration, paramCategoryList: [electric(...fields)]};
  const [first, others] = createDeviceRtViewConfig(device, TempUnit.C, 'INVERTER');
  if (first?.viewType !== 'electric' || others?.viewType !== 'electric_other') throw new Error('No tables');
  return {
    panels: formatRows(first.entitys[0]),
    phases: formatRows(first.entitys[1]),
    others: others.entitys.map(({title}) => title),
  };
}

// Row numbers are sorted as numbers, so 2 comes before 10 although the DC field is listed first.
// "DC100" gets a row because any number without a leading zero does, and stays in the list because
// the list leaves out only names with one or two digits.
test.each([
  ['a row for a string that only has a power value', [field('DP3', 5, 'W')], ['PV3 -- -- 5W'], []],
  [
    'rows in the order of the string numbers',
    [field('DC10', 1), field('DV2', 2)],
    ['PV2 2 -- --', 'PV10 -- 1 --'],
    [],
  ],
  [
    'a row for a value with a three-digit number, which is also shown in the list below the tables',
    [field('DC100', 1)],
    ['PV100 -- 1 --'],
    ['DC100'],
  ],
  ['no row for the string number 0, or one with a leading zero', [field('DV01', 1), field('DC0', 1)], [], []],
  [
    'no row for a value without a string number, which is shown in the list below the tables instead',
    [field('APo_t1', 7)],
    [],
    ['APo_t1'],
  ],
])('the table of solar panel strings has %s', (_, fields, panels, others) => {
  expect(buildTables(...fields)).toMatchObject({panels, others});
});

test('the table of phases shows "--" instead of a letter for a fourth phase', () => {
  // Phases 2 and 3 have no value and so no row. Phase 4 lies past the letters R, S and T, hence
  // the placeholder as its title.
  expect(buildTables(field('AV1', 1), field('AV4', 4)).phases).toEqual(['R 1 -- --', '-- 4 -- --']);
});

// The text "{" makes the JSON parser throw, which counts as having no tables. The meter is turned
// down by its kind, before its valid configuration is read.
test.each([
  ['an inverter with another configuration', 'INVERTER', JSON.stringify({admc: 999})],
  ['an inverter with an unreadable configuration', 'INVERTER', '{'],
  ['a meter', 'METER', tableConfiguration],
])(
  'the values of %s are in lists instead of tables, in the order of the service',
  (_, kind, configModule) => {
    // The electric category comes second here and must stay second, since it moves to the front
    // only when tables are shown. A null field list gives an empty section.
    const paramCategoryList = [{name: 'Basic', fieldList: null}, electric(field('DV1', 1))];
    expect(createDeviceRtViewConfig({configModule, paramCategoryList}, TempUnit.C, kind)).toMatchObject([
      {viewType: 'common', categoryName: 'Basic', entitys: []},
      {viewType: 'common', categoryName: 'Electricity', entitys: [{title: 'DV1', value: 1}]},
    ]);
  },
);

// Scaling moves by thousands without rounding: 2,500,000 W become 2.5 MW, and the sign is kept. 25
// ℃ become 25 × 1.8 + 32 = 77.0 ℉, a string with one decimal. Volts pass through unchanged and
// stay a number.
test.each([
  ['999.9', 'kWh', '999.9', 'kWh'],
  [1234.5, 'kWh', '1.2345', 'MWh'],
  [2_500_000, 'W', '2.5', 'MW'],
  [-1500, 'W', '-1.5', 'kW'],
  [null, 'W', null, 'W'],
  [25, '℃', '77.0', '℉'],
  [12, 'V', 12, 'V'],
])('shows the device value %s %s as %s %s', (value, unit, shownValue, shownUnit) => {
  const paramCategoryList = [{fieldList: [field('X', value, unit)]}];
  const [section] = createDeviceRtViewConfig({paramCategoryList}, TempUnit.F, 'METER');
  expect(section?.entitys).toMatchObject([{value: shownValue, unit: shownUnit}]);
});
