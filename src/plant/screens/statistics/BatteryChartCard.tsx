/*
 * Draws the battery statistics of the open plant, with a layout that depends on the chosen period.
 * The energy chart and the state of charge read their own fields from the plant, so no data passes
 * through the card. A press in the legend dispatches the changed series list together with its
 * period, and the chart and legend both draw from the list that usePeriodAndSeries returns.
 */
import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {ChartLegend} from '@/charts/ChartLegend';
import {ChartWithPopup} from '@/charts/ChartWithPopup';
import {RNBarChart} from '@/charts/views/RNBarChart';
import {PeriodType} from '@/foundation/enums/periodType';
import {i18nt} from '@/foundation/i18n/i18n';
import {setPlantBatteryChartParameter} from '@/plant/plantActions';
import {getChartTimeZone} from '@/plant/plantCharts';
import {useAppDispatch} from '@/store/hooks';
import {scaleSize, WINDOW_WIDTH} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {PagesWithDots} from '@/ui/widgets/PagesWithDots';
import {usePlantDetail, usePlantDetailFields} from '../usePlantDetail';
import {ChartCard, ChartTitle} from './ChartCard';
import {getBatteryTotals, periodTotalFields} from './periodTotals';
import {PeriodTotalsRow} from './PeriodTotalsRow';
import {usePeriodAndSeries} from './usePeriodAndSeries';

/** The catalogue has no text for this key, so the card shows "SOC". */
const STATE_OF_CHARGE = 'SOC' as MessageKey;

/**
 * The chart of the energy that the battery has charged and discharged. For a day, a second page shows its state of
 * charge.
 */
export function BatteryChartCard() {
  // Only the period is needed here. BatteryChart calls the hook again with the same name to get
  // its series.
  const {periodType} = usePeriodAndSeries('batteryChart');
  // WIDTH is declared further down, which works because it is read only when the card renders,
  // after the module has loaded.
  return (
    <View style={styles.card}>
      <ChartCard>
        {periodType === PeriodType.Day ? (
          <View style={styles.pages}>
            <PagesWithDots
              width={WIDTH}
              pages={[
                {title: i18nt('device_type_4'), content: <BatteryChart />},
                {title: i18nt(STATE_OF_CHARGE), content: <StateOfCharge />},
              ]}
            />
          </View>
        ) : (
          <BatteryChart />
        )}
      </ChartCard>
    </View>
  );
}

/**
 * Includes periodTotalFields because getBatteryTotals receives the plant object built from this
 * list. Without them the totals would lack their input.
 */
const shownFields = ['batteryChartData', 'timezone', ...periodTotalFields] as const;

function BatteryChart() {
  const dispatch = useAppDispatch();
  const plant = usePlantDetailFields(shownFields);
  const {periodType, parameterList} = usePeriodAndSeries('batteryChart');
  return (
    <>
      <ChartTitle>{i18nt('device_type_4')}</ChartTitle>
      <PeriodTotalsRow items={getBatteryTotals(plant)} />
      <ChartWithPopup
        chartData={plant.batteryChartData ?? {}}
        parameterList={parameterList}
        timezone={getChartTimeZone(plant.timezone)}
        style={styles.chart}
      />
      <ChartLegend
        parameterList={parameterList}
        onChange={list => dispatch(setPlantBatteryChartParameter({parameterList: list, periodType}))}
      />
    </>
  );
}

/**
 * Spreading batterySOCChartData is harmless while it is undefined, as it then adds no props. The
 * time zone and style come after the spread, so they win over fields of the same name in the data.
 */
function StateOfCharge() {
  const {batterySOCChartData, timezone} = usePlantDetail('batterySOCChartData', 'timezone');
  return (
    <>
      <ChartTitle>{i18nt(STATE_OF_CHARGE)}</ChartTitle>
      <RNBarChart
        {...batterySOCChartData}
        timezone={getChartTimeZone(timezone)}
        style={styles.stateOfCharge}
      />
    </>
  );
}

/** The width of the screen without the margin, border and padding of the card. */
const WIDTH = WINDOW_WIDTH - 2 * (spacing.s16 + spacing.s12 + 1);

/**
 * The state of charge has no totals row or legend. Its chart is 72 units taller than the energy
 * chart before scaling, which takes up some of the height those parts need on the other page.
 */
const styles = StyleSheet.create({
  card: {marginTop: spacing.s16},
  pages: {paddingBottom: spacing.s16},
  chart: {height: scaleSize(200), marginTop: spacing.s12},
  stateOfCharge: {height: scaleSize(272), marginTop: spacing.s12},
});
