/**
 * The series that the charts of a plant offer. They depend on how the plant is connected to the grid and on
 * the account: a business picks series from a list, an owner only hides and shows those of the legend.
 */
import type {MessageKey} from '@/catalogue';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {PlantGridType} from '@/foundation/enums/plant';
import {globalStoreRef} from '@/foundation/holders/globalStore';
import {i18nt} from '@/foundation/i18n/i18n';
import {VarType, type ValueKind} from '@/foundation/units/units';
import {ColorPalette} from '@/theme/palette';
import type {ChartParameter} from './chartData';

const {GEN_GRID, GEN_GRID_USE, GEN_GRID_USE_BTR} = PlantGridType;

type GridTypeKey = string | null | undefined;
type Item = {title: MessageKey; unit?: ValueKind; isHidden?: true; isExtra?: true};

const dayItems: Record<string, Item> = {
  generationPower: {title: 'l9', unit: VarType.POWER},
  weatherPicName: {title: 'l128'},
  usePower: {title: 'l52', unit: VarType.POWER, isHidden: true},
  wirePower: {title: 'l50', unit: VarType.POWER, isHidden: true},
  gridPower: {title: 'l122', unit: VarType.POWER},
  buyPower: {title: 'l123', unit: VarType.POWER},
  batteryPower: {title: 'l51', unit: VarType.POWER},
  chargePower: {title: 'l92', unit: VarType.POWER},
  dischargePower: {title: 'l93', unit: VarType.POWER},
  batterySoc: {title: 'l83', unit: VarType.PERCENT},
};

type PeriodItem = Omit<Item, 'title'> & {titles: Partial<Record<'month' | 'year' | 'total', MessageKey>>};

/** A period offers what has a title for it. */
const periodItems: Record<string, PeriodItem> = {
  generationValue: {titles: {month: 'all50', year: 'all51', total: 'all52'}, unit: VarType.ENERGY},
  weatherPicName: {titles: {month: 'm65'}},
  fullPowerHours: {titles: {month: 'l12', year: 'm48', total: 'm53'}, unit: VarType.HOUR},
  useValue: {titles: {month: 'l53', year: 'l54', total: 'l55'}, unit: VarType.ENERGY},
  gridValue: {titles: {month: 'l74', year: 'l76', total: 'l78'}, unit: VarType.ENERGY, isHidden: true},
  buyValue: {titles: {month: 'l75', year: 'l77', total: 'l79'}, unit: VarType.ENERGY, isHidden: true},
  chargeValue: {titles: {month: 'l84', year: 'l86', total: 'l88'}, unit: VarType.ENERGY, isHidden: true},
  dischargeValue: {titles: {month: 'l85', year: 'l87', total: 'l89'}, unit: VarType.ENERGY, isHidden: true},
  irradiate: {titles: {month: 'l64', year: 'l65', total: 'l66'}, unit: VarType.IRRADIATE, isExtra: true},
  pr: {titles: {month: 'l125', year: 'l129', total: 'l126'}, unit: VarType.PERCENT, isExtra: true},
  cpr: {titles: {month: 'l130'}, unit: VarType.PERCENT, isExtra: true},
  theoreticalGeneration: {
    titles: {month: 'l68', year: 'l69', total: 'l70'},
    unit: VarType.ENERGY,
    isExtra: true,
  },
};

/** Only in the list from which a business picks. */
const offered = {};
/** In the legend, drawn or hidden at first as the item says. */
const inLegend = {isSelected: true};
const drawn = {isSelected: true, enableInView: true};

/** Which items a list has, in this order. */
type Choice = Record<string, typeof offered | typeof inLegend | typeof drawn>;
type Choices = Record<'business' | 'personal', Partial<Record<string, Choice>>>;

const dayChoices: Choices = {
  business: {
    [GEN_GRID.key]: {generationPower: inLegend, weatherPicName: offered},
    [GEN_GRID_USE.key]: {
      generationPower: inLegend,
      weatherPicName: offered,
      usePower: drawn,
      wirePower: drawn,
      gridPower: offered,
      buyPower: offered,
    },
    [GEN_GRID_USE_BTR.key]: {
      generationPower: inLegend,
      weatherPicName: offered,
      usePower: drawn,
      wirePower: drawn,
      gridPower: offered,
      buyPower: offered,
      batteryPower: offered,
      chargePower: offered,
      dischargePower: offered,
      batterySoc: drawn,
    },
  },
  personal: {
    [GEN_GRID.key]: {generationPower: inLegend},
    [GEN_GRID_USE.key]: {generationPower: inLegend, wirePower: inLegend, usePower: inLegend},
    [GEN_GRID_USE_BTR.key]: {
      generationPower: inLegend,
      wirePower: inLegend,
      usePower: inLegend,
      batterySoc: offered,
    },
  },
};

const performance: Choice = {irradiate: offered, pr: offered, cpr: offered, theoreticalGeneration: offered};
const businessProduction: Choice = {
  generationValue: inLegend,
  weatherPicName: offered,
  fullPowerHours: offered,
};
const businessUse: Choice = {...businessProduction, useValue: drawn, gridValue: drawn, buyValue: drawn};
const personalUse: Choice = {
  generationValue: inLegend,
  useValue: inLegend,
  gridValue: inLegend,
  buyValue: inLegend,
};

const periodChoices: Choices = {
  business: {
    [GEN_GRID.key]: {...businessProduction, ...performance},
    [GEN_GRID_USE.key]: {...businessUse, ...performance},
    [GEN_GRID_USE_BTR.key]: {...businessUse, chargeValue: drawn, dischargeValue: drawn, ...performance},
  },
  personal: {
    [GEN_GRID.key]: {generationValue: inLegend},
    [GEN_GRID_USE.key]: personalUse,
    [GEN_GRID_USE_BTR.key]: {...personalUse, chargeValue: inLegend, dischargeValue: inLegend},
  },
};

function choose(choices: Choices, gridType: GridTypeKey): [string, Partial<ChartParameter>][] {
  const isBusiness = checkAccountIsBusiness(globalStoreRef.current?.getState().permissionInfo.accountType);
  return Object.entries(choices[isBusiness ? 'business' : 'personal'][gridType ?? ''] ?? {});
}

const parameterOf = (key: string, {title, unit, isHidden, isExtra}: Item): ChartParameter => ({
  title: i18nt(title),
  key,
  unit,
  isDefault: !isExtra,
  isSelected: false,
  isWeather: !unit,
  enableInView: !isHidden,
});

export const listPlantDayParameterType = (gridType: GridTypeKey, forShare = false): ChartParameter[] =>
  choose(dayChoices, gridType).map(([key, flags]) => ({
    ...parameterOf(key, dayItems[key]!),
    ...flags,
    isDefault: !forShare || key === 'generationPower',
  }));

const listPeriodParameters = (gridType: GridTypeKey, period: keyof PeriodItem['titles']): ChartParameter[] =>
  choose(periodChoices, gridType).flatMap(([key, flags]) => {
    const {titles, ...item} = periodItems[key]!;
    const title = titles[period];
    return title ? {...parameterOf(key, {...item, title}), ...flags} : [];
  });

export const listPlantMonthParameterType = (gridType: GridTypeKey) => listPeriodParameters(gridType, 'month');
export const listPlantYearParameterType = (gridType: GridTypeKey) => listPeriodParameters(gridType, 'year');
export const listPlantTotalParameterType = (gridType: GridTypeKey) => listPeriodParameters(gridType, 'total');

export function listPlantBatteryParameterType(gridType: GridTypeKey, period: Period): ChartParameter[] {
  if (gridType !== GEN_GRID_USE_BTR.key) return [];
  const charging = {isWeather: false, ...drawn, color: ColorPalette.OEMChartCharge};
  const discharging = {...charging, color: ColorPalette.OEMChartDischarge};
  if (period === PeriodType.Day) {
    const power = {unit: VarType.POWER};
    return [
      {title: i18nt('l92'), key: 'chargePower', ...power, ...charging},
      {title: i18nt('l93'), key: 'dischargePower', ...power, ...discharging},
      {
        title: i18nt('l83'),
        key: 'batterySoc',
        unit: VarType.PERCENT,
        ...charging,
        isSelected: false,
        enableInView: false,
      },
    ];
  }
  const energy = {unit: VarType.ENERGY, isLastDayShown: true};
  return [
    {title: i18nt('plant487'), key: 'chargeValue', ...energy, ...charging},
    {title: i18nt('plant488'), key: 'dischargeValue', ...energy, ...discharging},
  ];
}

/** Production alone, for the overview of all plants. */
const overviewProduction = (period: 'month' | 'year'): ChartParameter[] => {
  const {titles, unit} = periodItems.generationValue!;
  return [
    {
      ...parameterOf('generationValue', {title: titles[period]!, unit}),
      ...drawn,
      color: ColorPalette.chartColorList[0],
    },
  ];
};

export const overviewMonthHistoryParameterList = () => overviewProduction('month');
export const overviewYearHistoryParameterList = () => overviewProduction('year');
