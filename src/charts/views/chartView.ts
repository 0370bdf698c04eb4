/** What both chart views take and report. */
import type {StyleProp, ViewStyle} from 'react-native';
import type {ChartData, ChartPoint, ChartTimeStamp} from '@/charts/data/chartData';

/** The time of the touched point, and what each series measured then, by the key of its parameter. */
export type ChartHighlight = {timeStamp: ChartTimeStamp} & Record<string, ChartPoint['value']>;

/** Without a highlight the user has let go of the chart. */
export type HighlightEvent = {nativeEvent: {highlight?: ChartHighlight}};

/** The fields of one `ChartData` record. Before the first one is loaded there are none. */
export type ChartViewProps = Partial<ChartData> & {
  /** Gives the chart its size. */
  style?: StyleProp<ViewStyle>;
  /** Stays free beside the grid, whatever stands there. What lies below can have the same hours in the same places. */
  sideRoom?: number;
  /** The zone whose clocks the hours below a day are read on. */
  timezone?: string | null;
  /** Starts with the latest point as if it were touched. */
  defaultHighlightable?: boolean;
  /** False takes the line away, as when the values beside it have been closed. */
  isHighlightShown?: boolean;
  /** Without it the chart takes no touches. */
  onHighlightChanged?: (event: HighlightEvent) => void;
};
