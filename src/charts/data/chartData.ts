/** The record that every chart draws, and the parameters that people choose for it. */
import type {Period} from '@/foundation/enums/periodType';
import type {ValueKind} from '@/foundation/units/units';

/** One series that a chart offers. */
export type ChartParameter = {
  title: string;
  /** Names the series in records of the service, in the chart and in what a touch reports. */
  key: string;
  /** Series of one unit share an axis. The weather has none. */
  unit?: ValueKind;
  isDefault?: boolean;
  /** Offered in the legend. */
  isSelected: boolean;
  /** Drawn now, unless a tap on the legend has hidden it. */
  enableInView?: boolean;
  /** Its series are pictures from the weather records. */
  isWeather?: boolean;
  isLastDayShown?: boolean;
  color?: string;
};

/** Epoch seconds on a day, "YYYY-MM-DD" in a month, "YYYY-MM" in a year, else the year. */
export type ChartTimeStamp = number | string;

export type ChartPoint = {
  /** Seconds since the day began, or the day, month or year. */
  x: number;
  /** What is drawn: a number on the scale of its axis, or the name of a weather picture. */
  y: number | string;
  /** What was measured, as a touch reports it; null where nothing was. */
  value: number | string | null | undefined;
  timeStamp: ChartTimeStamp;
  /** The weather in words. */
  name?: string;
};

/** The points of one parameter before any axis scales them. The range always has 0 in it. */
export type ChartSourceSeries = {datas: ChartPoint[]; max: number; min: number};

export type OriginChartSeries =
  | (ChartSourceSeries & {isUnitNormalizationEnable: true})
  | {datas: ChartPoint[]; isUnitNormalizationEnable: false};

/** By the key of the parameter. */
export type OriginChartData = Record<string, OriginChartSeries>;

export type ChartSeries = {
  /** The key of the parameter. */
  name: string;
  title: string;
  datas: ChartPoint[];
  color: string;
  axisDependency: 'left' | 'right';
  /** Of the values as they were measured. */
  unit?: ValueKind;
};

export type ChartAxisConfig = {
  enable: boolean;
  unit: string;
  textColor: string;
  fontSize: number;
  /** The values of the grid lines from top to bottom. */
  intervalList: number[];
  max: number;
  min: number;
  labelCount: number;
  drawLabels: boolean;
  /** Decimal places of the labels. */
  digits: number;
};

export type ChartXAxisConfig = {
  textColor: string;
  fontSize: number;
  /** Labels stand below the middle of their bars. */
  centerLabelEnabled: boolean;
  labelCount?: number;
  /** A row of weather pictures. */
  datas?: ChartPoint[];
  iconSize?: number;
  iconMarginTop?: number;
  /** Texts in place of the points' own. */
  intervalList?: string[];
  labelCountForce?: boolean;
  min?: number;
  max?: number;
};

/** The weather, which has no axis. */
export type OtherChartData = {
  name: string;
  title: string;
  datas: ChartPoint[];
  isUnitNormalizationEnable: false;
};

export type ChartData = {
  dataSets: {datas: ChartSeries[]; name: string};
  leftAxisConfig: ChartAxisConfig;
  rightAxisConfig: ChartAxisConfig | null;
  xAxisConfig: ChartXAxisConfig;
  periodType: Period;
  otherDataList?: OtherChartData[];
  xScalable?: boolean;
};
