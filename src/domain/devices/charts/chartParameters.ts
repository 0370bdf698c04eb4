/** The values of a device that its charts can show, and those that are selected at first. */
import type {ChartParameter} from '@/charts/data/chartData';
import type {DeviceParameter} from '@/domain/devices/services/deviceService';
import {TempUnit} from '@/foundation/units/temperature';
import {type ValueKind, VarType} from '@/foundation/units/units';

/** The keys of the values that a chart shows by default. */
export const DEFAULT_2_SHOW: readonly string[] = ['DV1', 'APo_t1'];

/** The keys of values that are never shown in a chart, such as counters and parts of the date. */
export const BLOCK_2_SHOW: readonly string[] = [
  'LOCA_METER1',
  'AV_METER1',
  'AC_METER1',
  'AV_METER2',
  'AC_METER2',
  'AV_METER3',
  'AC_METER3',
  'P_METER1',
  'P_METER2',
  'P_METER3',
  'METER_Pt1',
  'Q_METER1',
  'Q_METER2',
  'Q_METER3',
  'Q_METERt1',
  'S_METER1',
  'S_METER2',
  'S_METER3',
  'S_METERt1',
  'PF_METER1',
  'PG_F_METER1',
  'E_METERpos_t1',
  'E_METERneg_t1',
  'DPi_t1',
  'Eydy1',
  'Elast_mon1',
  'yr1',
  'mon1',
  'tdy1',
  'hou1',
  'min1',
  'sec1',
  'INV_ST1',
  'PM1',
  'SS_CY1',
  'P_CURVv1',
];

const valueKinds: Record<string, ValueKind> = {
  V: VarType.VOLTAGE,
  A: VarType.ELECTRIC_CURRENT,
  W: VarType.POWER,
  Hz: VarType.FREQ,
  kWh: VarType.ENERGY,
  '℃': VarType.TEMP,
  '℉': VarType.TEMP_F,
  Var: VarType.REACTIVE_POWER,
  VA: VarType.APPARENT_POWER,
  '°': VarType.DEGREE,
  'kWh/㎡': VarType.IRRADIATE,
  '%': VarType.PERCENT,
};

export const getValueTypeFromUnitStr = (unit: string | null | undefined): ValueKind =>
  valueKinds[unit ?? ''] ?? VarType.DEFAULT;

/** Creates a chart parameter for each value of a device. None of them is selected. */
export const createChartParameters = (entries: DeviceParameter[], isFahrenheit = false): ChartParameter[] =>
  entries.map(({name = '', storageName, unit}) => ({
    title: name,
    key: storageName,
    unit: getValueTypeFromUnitStr(isFahrenheit && unit === TempUnit.C.unit ? TempUnit.F.unit : unit),
    isDefault: false,
    isSelected: false,
  }));

/**
 * Removes the values that are never shown in a chart, and selects the default ones. If the device has none of those,
 * the first value is selected.
 */
export function parseChartParamList(list: ChartParameter[] | null | undefined): ChartParameter[] {
  const available = (list ?? []).filter(({key}) => !BLOCK_2_SHOW.includes(key));
  const defaults = available.filter(({key}) => DEFAULT_2_SHOW.includes(key));
  const selected = defaults.length > 0 ? defaults : available.slice(0, 1);
  return available.map(parameter => {
    const isSelected = selected.includes(parameter);
    return {...parameter, isDefault: isSelected, isSelected};
  });
}

/** Removes the values with the given keys. */
export const filterParamCategoryList = (
  entries: DeviceParameter[] | null | undefined,
  keys: readonly string[],
): DeviceParameter[] =>
  Array.isArray(entries) ? entries.filter(({storageName}) => !keys.includes(storageName)) : [];

type ChartSelection = {chartParamList: ChartParameter[]; selectedKeyList: string[]};

/** Selects the values with the given keys. If the device has none of them, the first value is selected. */
export function selectChartParams(
  entries: DeviceParameter[] | null | undefined,
  selectedKeys: readonly string[],
  isFahrenheit = false,
): ChartSelection {
  if (!entries?.length || selectedKeys.length === 0) return {chartParamList: [], selectedKeyList: []};
  const available = createChartParameters(entries, isFahrenheit);
  const selected = available.filter(({key}) => selectedKeys.includes(key)).slice(0, selectedKeys.length);
  if (selected.length === 0) {
    const [first, ...others] = available as [ChartParameter, ...ChartParameter[]];
    return {chartParamList: [{...first, isSelected: true}, ...others], selectedKeyList: [first.key]};
  }
  return {
    chartParamList: available.map(parameter =>
      selected.includes(parameter) ? {...parameter, isDefault: true, isSelected: true} : parameter,
    ),
    selectedKeyList: [...selectedKeys],
  };
}
