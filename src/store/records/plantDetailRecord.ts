/** The state of the `plantDetail` slice, which contains the data of the open plant. */
import type {ChartData, ChartParameter, OriginChartData} from '@/charts/data/chartData';
import type {ChartStatisticsRow} from '@/charts/data/plantStatistics';
import {type Period, PeriodType} from '@/foundation/enums/periodType';
import type {PlantCardConfig, PlantSection} from '@/foundation/enums/plant';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {PlantDeviceRecord} from './deviceRecord';
import type {PlantId, PlantTag} from './plantListRecord';
import type {
  EnergyFlow,
  PlantEnergySavedInfo,
  PlantRealTimeInfo,
  PlantValue,
  PowerAnalysisCards,
  RealTimeValueItem,
  TotalsFromDevices,
} from './plantEnergy';
import {createInitialHeaderChart, type PlantHeaderChart} from './plantHeaderChart';
import {createInitialPowerValues, type PowerValues} from './plantPowerValues';
import type {PlantBasicInfo, PlantDetailInfo} from './plantRecord';
import type {ForecastDay, WeatherDetailInfo} from './weatherRecord';

/** Creates a record with these fields. They are null until the plant is loaded. */
const createNullFields =
  <Value>() =>
  <Name extends string>(...names: Name[]) =>
    Object.fromEntries(names.map(name => [name, null])) as Record<Name, Value | null>;
const createTextFields = createNullFields<string>();
const createValueFields = createNullFields<string | number>();

/** Creates a field for each flow of energy and period, such as `generationValueDay`. */
const createEnergyTotals = () =>
  createValueFields(
    ...(['generation', 'buy', 'grid', 'use', 'charge', 'discharge'] as const).flatMap(flow =>
      (['Day', 'Month', 'Year', 'Total'] as const).map(period => `${flow}Value${period}` as const),
    ),
  );

const createPlainValues = () => ({
  plantId: null as PlantId | null,
  ...createTextFields(
    'name',
    'timezone',
    'geographyType',
    'powerType',
    'powerSystemType',
    'networkStatus',
    'warningStatus',
    /** The time of the latest data in the time zone of the plant, with the offset from UTC. */
    'lastUpdateTime',
    'wireStatus',
    'batteryStatus',
  ),
  ...createValueFields(
    'creatorOrganizationId',
    'creatorUserId',
    'regionLevel1',
    'regionLevel2',
    'regionLevel3',
    'regionLevel4',
    'regionLevel5',
    'regionNationId',
    'installedCapacity',
    // Savings and income
    'co2',
    'coal',
    'tree',
    'incomeing',
    // Current power
    'generationPower',
    'usePower',
    'wirePower',
    'batteryPower',
    'batterySoc',
    // The analysis of a period: where the produced energy went, and where the used energy came from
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
  ...createEnergyTotals(),
});

/** These fields are missing until the plant is loaded. */
type LoadedValues = Pick<
  PlantRealTimeInfo,
  `${EnergyFlow}UploadTotal` | 'generationUploadTotalOffset' | 'incomeValue' | 'currency'
> & {
  locationAddress?: string;
  latitude?: number | string;
  longitude?: number | string;
  /** The day in the time zone of the plant, such as "2024/05/01". */
  createDate?: string | null;
  contactPhone?: string;
  ownerName?: string;
  ownerCompany?: string;
  stationImage?: string;
  weatherRegionName?: string;
  /** The areas in which the plant is located, the country first. */
  regionDetail?: AreaInfo[];
  /** True if meters of the plant have to be configured. */
  plantNeedConfigMeter?: boolean;
  genDataList?: RealTimeValueItem[];
  useDataList?: RealTimeValueItem[];
  gridDataList?: RealTimeValueItem[];
  buyDataList?: RealTimeValueItem[];
  chargeDataList?: RealTimeValueItem[];
  dischargeDataList?: RealTimeValueItem[];
};

/** The plant as the service returns it, with copies of its nested fields at the top level. */
export type FlatPlantInfo = PlantBasicInfo & {
  powerSystemType?: string;
  geographyType?: string;
  regionNationId?: PlantValue;
  regionLevel1?: PlantValue;
  regionLevel2?: PlantValue;
  regionLevel3?: PlantValue;
  regionLevel4?: PlantValue;
  regionLevel5?: PlantValue;
  regionTimezone?: string;
  latitude?: number | string;
  longitude?: number | string;
  locationAddress?: string;
  creatorUserId?: PlantValue;
};

type EmptyRecord = Record<string, never>;

export type PlantDetailState = ReturnType<typeof createPlainValues> &
  PowerValues &
  LoadedValues & {
    /** True if the plant could not be reloaded the last time, so that the data may be outdated. */
    hasRecordFailed: boolean;
    realTimePowerView: Partial<TotalsFromDevices>;
    lastUpdateTimestamp: Date | null;
    weatherList: ForecastDay[];
    tagList: PlantTag[];

    /** The time of the latest data, which is also the latest date of the charts. Null until it is loaded. */
    maxDate: Date | null;
    /**
     * The selected period of the chart. The next four fields contain the selected date for each period. The chart for
     * it may still be loading.
     */
    chartPeriodType: Period;
    chartDayDate: Date | null;
    chartMonthDate: Date | null;
    chartYearDate: Date | null;
    /** The first and the last year, such as "2020 - 2025". */
    chartTotalDate: string | null;
    originChartData: OriginChartData | null;
    chartDayParameterList: ChartParameter[] | null;
    chartMonthParameterList: ChartParameter[] | null;
    chartYearParameterList: ChartParameter[] | null;
    chartTotalParameterList: ChartParameter[] | null;
    chartDataList: unknown[];
    chartStatisticsDataList: ChartStatisticsRow[];
    chartData: Partial<ChartData>;
    /**
     * The parameters of the latest chart request as text, and its state: "awaited" while it is loading, "incomplete" if
     * only the weather data is missing.
     */
    chartSource: {question: string; state: 'awaited' | 'whole' | 'incomplete' | 'failed'} | null;
    chartShareData: Partial<ChartData>;

    batteryOriginChartData: OriginChartData | null;
    batteryChartData: Partial<ChartData> | null;
    batterySOCChartData: Partial<ChartData> | null;
    batteryChartDayParameterList: ChartParameter[];
    batteryChartMonthParameterList: ChartParameter[];
    batteryChartYearParameterList: ChartParameter[];
    batteryChartTotalParameterList: ChartParameter[];

    analysisPeriodType: Period;
    analysisDayDate: Date | null;
    analysisMonthDate: Date | null;
    analysisYearDate: Date | null;
    /** The period type and the date to which the values of the analysis belong, such as "0 2024-5-1". */
    analysisOf: string | null;
    /** 1 if all values of the analysis are known. */
    analysisResult: number;
    analysisNoResultValueList: string[];
    powerAnalysisDataList: PowerAnalysisCards | never[];

    weatherInfo: WeatherDetailInfo & {regionName?: string; timeZoneId?: string};

    gridInterconnectionType?: string;
    content: readonly PlantSection[] | EmptyRecord;
    isHome: boolean;
    carousel?: PlantCardConfig[];

    plantPhotoList: {total?: number; page?: number; data?: object[]};
    plantDeviceList: {list?: PlantDeviceRecord[]; total?: number; page?: number};
    plantDeviceSummary: string[] | EmptyRecord;
    plantDeviceList4Search?: unknown[];
    plantSubSystemList: unknown;
    originalRealTimeData: PlantRealTimeInfo;
    storagePlantFlowInfo: unknown;
    plantInfo: FlatPlantInfo;
    plantEnergySavedInfo: PlantEnergySavedInfo;
    selectedDeviceType: string | number | null;
    plantDetailInfo: PlantDetailInfo | null;
    follow: boolean;

    chart: PlantHeaderChart;
  };

/** An update of the data of the open plant. */
export type PlantDetailUpdate = Partial<Omit<PlantDetailState, 'plantId'>>;

export function createInitialPlantDetail(): PlantDetailState {
  return {
    ...createPlainValues(),
    ...createInitialPowerValues(),
    weatherList: [],
    tagList: [],

    hasRecordFailed: false,
    lastUpdateTimestamp: null,
    maxDate: null,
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
    chartSource: null,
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
    analysisOf: null,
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
    originalRealTimeData: {},
    storagePlantFlowInfo: {},
    plantInfo: {},
    plantEnergySavedInfo: {},
    selectedDeviceType: null,
    plantDetailInfo: null,
    follow: false,

    chart: createInitialHeaderChart(new Date()),
  };
}
