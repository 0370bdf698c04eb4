/** What is known of the open plant, and the record that a plant page starts from. */
import type {ChartData, ChartParameter, OriginChartData} from '@/charts/data/chartData';
import type {ChartStatisticsRow} from '@/charts/data/plantStatistics';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import type {PlantCard, PlantContent} from '@/foundation/enums/plant';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {PlantDeviceRecord} from './deviceRecord';
import type {PlantId, PlantTag} from './plantListRecord';
import type {
  DataSource,
  Flow,
  PlantEnergySavedInfo,
  PlantRealTimeInfo,
  PlantValue,
  PowerAnalysisCards,
  RealTimeValueItem,
} from './plantEnergy';
import {initialHeaderChart, type PlantHeaderChart} from './plantHeaderChart';
import {initialPowerViews, type PowerViews} from './plantPowerViews';
import type {PlantBasicInfo, PlantDetailInfo} from './plantRecord';
import type {ForecastDay, WeatherDetailInfo} from './weatherRecord';

const absent =
  <Value>() =>
  <Name extends string>(...names: Name[]) =>
    Object.fromEntries(names.map(name => [name, null])) as Record<Name, Value | null>;
const noTexts = absent<string>();
const noValues = absent<string | number>();

/** One total for every flow of energy and period, such as `generationValueDay`. */
const energyTotals = () =>
  noValues(
    ...(['generation', 'buy', 'grid', 'use', 'charge', 'discharge'] as const).flatMap(flow =>
      (['Day', 'Month', 'Year', 'Total'] as const).map(period => `${flow}Value${period}` as const),
    ),
  );

const plainValues = () => ({
  plantId: null as PlantId | null,
  ...noTexts(
    'name',
    'timezone',
    'geographyType',
    'powerType',
    'powerSystemType',
    'networkStatus',
    'warningStatus',
    /** The time on the plant's clocks, with their distance from universal time. */
    'lastUpdateTime',
    'wireStatus',
    'batteryStatus',
  ),
  ...noValues(
    'creatorOrganizationId',
    'creatorUserId',
    'regionLevel1',
    'regionLevel2',
    'regionLevel3',
    'regionLevel4',
    'regionLevel5',
    'regionNationId',
    'installedCapacity',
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
    'batterySoc',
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

/** Written by the refresh of a plant, and missing until then. */
type LoadedValues = Pick<
  PlantRealTimeInfo,
  `${Flow}UploadTotal` | 'generationUploadTotalOffset' | 'incomeValue' | 'currency'
> & {
  locationAddress?: string;
  latitude?: number | string;
  longitude?: number | string;
  /** The day in the plant's zone, like 2024/05/01. */
  createDate?: string | null;
  contactPhone?: string;
  ownerName?: string;
  ownerCompany?: string;
  stationImage?: string;
  weatherRegionName?: string;
  /** The areas around the plant, the country first. */
  regionDetail?: AreaInfo[];
  /** Whether meters of the plant wait to be set up. */
  plantNeedConfigMeter?: boolean;
  genDataList?: RealTimeValueItem[];
  useDataList?: RealTimeValueItem[];
  gridDataList?: RealTimeValueItem[];
  buyDataList?: RealTimeValueItem[];
  chargeDataList?: RealTimeValueItem[];
  dischargeDataList?: RealTimeValueItem[];
};

/** The record of the service, with its nested fields also on top. */
export type PlantInfo = PlantBasicInfo & {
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

type Nothing = Record<string, never>;

export type PlantDetailState = ReturnType<typeof plainValues> &
  PowerViews &
  LoadedValues & {
    /** The record of the plant could not be had the last time, so nothing that depends on it is new. */
    hasRecordFailed: boolean;
    realTimePowerView: Partial<DataSource>;
    lastUpdateTimestamp: Date | null;
    weatherList: ForecastDay[];
    tagList: PlantTag[];

    /** The time of the latest data, up to which there are charts. Nobody knows it until the plant has answered. */
    maxDate: Date | null;
    /** The chosen period, as the dates that follow. Its chart may still be on its way. */
    chartPeriodType: Period;
    chartDayDate: Date | null;
    chartMonthDate: Date | null;
    chartYearDate: Date | null;
    /** Like "2020 - 2025". */
    chartTotalDate: string | null;
    originChartData: OriginChartData | null;
    chartDayParameterList: ChartParameter[] | null;
    chartMonthParameterList: ChartParameter[] | null;
    chartYearParameterList: ChartParameter[] | null;
    chartTotalParameterList: ChartParameter[] | null;
    chartDataList: unknown[];
    chartStatisticsDataList: ChartStatisticsRow[];
    chartData: Partial<ChartData>;
    /** What the chart is made of, or will be when it has come. One without its weather is incomplete. */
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
    /** The period that the values of the analysis belong to, like "0 2024-5-1". */
    analysisOf: string | null;
    /** 1 once every value of the analysis is there. */
    analysisResult: number;
    analysisNoResultValueList: string[];
    powerAnalysisDataList: PowerAnalysisCards | never[];

    weatherInfo: WeatherDetailInfo & {regionName?: string; timeZoneId?: string};

    gridInterconnectionType?: string;
    content: readonly PlantContent[] | Nothing;
    isHome: boolean;
    carousel?: PlantCard[];

    plantPhotoList: {total?: number; page?: number; data?: object[]};
    plantDeviceList: {list?: PlantDeviceRecord[]; total?: number; page?: number};
    plantDeviceSummary: string[] | Nothing;
    plantDeviceList4Search?: unknown[];
    plantSubSystemList: unknown;
    originalRealTimeData: PlantRealTimeInfo;
    storagePlantFlowInfo: unknown;
    plantInfo: PlantInfo;
    plantEnergySavedInfo: PlantEnergySavedInfo;
    selectedDeviceType: string | number | null;
    plantDetailInfo: PlantDetailInfo | null;
    follow: boolean;

    chart: PlantHeaderChart;
  };

/** What may be written of the plant that is open. */
export type PlantValues = Partial<Omit<PlantDetailState, 'plantId'>>;

export function initialPlantDetail(): PlantDetailState {
  return {
    ...plainValues(),
    ...initialPowerViews(),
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

    chart: initialHeaderChart(new Date()),
  };
}
