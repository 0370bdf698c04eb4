import type {StyleProp, ViewStyle} from 'react-native';
import type {ChartData, ChartPoint, ChartTimeStamp} from '@/charts/data/chartData';

/** The highlighted time, and the value of each series at this time. The name of a field is the key of the parameter. */
export type ChartHighlight = {timeStamp: ChartTimeStamp} & Record<string, ChartPoint['value']>;

/** `highlight` is missing if the highlight has been removed. */
export type HighlightEvent = {nativeEvent: {highlight?: ChartHighlight}};

/** The fields of `ChartData` are missing until the first chart is loaded. */
export type ChartViewProps = Partial<ChartData> & {
  /** Determines the size of the chart. */
  style?: StyleProp<ViewStyle>;
  /**
   * The minimum space on both sides of the grid in points. A timeline below the chart can have the same margin, so that
   * the hours of both are aligned.
   */
  minSideMargin?: number;
  /** The time zone for the hours of the x axis. */
  timezone?: string | null;
  /** Highlights the last point when the chart is first shown. */
  defaultHighlightable?: boolean;
  /** False hides the highlight, such as after the user has closed the popup with the values. */
  isHighlightShown?: boolean;
  /** Without this callback, the chart does not react to touches. */
  onHighlightChanged?: (event: HighlightEvent) => void;
};
