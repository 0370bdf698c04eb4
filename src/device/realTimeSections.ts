/** Lays out what a device measures now: tables of strings and phases for inverters, lists for everything else. */
import type {MessageKey} from '@/catalogue';
import {checkDeviceTypeIsInverter, checkDeviceTypeIsMicroInverter} from '@/domain/devices/deviceKinds';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {convert2F, TempUnit, type TempUnitItem} from '@/foundation/units/temperature';
import {convert, VarType, type ValueKind} from '@/foundation/units/units';
import type {DeviceDetail, DeviceField, DeviceFieldCategory, DeviceKind} from '@/store/records/deviceRecord';
import {ThemePalette} from '@/theme/palette';

type Measured = Pick<DeviceField, 'value' | 'unit'>;

/** `tag` heads a table; the first row holds the titles of the columns, each further one begins with its own. */
export type TableCell =
  | {role: 'tag'; text: string; color: string}
  | {role: 'column' | 'row'; text: string}
  | ({role: 'value'} & Measured);

export type ParameterRow = Measured & {title: string};

export type DeviceRtViewSection = {categoryName?: string} & (
  | {
      viewType: 'electric';
      /** Two tables, each cell by cell. */
      entitys: [TableCell[], TableCell[]];
    }
  | {viewType: 'electric_other' | 'common'; entitys: ParameterRow[]}
);

export const TABLE_COLUMNS = 4;

/** The configuration of inverters whose values the service names by string and phase. */
const CONFIGURATION_OF_TABLES = 1000;

const hasTables = ({configModule}: DeviceDetail, kind: DeviceKind): boolean => {
  if (!checkDeviceTypeIsInverter(kind) && !checkDeviceTypeIsMicroInverter(kind)) return false;
  try {
    return Number(JSON.parse(configModule ?? '')?.admc) === CONFIGURATION_OF_TABLES;
  } catch {
    return false;
  }
};

const scaledKinds: Partial<Record<string, ValueKind>> = {kWh: VarType.ENERGY, W: VarType.POWER};

/** In the largest unit that keeps the value readable, with every digit that was measured. */
function readable(field: DeviceField, tempUnit: TempUnitItem): DeviceField {
  const kind = scaledKinds[field.unit ?? ''];
  if (kind) {
    const {value, unit} = convert(field.value, kind, null, {});
    return {...field, value, unit};
  }
  if (field.unit === TempUnit.C.unit && tempUnit.key === TempUnit.F.key) {
    const value = convert2F(field.value, Constant.DECIMAL_PLACES.TEMP);
    return {...field, value, unit: TempUnit.F.unit};
  }
  return field;
}

type Table = {
  tag: MessageKey;
  color: string;
  /** What the names of its values begin with; the number of the string or phase follows. */
  columns: {prefix: string; title: MessageKey}[];
  titleOf: (row: number) => string;
};

const tables: [Table, Table] = [
  {
    tag: 'devicertfragment_1',
    color: ThemePalette.themeColor,
    columns: [
      {prefix: 'DV', title: 'devicertfragment_2'},
      {prefix: 'DC', title: 'devicertfragment_3'},
      {prefix: 'DP', title: 'devicertfragment_4'},
    ],
    titleOf: row => `PV${row}`,
  },
  {
    tag: 'devicertfragment_5',
    color: '#F36250',
    columns: [
      {prefix: 'AV', title: 'devicertfragment_6'},
      {prefix: 'AC', title: 'devicertfragment_7'},
      {prefix: 'A_Fo', title: 'devicertfragment_8'},
    ],
    titleOf: row => ['R', 'S', 'T'][row - 1] ?? Constant.NO_DATA_SHOW,
  },
];

/** A value with a number of three digits is one of a register rather than of a string, and listed as well. */
const inTable = /^(DC|DV|DP|AC|AV|A_Fo)\d{1,2}$/;
/** Written without leading zeros. */
const rowNumber = /^[1-9]\d*$/;

function cellsOf({tag, color, columns, titleOf}: Table, fields: DeviceField[]): TableCell[] {
  const numbers = columns.flatMap(({prefix}) =>
    fields
      .filter(({storageName}) => storageName?.startsWith(prefix))
      .map(({storageName = ''}) => storageName.slice(prefix.length))
      .filter(number => rowNumber.test(number)),
  );
  const rows = [...new Set(numbers.map(Number))].sort((one, other) => one - other);
  return [
    {role: 'tag', text: i18nt(tag), color},
    ...columns.map<TableCell>(({title}) => ({role: 'column', text: i18nt(title)})),
    ...rows.flatMap<TableCell>(row => [
      {role: 'row', text: titleOf(row)},
      ...columns.map<TableCell>(({prefix}) => {
        const field = fields.findLast(({storageName}) => storageName === `${prefix}${row}`);
        return {role: 'value', value: field?.value, unit: field?.unit};
      }),
    ]),
  ];
}

const rowsOf = (fields: DeviceField[]): ParameterRow[] =>
  fields.map(({key: title, value, unit}) => ({title, value, unit}));

export function createDeviceRtViewConfig(
  deviceDetail: DeviceDetail,
  tempUnit: TempUnitItem,
  deviceType: DeviceKind,
): DeviceRtViewSection[] {
  const isElectric = ({tag}: DeviceFieldCategory) => tag === 'electric' && isInTables;
  const isInTables = hasTables(deviceDetail, deviceType);
  const categories = deviceDetail.paramCategoryList ?? [];
  const inOrder = [...categories.filter(isElectric), ...categories.filter(one => !isElectric(one))];

  return inOrder.flatMap<DeviceRtViewSection>(category => {
    const {name: categoryName, fieldList} = category;
    const fields = (fieldList ?? []).map(field => readable(field, tempUnit));
    if (!isElectric(category)) return [{categoryName, viewType: 'common', entitys: rowsOf(fields)}];
    const others = fields.filter(({storageName}) => !inTable.test(storageName ?? ''));
    return [
      {
        categoryName,
        viewType: 'electric',
        entitys: [cellsOf(tables[0], fields), cellsOf(tables[1], fields)],
      },
      {categoryName, viewType: 'electric_other', entitys: rowsOf(others)},
    ];
  });
}
