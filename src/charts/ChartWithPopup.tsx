import {useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {PeriodType} from '@/foundation/enums/periodType';
import type {ChartData, ChartParameter} from './data/chartData';
import {NoChartView} from './NoChartView';
import {ChartHighlightPopup} from './popup/ChartHighlightPopup';
import {buildHighlightPopup, type ChartHighlightContent, type PopupSide} from './popup/highlightContent';
import type {ChartViewProps, HighlightEvent} from './views/chartViewProps';
import {RNBarChart} from './views/RNBarChart';
import {RNLineChart} from './views/RNLineChart';

type ChartWithPopupProps = {
  /** An empty object until the first chart is loaded, and null or undefined if there is no chart. */
  chartData: Partial<ChartData> | null | undefined;
  /** The parameters that the chart can show, such as production and consumption. */
  parameterList: ChartParameter[] | null | undefined;
  /** The time zone of the plant or device. */
  timezone?: string | null;
  /** Determines the size of the chart. */
  style?: StyleProp<ViewStyle>;
  popupStyle?: StyleProp<ViewStyle>;
} & Pick<ChartViewProps, 'minSideMargin'>;

/**
 * A line chart for a day, or a bar chart for another period. A popup shows the values of the highlighted point. If
 * there is no chart, an image is shown instead.
 */
export function ChartWithPopup({
  chartData,
  parameterList,
  timezone,
  minSideMargin,
  style,
  popupStyle,
}: ChartWithPopupProps) {
  const [side, setSide] = useState<PopupSide>('left');
  const [popup, setPopup] = useState<{content: ChartHighlightContent; source: typeof chartData}>();
  if (!chartData) return <NoChartView style={[style, styles.centred]} />;

  const updatePopup = (event: HighlightEvent) => {
    const highlighted = buildHighlightPopup(event, {chartData, parameterList, timezone});
    setPopup(highlighted && {content: highlighted.content, source: chartData});
    if (highlighted?.side) setSide(highlighted.side);
  };

  const close = () => setPopup(undefined);

  const Chart = chartData.periodType === PeriodType.Day ? RNLineChart : RNBarChart;
  // When another chart is loaded, hide the popup, because it contains values of the previous one.
  const isPopupShown = popup?.source === chartData;
  return (
    <View style={style}>
      <Chart
        key={chartData.periodType}
        {...chartData}
        style={StyleSheet.absoluteFill}
        timezone={timezone}
        minSideMargin={minSideMargin}
        defaultHighlightable={Constant.CHRAT.AUTO_HIGHLIGHT}
        isHighlightShown={isPopupShown}
        onHighlightChanged={updatePopup}
      />
      {isPopupShown && (
        <ChartHighlightPopup
          position={side}
          chartData={popup.content}
          onClosePress={close}
          customStyle={popupStyle}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({centred: {alignItems: 'center', justifyContent: 'center'}});
