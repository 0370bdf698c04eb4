/**
 * A chart as screens show it: curves for a day and bars for every other period, the values of the touched
 * point above them, and a picture where there is no chart.
 */
import {useState} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {PeriodType} from '@/foundation/enums/periodType';
import type {ChartData, ChartParameter} from './data/chartData';
import {NoChartView} from './NoChartView';
import {ChartHighlightPopup} from './popup/ChartHighlightPopup';
import {readHighlight, type ChartHighlightContent, type PopupSide} from './popup/highlightContent';
import type {ChartViewProps, HighlightEvent} from './views/chartView';
import {RNBarChart} from './views/RNBarChart';
import {RNLineChart} from './views/RNLineChart';

type ChartWithPopupProps = {
  /** Empty before the first chart is loaded; absent when there is none. */
  chartData: Partial<ChartData> | null | undefined;
  /** The parameters of the period shown. */
  parameterList: ChartParameter[] | null | undefined;
  /** Of the plant or device. */
  timezone?: string | null;
  /** Gives the chart its size. */
  style?: StyleProp<ViewStyle>;
  popupStyle?: StyleProp<ViewStyle>;
} & Pick<ChartViewProps, 'sideRoom'>;

export function ChartWithPopup({
  chartData,
  parameterList,
  timezone,
  sideRoom,
  style,
  popupStyle,
}: ChartWithPopupProps) {
  const [side, setSide] = useState<PopupSide>('left');
  const [popup, setPopup] = useState<{content: ChartHighlightContent; of: typeof chartData}>();
  if (!chartData) return <NoChartView style={[style, styles.centred]} />;

  const showPoint = (event: HighlightEvent) => {
    const point = readHighlight(event, {chartData, parameterList, timezone});
    setPopup(point && {content: point.content, of: chartData});
    if (point?.side) setSide(point.side);
  };

  const close = () => setPopup(undefined);

  const Chart = chartData.periodType === PeriodType.Day ? RNLineChart : RNBarChart;
  // The values of another chart say nothing about this one.
  const isPopupShown = popup?.of === chartData;
  return (
    <View style={style}>
      <Chart
        key={chartData.periodType}
        {...chartData}
        style={StyleSheet.absoluteFill}
        timezone={timezone}
        sideRoom={sideRoom}
        defaultHighlightable={Constant.CHRAT.AUTO_HIGHLIGHT}
        isHighlightShown={isPopupShown}
        onHighlightChanged={showPoint}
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
