/*
 * Combines a period picker with the total and the bar chart of the selected month or year. The
 * card keeps no state: a new selection goes to the caller through onDateChange and comes back as
 * pendingPeriod, then as a new history. In between, the picker already follows the selection,
 * while total, chart and legend still belong to the old history.
 */
import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {ChartWithPopup} from '@/charts/ChartWithPopup';
import type {ChartParameter} from '@/charts/data/chartData';
import {PeriodPicker} from '@/charts/period/PeriodPicker';
import type {PeriodBarProps} from '@/charts/period/usePeriodBar';
import {Constant} from '@/foundation/config/constant';
import {type Period, PeriodType} from '@/foundation/enums/periodType';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import type {HistoryPeriod, PowerHistory} from '@/store/slices/home';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {CardHeading} from './CardHeading';

type ProductionHistoryCardProps = {
  /**
   * Undefined until the first history has arrived. The total then reads "--", and the legend is
   * left out.
   */
  history?: PowerHistory;
  /** The selected period while its history is loading. The previous history is shown dimmed in the meantime. */
  pendingPeriod?: HistoryPeriod;
  maxDate: Date;
  /**
   * Both lists are passed in, and the card picks the one that fits the period of the displayed
   * history.
   */
  monthParameterList: ChartParameter[];
  yearParameterList: ChartParameter[];
  onDateChange?: PeriodBarProps['onDateChange'];
};

/** The titles of the total and of the bars, for each period. */
const titles: Partial<Record<Period, {total: MessageKey; bars: MessageKey}>> = {
  [PeriodType.Month]: {total: 'app_only_plant5', bars: 'app_only_plant2'},
  [PeriodType.Year]: {total: 'app_only_plant8', bars: 'app_only_plant5'},
};

/** Shows how much energy all plants have produced on each day of a month, or in each month of a year. */
export function ProductionHistoryCard({
  history,
  pendingPeriod,
  maxDate,
  monthParameterList,
  yearParameterList,
  onDateChange,
}: ProductionHistoryCardProps) {
  // The pending period comes first, so the picker moves at once and does not jump back while the
  // request runs. Without either, it starts on the month.
  const {periodType = PeriodType.Month, monthDate, yearDate} = pendingPeriod ?? history ?? {};
  // Taken from the history before the picker's period. After a switch from April to the year, the
  // title stays "Monthly production" until the yearly total is there, so the old figure does not
  // get a wrong title.
  const shownPeriod = history?.periodType ?? periodType;
  // Undefined for a period other than month and year, which hides the total and the legend. The
  // total of a month and the bars of a year share one title, since each of those bars is a month.
  const title = titles[shownPeriod];
  // The legend takes its colour from the first data set, so its dot matches the bars. Without a
  // data set there is no legend.
  const barColor = history?.chartData.dataSets.datas[0]?.color;
  // The dimming needs both a history and a pending period, so the first load is not dimmed.
  return (
    <>
      <CardHeading title="homeKey_129_1_2" />
      <PeriodPicker
        month
        year
        originPeriodType={periodType}
        monthDate={monthDate}
        yearDate={yearDate}
        maxDate={maxDate}
        periodMarginHorizontal={26}
        onDateChange={onDateChange}
      />
      <View style={[styles.history, history && pendingPeriod && styles.outdated]}>
        {title && (
          <SubText t12 numberOfLines={1} style={styles.total}>
            {withColonAndSpace(i18nt(title.total))}
            <Total {...history} />
          </SubText>
        )}
        <ChartWithPopup
          chartData={history?.chartData}
          parameterList={shownPeriod === PeriodType.Year ? yearParameterList : monthParameterList}
          style={styles.chart}
        />
        {title && barColor && (
          <View style={styles.legend}>
            <View style={[styles.dot, {backgroundColor: barColor}]} />
            <SubText t11 color={ColorPalette.textContentColor}>
              {i18nt(title.bars)}
            </SubText>
          </View>
        )}
      </View>
    </>
  );
}

/**
 * A missing history spreads to no props at all, so it ends in "--" just like an invalid value. The
 * space after the value separates it from the smaller unit, as in "432 kWh".
 */
const Total = ({generation}: Partial<PowerHistory>) =>
  generation?.isValid ? (
    <>
      <SubText t14 bold theme>{`${generation.getValue()} `}</SubText>
      <SubText t11 theme>
        {generation.getUnit()}
      </SubText>
    </>
  ) : (
    Constant.NO_DATA_SHOW
  );

const DOT_SIZE = scaleSize(8);

/**
 * The chart takes the height that is left in the card, but keeps a minimum so that it stays
 * readable in a short one.
 */
const styles = StyleSheet.create({
  history: {flex: 1, padding: spacing.s8},
  outdated: {opacity: 0.4},
  total: {textAlign: 'center'},
  chart: {flex: 1, minHeight: scaleSize(190)},
  legend: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: spacing.s4,
    marginTop: spacing.s4,
  },
  dot: {width: DOT_SIZE, height: DOT_SIZE, borderRadius: DOT_SIZE / 2},
});
