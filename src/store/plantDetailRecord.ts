/** What is known of the open plant, and the record that a plant page starts from. */
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {initialPowerViews, type PowerViews} from './plantPowerViews';

/** A value as the service sends it; null until it has. */
export type PlantValue = string | number | null;
/** Records that only the handlers of the plant pages put together and take apart. */
export type PlantRecord = Record<string, unknown>;
/**
 * The elements are `unknown`, so code that reads them has to narrow or cast them first.
 */
export type PlantChartParameters = unknown[];

/**
 * `Object.fromEntries` forgets which keys it was given, so the cast restores them:
 * `noValues('co2', 'coal')` returns two nulls under exactly these names, and a misspelt field is a
 * compile error wherever the record is read.
 */
const noValues = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map(name => [name, null])) as Record<Name, PlantValue>;

/** One total for every flow of energy and period, such as `generationValueDay`. */
const energyTotals = () =>
  noValues(
    ...(['generation', 'buy', 'grid', 'use', 'charge', 'discharge'] as const).flatMap(flow =>
      (['Day', 'Month', 'Year', 'Total'] as const).map(period => `${flow}Value${period}` as const),
    ),
  );

/**
 * The source of both the initial nulls and the field names in `PlantDetailState`, which takes its
 * type from this function. A name added or removed here changes the state type as well.
 * `energyTotals` contributes 6 flows times 4 periods, so 24 fields, for example `buyValueMonth`.
 */
const plainValues = () => ({
  ...noValues(
    // Identity and place
    'plantId',
    'name',
    'timezone',
    'creatorOrganizationId',
    'creatorUserId',
    'geographyType',
    'powerType',
    'powerSystemType',
    'regionLevel1',
    'regionLevel2',
    'regionLevel3',
    'regionLevel4',
    'regionLevel5',
    'regionNationId',
    'installedCapacity',
    'lastUpdateTime',
    'lastUpdateTimestamp',
    'networkStatus',
    'warningStatus',
    // Benefits
    'co2',
    'coal',
    'tree',
    'incomeing',
    // Real-time power
    'generationPower',
    'usePower',
    'wirePower',
    'batteryPower',
    'wireStatus',
    'batterySoc',
    'batteryStatus',
    // Where the energy of a period went, and where the energy used came from
    'analysisGenValue',
    'analysisUseValue',
    'analysisGenForGrid',
    'analysisGenForUse',
    'analysisGenForCharge',
    'analysisGenForGridRatio',
    'analysisGenForUseRatio',
    'analysisGenForChargeRatio',
    'analysisUseFromBuy',
    'analysisUseFromGen',
    'analysisUseFromDischarge',
    'analysisUseFromBuyRatio',
    'analysisUseFromGenRatio',
    'analysisUseFromDischargeRatio',
  ),
  ...energyTotals(),
});

/**
 * `month` counts from 1, unlike the month of a `Date`: March is 3 here. Subtract 1 before passing
 * it to the `Date` constructor.
 */
type ChartPeriod = {month: number; year: number; day: number; today: Date};

/**
 * Holds a separate period for each chart type, so one can change without moving the others. `type`
 * is a plain string and not a `Period`, so the compiler does not check its values.
 */
export type PlantHeaderChart = {
  type: string;
  periodDay: ChartPeriod;
  periodMonth: ChartPeriod;
  periodYear: ChartPeriod;
  periodTotal: ChartPeriod;
  data: unknown;
  originData: unknown;
  chartHeaderList: unknown[];
};

export type PlantAuthInfo = {memberList: unknown[]; businessList: unknown[]; userList: unknown[]};

/**
 * The fields are optional because the record starts as `{}`. A value that has not arrived is
 * therefore `undefined` here, and not null as in the plain values.
 */
export type PlantEnergySavedInfo = {
  systemId?: string | number;
  generationValueTotal?: number;
  standardCoalSaved?: number;
  emissionReductionCO2?: number;
  treesPlanted?: number;
  incomeTotal?: number;
};

export type PlantDetailState = ReturnType<typeof plainValues> &
  PowerViews & {
    weatherList: unknown[];
    tagList: unknown[];

    /** The latest date that the statistics chart may show. */
    maxDate: Date;
    chartPeriodType: Period;
    /**
     * Null in the initial record, not today's date, so a reader has to handle a period for which
     * no date is set.
     */
    chartDayDate: Date | null;
    chartMonthDate: Date | null;
    chartYearDate: Date | null;
    chartTotalDate: Date | null;
    originChartData: PlantRecord | null;
    chartDayParameterList: PlantChartParameters | null;
    chartMonthParameterList: PlantChartParameters | null;
    chartYearParameterList: PlantChartParameters | null;
    chartTotalParameterList: PlantChartParameters | null;
    chartDataList: unknown[];
    chartStatisticsDataList: unknown[];
    chartData: PlantRecord;
    chartShareData: PlantRecord;

    batteryOriginChartData: PlantRecord | null;
    batteryChartData: PlantRecord | null;
    batterySOCChartData: PlantRecord | null;
    /**
     * The battery lists start as empty arrays, while the lists of the main chart start as null. A
     * null check that detects missing parameters there does not work here; test the length
     * instead.
     */
    batteryChartDayParameterList: PlantChartParameters;
    batteryChartMonthParameterList: PlantChartParameters;
    batteryChartYearParameterList: PlantChartParameters;
    batteryChartTotalParameterList: PlantChartParameters;

    analysisPeriodType: Period;
    analysisDayDate: Date | null;
    analysisMonthDate: Date | null;
    analysisYearDate: Date | null;
    analysisResult: number;
    analysisNoResultValueList: unknown[];
    powerAnalysisDataList: unknown[];

    weatherInfo: {regionName: string; timeZoneId: string; weatherList: unknown[]};

    gridInterconnectionType?: string;
    content: PlantRecord;
    isHome: boolean;
    /**
     * Left out of the initial record, as is `plantDeviceList4Search`, so both are `undefined`
     * until something sets them.
     */
    carousel?: unknown;

    plantPhotoList: {total?: number; page?: number; data?: unknown[]};
    plantDeviceList: PlantRecord;
    plantDeviceSummary: PlantRecord;
    plantDeviceList4Search?: unknown[];
    plantSubSystemList: PlantRecord;
    plantOwner: PlantRecord;
    originalRealTimeData: PlantRecord;
    storagePlantFlowInfo: PlantRecord;
    plantInfo: PlantRecord;
    plantAuthInfo: PlantAuthInfo;
    plantEnergySavedInfo: PlantEnergySavedInfo;
    selectedDeviceType: string | number | null;
    /**
     * Starts as null, unlike `plantInfo` and the other records that start as `{}`, so its fields
     * cannot be read without a check.
     */
    plantDetailInfo: PlantRecord | null;
    follow: boolean;

    chart: PlantHeaderChart;
  };

/**
 * A function and not a constant, so that each call gives new arrays and objects and reads the
 * clock again. The dates are not updated later: a record created before midnight keeps the earlier
 * day until it is replaced.
 */
export function initialPlantDetail(): PlantDetailState {
  // One `Date` object is shared by `maxDate` and the four chart periods. Changing it in place, for
  // instance with `setDate`, would move all five, so copy it first.
  const today = new Date();
  // Called once for each chart period, so that the four are separate objects. On 5 March 2024 each
  // gets month 3, year 2024 and day 5.
  const period = (): ChartPeriod => ({
    month: today.getMonth() + 1,
    year: today.getFullYear(),
    day: today.getDate(),
    today,
  });

  // The spreads come first, so a field written out below would win over one of the same name from
  // them. The declared return type makes the compiler report a required field that is missing
  // here.
  return {
    ...plainValues(),
    ...initialPowerViews(),
    weatherList: [],
    tagList: [],

    maxDate: today,
    chartPeriodType: PeriodType.Day,
    chartDayDate: null,
    chartMonthDate: null,
    chartYearDate: null,
    chartTotalDate: null,
    originChartData: null,
    chartDayParameterList: null,
    chartMonthParameterList: null,
    chartYearParameterList: null,
    chartTotalParameterList: null,
    chartDataList: [],
    chartStatisticsDataList: [],
    chartData: {},
    chartShareData: {},

    batteryOriginChartData: null,
    batteryChartData: null,
    batterySOCChartData: null,
    batteryChartDayParameterList: [],
    batteryChartMonthParameterList: [],
    batteryChartYearParameterList: [],
    batteryChartTotalParameterList: [],

    analysisPeriodType: PeriodType.Day,
    analysisDayDate: null,
    analysisMonthDate: null,
    analysisYearDate: null,
    analysisResult: 0,
    analysisNoResultValueList: [],
    powerAnalysisDataList: [],

    weatherInfo: {regionName: '', timeZoneId: '', weatherList: []},

    gridInterconnectionType: '',
    content: {},
    isHome: true,

    plantPhotoList: {},
    plantDeviceList: {},
    plantDeviceSummary: {},
    plantSubSystemList: {},
    plantOwner: {},
    originalRealTimeData: {},
    storagePlantFlowInfo: {},
    plantInfo: {},
    plantAuthInfo: {memberList: [], businessList: [], userList: []},
    plantEnergySavedInfo: {},
    selectedDeviceType: null,
    plantDetailInfo: null,
    follow: false,

    chart: {
      type: 'day',
      periodDay: period(),
      periodMonth: period(),
      periodYear: period(),
      periodTotal: period(),
      data: [],
      originData: [],
      chartHeaderList: [],
    },
  };
}
