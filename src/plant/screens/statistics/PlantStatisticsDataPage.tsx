/*
 * Lays out a scrolling page of plant charts above a card of savings, with the series picker
 * mounted beside the scroll view while it is open. Period and series come from the store through
 * `usePeriodAndSeries`, and a confirmed selection goes back there as an action, so the chart and
 * the picker share no local state except whether the picker is open. One refresh object serves the
 * pull gesture, the failure bar and the reload of the chart.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import type {ChartParameter} from '@/charts/data/chartData';
import {getParameterList} from '@/charts/data/processChartData';
import {ChartParameterPicker} from '@/charts/parameters/ChartParameterPicker';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {setPlantChartParameter} from '@/plant/plantActions';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {DeferredContent} from '@/ui/DeferredContent';
import {PullToRefresh} from '@/ui/lists/PullToRefresh';
import {RefreshFailedBar} from '@/ui/lists/RefreshFailedBar';
import {PlantHeader} from '../PlantHeader';
import {usePlantDetail} from '../usePlantDetail';
import {usePlantDetailRefresh} from '../usePlantDetailRefresh';
import {EnergySavingCard} from './EnergySavingCard';
import {PlantChartView} from './PlantChartView';
import {usePeriodAndSeries} from './usePeriodAndSeries';

/** The second tab of the plant page, with the charts and the environmental benefits. */
export function PlantStatisticsDataPage() {
  const dispatch = useAppDispatch();
  const isBusiness = checkAccountIsBusiness(useAppSelector(state => state.permissionInfo.accountType));
  const {periodType, parameterList} = usePeriodAndSeries('chart');
  const hasFailed = useAppSelector(state => state.plantDetail.hasRecordFailed);
  // `chartSource` can be missing, which counts as not failed. The chart gets its own reload only
  // if the plant record itself has loaded: when both have failed, the bar at the top already
  // offers the same refresh, so `reload` stays undefined.
  const hasChartFailed = useAppSelector(state => state.plantDetail.chartSource?.state === 'failed');
  const [isPickerShown, setPickerShown] = useState(false);
  const saved = usePlantDetail('co2', 'tree', 'coal');
  const refresh = usePlantDetailRefresh();

  const closePicker = () => setPickerShown(false);
  // Runs when the picker is confirmed. The array that `getParameterList` has worked on is the same
  // one that is dispatched, so that call has to come first, and its return value is not needed.
  const selectSeries = (parameters: ChartParameter[]) => {
    // `getParameterList` also sets the colours of the selected series.
    getParameterList(parameters);
    // The series are kept in a separate field for each chart period, so the action carries the
    // period along with the list.
    dispatch(setPlantChartParameter({parameterList: parameters, periodType}));
    closePicker();
  };

  return (
    <View style={CommonStyles.container}>
      <PlantHeader />
      {hasFailed && <RefreshFailedBar onPress={refresh.onRefresh} />}
      <ScrollView refreshControl={<PullToRefresh {...refresh} />} contentContainerStyle={styles.content}>
        <DeferredContent>
          <View style={styles.charts}>
            <PlantChartView
              isBusiness={isBusiness}
              onParameterPress={() => setPickerShown(true)}
              reload={hasChartFailed && !hasFailed ? refresh.onRefresh : undefined}
            />
          </View>
          <EnergySavingCard {...saved} />
        </DeferredContent>
      </ScrollView>
      {isPickerShown && (
        <ChartParameterPicker
          parameterList={parameterList}
          onConfirmPress={selectSeries}
          onCancelPress={closePicker}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: {rowGap: spacing.s8, paddingBottom: spacing.s12},
  charts: {backgroundColor: ColorPalette.white},
});
