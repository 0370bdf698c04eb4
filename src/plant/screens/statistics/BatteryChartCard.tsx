/** What the battery of a plant has taken and given, and on a day also how full it was. */
import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {ChartLegend} from '@/charts/ChartLegend';
import {ChartWithPopup} from '@/charts/ChartWithPopup';
import {RNBarChart} from '@/charts/views/RNBarChart';
import {PeriodType} from '@/foundation/enums/periodType';
import {i18nt} from '@/foundation/i18n/i18n';
import {setPlantBatteryChartParameter} from '@/plant/plantActions';
import {drawnPeriodOf, hasCharts, seriesField, zoneOfCharts} from '@/plant/plantCharts';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {scaleSize, WINDOW_WIDTH} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {PagesWithDots} from '@/ui/widgets/PagesWithDots';
import {ChartCard, ChartTitle} from './ChartCard';
import {batteryTotals} from './periodTotals';
import {PeriodTotalsRow} from './PeriodTotalsRow';

/** The catalogue has no text for it: the key itself is shown. */
const STATE_OF_CHARGE = 'SOC' as MessageKey;

export function BatteryChartCard() {
  const periodType = useAppSelector(state => drawnPeriodOf(state.plantDetail));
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

function BatteryChart() {
  const dispatch = useAppDispatch();
  const plant = useAppSelector(state => state.plantDetail);
  const periodType = drawnPeriodOf(plant);
  const parameterList = hasCharts(periodType) ? plant[seriesField('batteryChart', periodType)] : null;
  return (
    <>
      <ChartTitle>{i18nt('device_type_4')}</ChartTitle>
      <PeriodTotalsRow items={batteryTotals(plant)} />
      <ChartWithPopup
        chartData={plant.batteryChartData ?? {}}
        parameterList={parameterList}
        timezone={zoneOfCharts(plant.timezone)}
        style={styles.chart}
      />
      <ChartLegend
        parameterList={parameterList}
        onChange={list => dispatch(setPlantBatteryChartParameter({parameterList: list, periodType}))}
      />
    </>
  );
}

function StateOfCharge() {
  const plant = useAppSelector(state => state.plantDetail);
  return (
    <>
      <ChartTitle>{i18nt(STATE_OF_CHARGE)}</ChartTitle>
      <RNBarChart
        {...plant.batterySOCChartData}
        timezone={zoneOfCharts(plant.timezone)}
        style={styles.stateOfCharge}
      />
    </>
  );
}

/** The screen without the margins, lines and paddings of the card. */
const WIDTH = WINDOW_WIDTH - 2 * (spacing.s16 + spacing.s12 + 1);

const styles = StyleSheet.create({
  card: {marginTop: spacing.s16},
  pages: {paddingBottom: spacing.s16},
  chart: {height: scaleSize(200), marginTop: spacing.s12},
  stateOfCharge: {height: scaleSize(272), marginTop: spacing.s12},
});
