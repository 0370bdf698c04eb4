/*
 * Draws the weather screen from what the store already holds; it requests nothing itself. The
 * values for today go to the header, the list of days goes to the chart, and both get the same
 * temperature unit, so their numbers agree. The back button lies outside the scroll view and stays
 * in place while the content moves.
 */
import {ScrollView, StatusBar, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {BottomInset} from '@/ui/lists/BottomInset';
import {useInsets} from '@/ui/useInsets';
import {IconButton} from '@/ui/widgets/IconButton';
import {WeatherTodayHeader} from './WeatherTodayHeader';
import {WeatherWeekChart} from './WeatherWeekChart';

/** The weather at the open plant: details for today, and a chart of the next seven days. */
export function WeatherPage({navigation}: ScreenProps) {
  const {top} = useInsets();
  // `today` may be absent, which the header handles, but `weatherList` must be an array because
  // the chart reads its length.
  const {today, weatherList} = useAppSelector(state => state.plantDetail.weatherInfo);
  const regionName = useAppSelector(state => state.plantDetail.weatherRegionName);
  const tempUnit = useAppSelector(state => state.mine.tempUnit);
  return (
    <View style={CommonStyles.containerWhite}>
      <StatusBar hidden={false} translucent backgroundColor="transparent" barStyle="dark-content" />
      <IconButton
        icon="back"
        label={getAccessibilityLabel('back')}
        iconProps={{size: scaleSize(20), color: ColorPalette.white}}
        containerStyle={[styles.back, {top: top + spacing.s4}]}
        onPress={() => navigation.goBack()}
      />
      <ScrollView>
        <WeatherTodayHeader today={today} regionName={regionName} tempUnit={tempUnit} />
        <WeatherWeekChart days={weatherList} tempUnit={tempUnit} />
        <BottomInset />
      </ScrollView>
    </View>
  );
}

/**
 * The button comes before the scroll view in the tree, so without `zIndex` the header picture
 * would cover it. Its `top` is added at render time, because the inset differs between devices.
 */
const styles = StyleSheet.create({
  back: {position: 'absolute', left: spacing.s4, width: touchTarget, height: touchTarget, zIndex: 1},
});
