import type {MessageKey} from '@/catalogue';
import {checkDeviceTypeIsInverter, checkDeviceTypeIsMicroInverter} from '@/domain/devices/deviceTypes';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {convert2F, TempUnit, type TempUnitItem} from '@/foundation/units/temperature';
import {convert, type ValueKind, VarType} from '@/foundation/units/units';
import type {
  DeviceDetail,
  DeviceField,
  DeviceFieldCategory,
  RawDeviceType,
} from '@/store/records/deviceRecord';
import {ThemePalette} from '@/theme/palette';

type ValueWithUnit = Pick<DeviceField, 'value' | 'unit'>;

/**
 * The first row of a table contains its title (`tag`) and the titles of its columns. Each further row starts with its
 * own title.
 */
export type TableCell =
  | {role: 'tag'; text: string; color: string}
  | {role: 'column' | 'row'; text: string}
  | ({role: 'value'} & ValueWithUnit);

export type ParameterRow = ValueWithUnit & {title: string};

export type DeviceRtViewSection = {categoryName?: string} & (
  | {
      viewType: 'electric';
      /** The tables for the solar panel strings and for the phases. Each is a flat list of cells, row by row. */
      entitys: [TableCell[], TableCell[]];
    }
  | {viewType: 'electric_other' | 'common'; entitys: ParameterRow[]}
);

export const TABLE_COLUMN_COUNT = 4;

/**
 * The `admc` value of inverters that number their values by solar panel string or by phase, such as "DV2". Only such
 * values fit into the tables.
 */
const TABLE_CONFIGURATION = 1000;

const hasTables = ({configModule}: DeviceDetail, kind: RawDeviceType): boolean => {
  if (!checkDeviceTypeIsInverter(kind) && !checkDeviceTypeIsMicroInverter(kind)) return false;
  try {
    return Number(JSON.parse(configModule ?? '')?.admc) === TABLE_CONFIGURATION;
  } catch {
    return false;
  }
};

const scalableUnits: Partial<Record<string, ValueKind>> = {kWh: VarType.ENERGY, W: VarType.POWER};

/**
 * Converts a value to a larger unit if possible, without rounding: 1234.5 kWh become 1.2345 MWh. Converts
 * temperatures to the unit that the user has selected.
 */
function convertForDisplay(field: DeviceField, tempUnit: TempUnitItem): DeviceField {
  const kind = scalableUnits[field.unit ?? ''];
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

type TableDefinition = {
  tag: MessageKey;
  color: string;
  /** `prefix` is the start of a `storageName`. The number of the string or phase follows, as in "DV2". */
  columns: {prefix: string; title: MessageKey}[];
  getRowTitle: (row: number) => string;
};

const tableDefinitions: [TableDefinition, TableDefinition] = [
  {
    tag: 'devicertfragment_1',
    color: ThemePalette.themeColor,
    columns: [
      {prefix: 'DV', title: 'devicertfragment_2'},
      {prefix: 'DC', title: 'devicertfragment_3'},
      {prefix: 'DP', title: 'devicertfragment_4'},
    ],
    getRowTitle: row => `PV${row}`,
  },
  {
    tag: 'devicertfragment_5',
    color: '#F36250',
    columns: [
      {prefix: 'AV', title: 'devicertfragment_6'},
      {prefix: 'AC', title: 'devicertfragment_7'},
      {prefix: 'A_Fo', title: 'devicertfragment_8'},
    ],
    getRowTitle: row => ['R', 'S', 'T'][row - 1] ?? Constant.NO_DATA_SHOW,
  },
];

/**
 * Matches the names of values that are shown in a table only, such as "DV2". Values with a three-digit number are also
 * shown in the list below the tables, because the number may be that of a register instead of a solar panel string.
 */
const tableFieldName = /^(DC|DV|DP|AC|AV|A_Fo)\d{1,2}$/;
/** Matches the numbers of strings and phases that get a row in a table. Those with a leading zero get none. */
const validRowNumber = /^[1-9]\d*$/;

/** Returns the cells of a table. It has a row for each string or phase with at least one value. */
function buildTable({tag, color, columns, getRowTitle}: TableDefinition, fields: DeviceField[]): TableCell[] {
  const numbers = columns.flatMap(({prefix}) =>
    fields
      .filter(({storageName}) => storageName?.startsWith(prefix))
      .map(({storageName = ''}) => storageName.slice(prefix.length))
      .filter(number => validRowNumber.test(number)),
  );
  const rows = [...new Set(numbers.map(Number))].sort((one, other) => one - other);
  return [
    {role: 'tag', text: i18nt(tag), color},
    ...columns.map<TableCell>(({title}) => ({role: 'column', text: i18nt(title)})),
    ...rows.flatMap<TableCell>(row => [
      {role: 'row', text: getRowTitle(row)},
      ...columns.map<TableCell>(({prefix}) => {
        const field = fields.findLast(({storageName}) => storageName === `${prefix}${row}`);
        return {role: 'value', value: field?.value, unit: field?.unit};
      }),
    ]),
  ];
}

const buildListRows = (fields: DeviceField[]): ParameterRow[] =>
  fields.map(({key: title, value, unit}) => ({title, value, unit}));

/**
 * Builds the sections that show the current values of a device. Some inverters have tables for their solar panel
 * strings and their phases. All other values are in lists.
 */
export function createDeviceRtViewConfig(
  deviceDetail: DeviceDetail,
  tempUnit: TempUnitItem,
  deviceType: RawDeviceType,
): DeviceRtViewSection[] {
  const isElectric = ({tag}: DeviceFieldCategory) => tag === 'electric' && showsTables;
  const showsTables = hasTables(deviceDetail, deviceType);
  const categories = deviceDetail.paramCategoryList ?? [];
  const sortedCategories = [...categories.filter(isElectric), ...categories.filter(one => !isElectric(one))];

  return sortedCategories.flatMap<DeviceRtViewSection>(category => {
    const {name: categoryName, fieldList} = category;
    const fields = (fieldList ?? []).map(field => convertForDisplay(field, tempUnit));
    if (!isElectric(category)) return [{categoryName, viewType: 'common', entitys: buildListRows(fields)}];
    const others = fields.filter(({storageName}) => !tableFieldName.test(storageName ?? ''));
    return [
      {
        categoryName,
        viewType: 'electric',
        entitys: [buildTable(tableDefinitions[0], fields), buildTable(tableDefinitions[1], fields)],
      },
      {categoryName, viewType: 'electric_other', entitys: buildListRows(others)},
    ];
  });
}
