/** The series that the charts of a device offer, and which of them are drawn at first. */
import type {ChartParameter} from '@/charts/data/chartData';
import type {DeviceParameter} from '@/domain/devices/services/deviceService';
import {TempUnit} from '@/foundation/units/temperature';
import {VarType, type ValueKind} from '@/foundation/units/units';

/** Drawn unless somebody has chosen others. */
export const DEFAULT_2_SHOW: readonly string[] = ['DV1', 'APo_t1'];

/** Registers and counters that say nothing as a curve. */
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

/** None of them chosen yet. */
export const chartParametersOf = (entries: DeviceParameter[], isFahrenheit = false): ChartParameter[] =>
  entries.map(({name = '', storageName, unit}) => ({
    title: name,
    key: storageName,
    unit: getValueTypeFromUnitStr(isFahrenheit && unit === TempUnit.C.unit ? TempUnit.F.unit : unit),
    isDefault: false,
    isSelected: false,
  }));

/** Without a usual series the first one is drawn. */
export function parseChartParamList(list: ChartParameter[] | null | undefined): ChartParameter[] {
  const offered = (list ?? []).filter(({key}) => !BLOCK_2_SHOW.includes(key));
  const usual = offered.filter(({key}) => DEFAULT_2_SHOW.includes(key));
  const drawn = usual.length > 0 ? usual : offered.slice(0, 1);
  return offered.map(parameter => {
    const isDrawn = drawn.includes(parameter);
    return {...parameter, isDefault: isDrawn, isSelected: isDrawn};
  });
}

export const filterParamCategoryList = (
  entries: DeviceParameter[] | null | undefined,
  keys: readonly string[],
): DeviceParameter[] =>
  Array.isArray(entries) ? entries.filter(({storageName}) => !keys.includes(storageName)) : [];

type ChartChoice = {chartParamList: ChartParameter[]; selectedKeyList: string[]};

/** Applies a choice made earlier. Where none of it is offered any more, the first series is drawn. */
export function selectChartParams(
  entries: DeviceParameter[] | null | undefined,
  selectedKeys: readonly string[],
  isFahrenheit = false,
): ChartChoice {
  if (!entries?.length || selectedKeys.length === 0) return {chartParamList: [], selectedKeyList: []};
  const offered = chartParametersOf(entries, isFahrenheit);
  const chosen = offered.filter(({key}) => selectedKeys.includes(key)).slice(0, selectedKeys.length);
  if (chosen.length === 0) {
    const [first, ...others] = offered as [ChartParameter, ...ChartParameter[]];
    return {chartParamList: [{...first, isSelected: true}, ...others], selectedKeyList: [first.key]};
  }
  return {
    chartParamList: offered.map(parameter =>
      chosen.includes(parameter) ? {...parameter, isDefault: true, isSelected: true} : parameter,
    ),
    selectedKeyList: [...selectedKeys],
  };
}
