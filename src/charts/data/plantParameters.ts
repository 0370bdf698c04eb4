/**
 * The parameters that the charts of a plant can show. They depend on how the plant is connected to the grid, and on the
 * account: members of an organisation select parameters from a list, while personal accounts can only hide and show
 * those in the legend.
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

/**
 * The `key` of each grid type is the property name in the selection tables below.
 */
const {GEN_GRID, GEN_GRID_USE, GEN_GRID_USE_BTR} = PlantGridType;

/**
 * Null and undefined are accepted, so callers can pass the grid type of a plant before it is
 * known.
 */
type GridTypeKey = string | null | undefined;
/** `isHidden` parameters are not drawn at first, and `isExtra` ones do not belong to the default parameters. */
type ParameterOptions = {title: MessageKey; unit?: ValueKind; isHidden?: true; isExtra?: true};

/**
 * Each key in `daySelections` needs an entry here, because `listPlantDayParameterType` looks it up
 * without a check and would throw otherwise. The order of the entries has no effect; the
 * selections determine it. An entry without a unit is treated as weather.
 */
const dayParameters: Record<string, ParameterOptions> = {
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

/**
 * The unit and the flags hold for month, year and total alike. Only the title can differ between
 * them.
 */
type PeriodParameterOptions = Omit<ParameterOptions, 'title'> & {
  titles: Partial<Record<'month' | 'year' | 'total', MessageKey>>;
};

/** A parameter is only available in the periods for which it has a title. */
const periodParameters: Record<string, PeriodParameterOptions> = {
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

/** Not in the legend at first. Only members of an organisation can add the parameter. */
const unselected = {};
/** In the legend. The `isHidden` option determines whether the parameter is drawn at first. */
const selected = {isSelected: true};
/**
 * Overrides `isHidden`, since these flags are spread after the defaults. `usePower` is hidden at
 * first with `selected`, but drawn with this constant.
 */
const selectedAndVisible = {isSelected: true, enableInView: true};

/** Parameters by their keys, in the order in which `ChartParameterPicker` lists them. */
type ParameterSelection = Record<string, typeof unselected | typeof selected | typeof selectedAndVisible>;
/**
 * The inner record is partial because not every grid type has a selection. `getSelection` supplies
 * an empty one in that case.
 */
type SelectionsByAccount = Record<'business' | 'personal', Partial<Record<string, ParameterSelection>>>;

/**
 * The order of the keys matters beyond the picker: the chart colours are handed out in turn to the
 * selected parameters, so moving a key can also change colours. Business lists have `usePower`
 * before `wirePower`, personal ones the reverse.
 */
const daySelections: SelectionsByAccount = {
  business: {
    [GEN_GRID.key]: {generationPower: selected, weatherPicName: unselected},
    [GEN_GRID_USE.key]: {
      generationPower: selected,
      weatherPicName: unselected,
      usePower: selectedAndVisible,
      wirePower: selectedAndVisible,
      gridPower: unselected,
      buyPower: unselected,
    },
    [GEN_GRID_USE_BTR.key]: {
      generationPower: selected,
      weatherPicName: unselected,
      usePower: selectedAndVisible,
      wirePower: selectedAndVisible,
      gridPower: unselected,
      buyPower: unselected,
      batteryPower: unselected,
      chargePower: unselected,
      dischargePower: unselected,
      batterySoc: selectedAndVisible,
    },
  },
  personal: {
    [GEN_GRID.key]: {generationPower: selected},
    [GEN_GRID_USE.key]: {generationPower: selected, wirePower: selected, usePower: selected},
    [GEN_GRID_USE_BTR.key]: {
      generationPower: selected,
      wirePower: selected,
      usePower: selected,
      batterySoc: unselected,
    },
  },
};

/**
 * Spread last into each business selection, so that these parameters end the list. `cpr` has a
 * title for the month only and drops out for longer periods.
 */
const performance: ParameterSelection = {
  irradiate: unselected,
  pr: unselected,
  cpr: unselected,
  theoreticalGeneration: unselected,
};
/**
 * `weatherPicName` remains in month lists only, as it has no title for a year or the total.
 */
const businessProduction: ParameterSelection = {
  generationValue: selected,
  weatherPicName: unselected,
  fullPowerHours: unselected,
};
/**
 * The spread comes first to keep the production at the head of the list.
 */
const businessConsumption: ParameterSelection = {
  ...businessProduction,
  useValue: selectedAndVisible,
  gridValue: selectedAndVisible,
  buyValue: selectedAndVisible,
};
/**
 * With plain `selected`, the `isHidden` option decides: `generationValue` and `useValue` are drawn
 * at first, while `gridValue` and `buyValue` wait for a tap on the legend.
 */
const personalConsumption: ParameterSelection = {
  generationValue: selected,
  useValue: selected,
  gridValue: selected,
  buyValue: selected,
};

/**
 * One table serves month, year and total. `listPeriodParameters` later drops what has no title for
 * the requested period.
 */
const periodSelections: SelectionsByAccount = {
  business: {
    [GEN_GRID.key]: {...businessProduction, ...performance},
    [GEN_GRID_USE.key]: {...businessConsumption, ...performance},
    [GEN_GRID_USE_BTR.key]: {
      ...businessConsumption,
      chargeValue: selectedAndVisible,
      dischargeValue: selectedAndVisible,
      ...performance,
    },
  },
  personal: {
    [GEN_GRID.key]: {generationValue: selected},
    [GEN_GRID_USE.key]: personalConsumption,
    [GEN_GRID_USE_BTR.key]: {...personalConsumption, chargeValue: selected, dischargeValue: selected},
  },
};

/**
 * Returns pairs of key and flags in the order of the table. The account is read at each call, so a
 * list that was created earlier does not follow a change of account and has to be created again.
 */
function getSelection(
  selections: SelectionsByAccount,
  gridType: GridTypeKey,
): [string, Partial<ChartParameter>][] {
  // Only a store that is not yet published is tolerated here. Once there is one, its state must
  // contain `permissionInfo`, or this line throws.
  const isBusiness = checkAccountIsBusiness(globalStoreRef.current?.getState().permissionInfo.accountType);
  return Object.entries(selections[isBusiness ? 'business' : 'personal'][gridType ?? ''] ?? {});
}

/**
 * Supplies the defaults, over which the callers spread the flags of the selection. An unselected
 * parameter such as `gridPower` still gets `enableInView: true`, so setting `isSelected` is enough
 * to have it drawn.
 */
const createParameter = (
  key: string,
  {title, unit, isHidden, isExtra}: ParameterOptions,
): ChartParameter => ({
  title: i18nt(title),
  key,
  unit,
  isDefault: !isExtra,
  isSelected: false,
  isWeather: !unit,
  enableInView: !isHidden,
});

/**
 * `forShare` does not shorten the list. It only clears `isDefault` for everything but
 * `generationPower`, which is why `isDefault` comes after both spreads.
 */
export const listPlantDayParameterType = (gridType: GridTypeKey, forShare = false): ChartParameter[] =>
  getSelection(daySelections, gridType).map(([key, flags]) => ({
    ...createParameter(key, dayParameters[key]!),
    ...flags,
    isDefault: !forShare || key === 'generationPower',
  }));

/**
 * Returning an empty array from `flatMap` removes a parameter. For example, `cpr` has the title
 * `l130` for `month` but none for `year`, so it is left out of the year list.
 */
const listPeriodParameters = (
  gridType: GridTypeKey,
  period: keyof PeriodParameterOptions['titles'],
): ChartParameter[] =>
  getSelection(periodSelections, gridType).flatMap(([key, flags]) => {
    // Separates the titles from the other options, because `createParameter` expects the single
    // title of one period.
    const {titles, ...item} = periodParameters[key]!;
    const title = titles[period];
    return title ? {...createParameter(key, {...item, title}), ...flags} : [];
  });

/**
 * These three lists have no variant for sharing. Their `isDefault` depends on `isExtra` alone.
 */
export const listPlantMonthParameterType = (gridType: GridTypeKey) => listPeriodParameters(gridType, 'month');
export const listPlantYearParameterType = (gridType: GridTypeKey) => listPeriodParameters(gridType, 'year');
export const listPlantTotalParameterType = (gridType: GridTypeKey) => listPeriodParameters(gridType, 'total');

/**
 * Unlike the lists above, this one ignores the account: personal and business accounts get the
 * same parameters. For any grid type without a battery selection it is empty.
 */
export function listPlantBatteryParameterType(gridType: GridTypeKey, period: Period): ChartParameter[] {
  if (gridType !== GEN_GRID_USE_BTR.key) return [];
  const chargingDefaults = {isWeather: false, ...selectedAndVisible, color: ColorPalette.OEMChartCharge};
  // The colour must follow the spread, or the charging colour would replace it.
  const dischargingDefaults = {...chargingDefaults, color: ColorPalette.OEMChartDischarge};
  // `batterySoc` also spreads `chargingDefaults`, so its two false flags have to come afterwards;
  // in the reverse order it would be selected and drawn at first.
  if (period === PeriodType.Day) {
    const power = {unit: VarType.POWER};
    return [
      {title: i18nt('l92'), key: 'chargePower', ...power, ...chargingDefaults},
      {title: i18nt('l93'), key: 'dischargePower', ...power, ...dischargingDefaults},
      {
        title: i18nt('l83'),
        key: 'batterySoc',
        unit: VarType.PERCENT,
        ...chargingDefaults,
        isSelected: false,
        enableInView: false,
      },
    ];
  }
  // All periods other than the day share these values and titles, whereas `periodParameters` has
  // separate titles for month, year and total.
  const energy = {unit: VarType.ENERGY, isLastDayShown: true};
  return [
    {title: i18nt('plant487'), key: 'chargeValue', ...energy, ...chargingDefaults},
    {title: i18nt('plant488'), key: 'dischargeValue', ...energy, ...dischargingDefaults},
  ];
}

/** Returns only the production, for the chart of all plants on the home screen. */
const createOverviewParameters = (period: 'month' | 'year'): ChartParameter[] => {
  // Takes the title and unit from the shared table but bypasses `getSelection`, so neither account
  // nor grid type matters. The assertions rely on `generationValue` keeping its titles for month
  // and year.
  const {titles, unit} = periodParameters.generationValue!;
  return [
    {
      ...createParameter('generationValue', {title: titles[period]!, unit}),
      ...selectedAndVisible,
      color: ColorPalette.chartColorList[0],
    },
  ];
};

/**
 * A function instead of a constant, so that each call translates the title anew and returns its
 * own object, which `getParameterList` can change without affecting other charts.
 */
export const overviewMonthHistoryParameterList = () => createOverviewParameters('month');
export const overviewYearHistoryParameterList = () => createOverviewParameters('year');
