/** Names of plant data in charts, statistics and the energy-flow diagram. */
import {ThemePalette} from '@/theme/palette';

export const PlantDataType = {
  GENERATION_POWER: 'generationPower',
  USAGE_POWER: 'usePower',
  GRID_POWER: 'gridPower',
  BUY_POWER: 'buyPower',
  WIRE_POWER: 'wirePower',
  SOC: 'batterySoc',
  CHARGE_POWER: 'chargePower',
  RECHARGE_POWER: 'dischargePower',
  GENERATION_VALUE: 'generationValue',
  USAGE_VALUE: 'useValue',
  GRID_VALUE: 'gridValue',
  BUY_VALUE: 'buyValue',
  CHARGE_VALUE: 'chargeValue',
  RECHARGE_VALUE: 'dischargeValue',
  BATTERY_POWER: 'batteryPower',
  GENERATION_RATIO: 'generationRatio',
  /** In Celsius. `TEMPERATURE_F` is the same value in Fahrenheit. */
  TEMPERATURE: 'temperature',
  TEMPERATURE_F: 'temperature_F',
  PR: 'pr',
  IRRADIATE: 'irradiate',
  IRRADIATEINTENSITY: 'irradiateIntensity',
  FULLPOWERHOURSDAY: 'fullPowerHoursDay',
  GENERATION_ENERGY: 6,
  USAGE_ENERGY: 7,
  INCOME: 8,
} as const;

export const PLANT_DATATYPE_colorS = {
  generationPower: ThemePalette.themeColor,
  usePower: '#FF483E',
  gridPower: '#25BF5A',
  buyPower: '#ED6826',
  chargePower: '#47A300',
  dischargePower: '#C7268F',
  wirePower: '#3629C4',
  batterySoc: '#255EBA',
  batteryPower: '#008AE0',
  generationRatio: '#5B4EF2',
} as const;

/** Field names of the totals for a period. */
export const TypeParam = {
  GENERATION: 'generationValue',
  USEAGE: 'useValue',
  GRID: 'gridValue',
  BUY: 'buyValue',
  CHARGE: 'chargeValue',
  DISCHARGE: 'dischargeValue',
  INCOME: 'incomeValue',
  SELF_RATE: 'generationRatio',
} as const;

/** Shares of the produced energy by use (`USE_TO_…`), and of the consumed energy by source (`FROM_…`). */
export const PlantDataComponent = {
  USE_TO_SELF: 0,
  USE_TO_GRID: 1,
  USE_TO_CHARGE: 2,
  FROM_GENERATION: 3,
  FROM_BUY: 4,
  FROM_BATTERY: 5,
} as const;

export const PLANT_DATA_COMPONENT_color = {
  [PlantDataComponent.USE_TO_SELF]: '#F5A200',
  [PlantDataComponent.USE_TO_GRID]: '#F7BB45',
  [PlantDataComponent.USE_TO_CHARGE]: '#FFD78A',
  [PlantDataComponent.FROM_GENERATION]: '#F05050',
  [PlantDataComponent.FROM_BUY]: '#FA7D7D',
  [PlantDataComponent.FROM_BATTERY]: '#FF9595',
} as const;

/** Values in the short summary of a plant. */
export const PlantBriefType = {
  PLANT_BRIEF_TYPE_POWER: 'plant_brief_type_power',
  PLANT_BRIEF_TYPE_E_TODAY: 'plant_brief_type_e_today',
  PLANT_BRIEF_TYPE_INCOME_TODAY: 'plant_brief_type_income_today',
  PLANT_BRIEF_TYPE_USE_TODAY: 'plant_brief_type_use_today',
  PLANT_BRIEF_TYPE_INCOME_MONTH: 'plant_brief_type_income_month',
  PLANT_BRIEF_TYPE_SOC: 'plant_brief_type_soc',
} as const;

export const PlantStatisticElement = {
  RUN_DAY: 'run_day',
  YEAR_ENERGY: 'year_energy',
  TOTAL_ENERGY: 'total_energy',
  SELF_RATIO: 'self_ratio',
  TOTAL_GRID_ENERGY: 'total_grid_energy',
  TOTAL_INCOME: 'total_income',
  TOTAL_REDUCE: 'total_reduce',
} as const;

/** The parts of the energy-flow diagram. */
export const FlowItem = {
  POWER: 'power',
  GRID: 'grid',
  BATTERY: 'battery',
  USAGE: 'usage',
  MICRO_INVERTOR: 'micro_invertor',
  GENERATOR: 'generator',
  UNKNOW: 'unknow',
} as const;

/** The direction of the energy flow between a part and the centre of the diagram. */
export const FlowStatus = {
  STATIC: 'static',
  TO_CENTER: 'to_center',
  TO_OUT: 'to_out',
  DISABLE: 'disable',
  ONLY_FLOW_DISABLE: 'only_flow_disable',
  UNKNOW: 'unknow',
} as const;
