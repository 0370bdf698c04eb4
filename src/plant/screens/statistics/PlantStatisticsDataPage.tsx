/** The second tab of a plant: what it has done, and what that has spared the environment. */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import type {ChartParameter} from '@/charts/data/chartData';
import {getParameterList} from '@/charts/data/processChartData';
import {ChartParameterPicker} from '@/charts/parameters/ChartParameterPicker';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {setPlantChartParameter} from '@/plant/plantActions';
import {drawnPeriodOf, hasCharts, seriesField} from '@/plant/plantCharts';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {PullToRefresh} from '@/ui/lists/PullToRefresh';
import {SecondFrame} from '@/ui/SecondFrame';
import {PlantHeader} from '../PlantHeader';
import {usePlant} from '../usePlant';
import {useRefresh} from '../useRefresh';
import {EnergySavingCard} from './EnergySavingCard';
import {PlantChartView} from './PlantChartView';

export function PlantStatisticsDataPage() {
  const dispatch = useAppDispatch();
  const isBusiness = checkAccountIsBusiness(useAppSelector(state => state.permissionInfo.accountType));
  const plant = useAppSelector(state => state.plantDetail);
  const periodType = drawnPeriodOf(plant);
  const [isPickerShown, setPickerShown] = useState(false);
  const saved = usePlant('co2', 'tree', 'coal');
  const refresh = useRefresh();

  const closePicker = () => setPickerShown(false);
  const choose = (parameterList: ChartParameter[]) => {
    // Colours the chosen ones by turns.
    getParameterList(parameterList);
    dispatch(setPlantChartParameter({parameterList, periodType}));
    closePicker();
  };

  return (
    <View style={CommonStyles.container}>
      <PlantHeader />
      <ScrollView refreshControl={<PullToRefresh {...refresh} />} contentContainerStyle={styles.content}>
        <SecondFrame>
          <View style={styles.charts}>
            <PlantChartView isBusiness={isBusiness} onParameterPress={() => setPickerShown(true)} />
          </View>
          <EnergySavingCard {...saved} />
        </SecondFrame>
      </ScrollView>
      {isPickerShown && (
        <ChartParameterPicker
          parameterList={hasCharts(periodType) ? plant[seriesField('chart', periodType)] : null}
          onConfirmPress={choose}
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
