import {StyleSheet, View} from 'react-native';
import {ChartLegend} from '@/charts/ChartLegend';
import {ChartLoading} from '@/charts/ChartLoading';
import {ChartWithPopup} from '@/charts/ChartWithPopup';
import {SelectParametersButton} from '@/charts/parameters/SelectParametersButton';
import {ChartDateBar} from '@/charts/period/ChartDateBar';
import {PlantGridType} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {getPlantChartData, setPlantChartParameter} from '@/plant/plantActions';
import {chartDateFields, getChartDates, getChartTimeZone} from '@/plant/plantCharts';
import {useAppDispatch} from '@/store/hooks';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {RefreshFailedBar} from '@/ui/lists/RefreshFailedBar';
import {usePlantDetailFields} from '../usePlantDetail';
import {BatteryChartCard} from './BatteryChartCard';
import {ChartCard, ChartTitle} from './ChartCard';
import {getPlantTotals, periodTotalFields} from './periodTotals';
import {PeriodTotalsRow} from './PeriodTotalsRow';
import {usePeriodAndSeries} from './usePeriodAndSeries';

const shownFields = ['plantId', 'chartSource', ...chartDateFields, ...periodTotalFields] as const;

type PlantChartViewProps = {
  isBusiness: boolean;
  onParameterPress: () => void;
  /** Reloads the chart. Set only if loading it has failed: a bar above the chart then offers a retry. */
  reload?: () => void;
};

/**
 * The chart of the open plant, with its dates, totals and legend. In the organisation view, the user can select the
 * series from a list. The personal view has a separate chart for the battery.
 */
export function PlantChartView({isBusiness, onParameterPress, reload}: PlantChartViewProps) {
  const dispatch = useAppDispatch();
  const plant = usePlantDetailFields(shownFields);
  const {plantId} = plant;
  const {periodType, parameterList} = usePeriodAndSeries('chart');
  const timezone = getChartTimeZone(plant.timezone);
  const totals = getPlantTotals(plant);
  const isChartLoading = plant.chartSource?.state === 'awaited';

  return (
    <View style={styles.view}>
      <ChartDateBar
        day
        month
        year
        total
        originPeriodType={plant.chartPeriodType}
        {...getChartDates(plant)}
        onDateChange={(period, _, date) =>
          plantId && dispatch(getPlantChartData({plantId, periodType: period, date}))
        }
      >
        {isBusiness && <SelectParametersButton onPress={onParameterPress} />}
      </ChartDateBar>
      {/* Shown below the date bar. Above it, this message would move the arrows just as the user taps them. */}
      {reload && (
        <View style={styles.failure}>
          <RefreshFailedBar onPress={reload} />
        </View>
      )}
      <View>
        <View style={isChartLoading && styles.outdated}>
          <ChartCard>
            <ChartTitle>{i18nt('home_tab_3')}</ChartTitle>
            {totals.length > 0 && <PeriodTotalsRow items={totals} />}
            <ChartWithPopup
              chartData={plant.chartData}
              parameterList={parameterList}
              timezone={timezone}
              style={styles.chart}
            />
            <ChartLegend
              parameterList={parameterList}
              onChange={list => dispatch(setPlantChartParameter({parameterList: list, periodType}))}
            />
          </ChartCard>
        </View>
        {isChartLoading && <ChartLoading />}
      </View>
      {!isBusiness && plant.powerSystemType === PlantGridType.GEN_GRID_USE_BTR.key && (
        <View style={isChartLoading && styles.outdated}>
          <BatteryChartCard />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  view: {paddingTop: spacing.s8, paddingBottom: spacing.s16},
  failure: {marginBottom: spacing.s12},
  // The style of the previous chart while another one is loading.
  outdated: {opacity: 0.4},
  chart: {height: scaleSize(200), marginTop: spacing.s12},
});
