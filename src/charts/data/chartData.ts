/** The data of charts, and the parameters that users can select for them. */
import type {Period} from '@/foundation/enums/periodType';
import type {ValueKind} from '@/foundation/units/units';

/** A value that a chart can show, such as the production power. */
export type ChartParameter = {
  title: string;
  /** Identifies the series in the records of the service, in the chart and in a `ChartHighlight`. */
  key: string;
  /** Series with the same unit share an axis. The weather has no unit. */
  unit?: ValueKind;
  isDefault?: boolean;
  /** True if the parameter is in the legend. */
  isSelected: boolean;
  /** True if the series of the parameter is drawn. A tap on the legend changes this value. */
  enableInView?: boolean;
  /** True for the weather, which is shown as a row of icons. */
  isWeather?: boolean;
  isLastDayShown?: boolean;
  color?: string;
};

/** Epoch seconds in the chart of a day, "YYYY-MM-DD" for a month, "YYYY-MM" for a year, and the year for all years. */
export type ChartTimeStamp = number | string;

export type ChartPoint = {
  /** Seconds since the start of the day, or the number of the half hour, day, month or year. */
  x: number;
  /** The drawn value: a number, which `buildChart` scales to the axis, or the name of a weather icon. */
  y: number | string;
  /** The original value, which the popup shows. Null or undefined if nothing was measured. */
  value: number | string | null | undefined;
  timeStamp: ChartTimeStamp;
  /** The weather as text, such as "Light rain". */
  name?: string;
};

/** The points of a parameter before they are scaled to an axis. The range from `min` to `max` always includes 0. */
export type ChartSourceSeries = {datas: ChartPoint[]; max: number; min: number};

/** `isUnitNormalizationEnable` is false for the weather icons, which cannot be scaled. */
export type OriginChartSeries =
  | (ChartSourceSeries & {isUnitNormalizationEnable: true})
  | {datas: ChartPoint[]; isUnitNormalizationEnable: false};

/** The series of each parameter, by the key of the parameter. */
export type OriginChartData = Record<string, OriginChartSeries>;

export type ChartSeries = {
  /** The key of the parameter. */
  name: string;
  title: string;
  datas: ChartPoint[];
  color: string;
  axisDependency: 'left' | 'right';
  /** The type of `value`, such as `power`. The unit of `y` is in the configuration of the axis. */
  unit?: ValueKind;
};

export type ChartAxisConfig = {
  enable: boolean;
  unit: string;
  textColor: string;
  fontSize: number;
  /** The values of the grid lines, from top to bottom. */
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
  /** True if the labels are centred below the bars. */
  centerLabelEnabled: boolean;
  labelCount?: number;
  /** The weather icons, shown in a row below the labels. */
  datas?: ChartPoint[];
  iconSize?: number;
  iconMarginTop?: number;
  /** The labels of the bars. By default, a bar is labelled with its x value. */
  intervalList?: string[];
  labelCountForce?: boolean;
  min?: number;
  max?: number;
};

/** The weather icons, which have no y axis. */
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
  /**
   * False if the chart is on one of several pages between which users swipe. A swipe then changes the page instead of
   * moving the highlight.
   */
  xScalable?: boolean;
};
