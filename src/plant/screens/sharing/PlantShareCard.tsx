/*
 * Stacks the cover, current values, day chart and savings of the open plant into one column. The
 * card takes no props: its parts read their fields through usePlantDetail, so the page around it
 * has to load the plant, as PlantSharePreviewPage does on focus. The main component reads the
 * texts and savings itself, while GenerationRealTimeCard and DayChart fetch what they draw.
 */
import {StyleSheet, View} from 'react-native';
import {ChartWithPopup} from '@/charts/ChartWithPopup';
import {normalizePlantName} from '@/domain/plants/plantNames';
import {i18nt} from '@/foundation/i18n/i18n';
import {getChartTimeZone} from '@/plant/plantCharts';
import {formatTodaysWeather} from '@/plant/todaysWeather';
import {useAppSelector} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {PlantCover} from '../PlantCover';
import {GenerationRealTimeCard} from '../realTime/realTimeCards';
import {EnergySavingCard} from '../statistics/EnergySavingCard';
import {useLastUpdateText} from '../useLastUpdateText';
import {usePlantDetail} from '../usePlantDetail';

/**
 * The card that the user shares as an image. It contains the photo of the open plant, its current values, the power
 * chart of its latest day and the environmental benefits.
 */
export function PlantShareCard() {
  // The rest object holds co2, tree and coal, and is spread into EnergySavingCard below. A field
  // added to this call has to be destructured by name, or it ends up there too.
  const {name, weatherList, ...saved} = usePlantDetail('name', 'weatherList', 'co2', 'tree', 'coal');
  const tempUnit = useAppSelector(state => state.mine.tempUnit);
  const lastUpdate = useLastUpdateText();
  return (
    <View style={styles.parts}>
      <PlantCover height={152}>
        <SubText t13 color={ColorPalette.white} style={styles.weather}>
          {formatTodaysWeather(weatherList, tempUnit)}
        </SubText>
        <SubText t15 bold color={ColorPalette.white} numberOfLines={1} style={styles.name}>
          {normalizePlantName(name)}
        </SubText>
      </PlantCover>
      <View style={styles.values}>
        <GenerationRealTimeCard />
        <DayChart />
      </View>
      <EnergySavingCard {...saved} />
      <SubText t11 color={ColorPalette.f707487} style={styles.lastUpdate}>
        {lastUpdate}
      </SubText>
    </View>
  );
}

/** The power chart of the latest day. The title mentions only production, so any other curves need a legend. */
function DayChart() {
  // chartShareData is a different field from the chartData that PlantChartView draws.
  const plant = usePlantDetail('chartShareData', 'chartDayParameterList', 'timezone');
  // As in ChartLegend, isSelected decides whether a series is listed and enableInView whether it
  // is switched on. A missing list counts as no curves.
  const curves = (plant.chartDayParameterList ?? []).filter(
    ({isSelected, enableInView}) => isSelected && enableInView,
  );
  // The chart gets the full parameter list, and the filtered curves serve only the legend. With
  // generationPower alone, or with no curve at all, the legend is left out. With generationPower
  // and one other curve, both titles appear, each in the colour of its curve.
  return (
    <View style={styles.chart}>
      <SubText t12 color={ColorPalette.f9B9999} style={styles.title}>
        {i18nt('businessKey_121_1_92')}
      </SubText>
      <ChartWithPopup
        chartData={plant.chartShareData}
        parameterList={plant.chartDayParameterList}
        timezone={getChartTimeZone(plant.timezone)}
        style={styles.curveArea}
      />
      {curves.some(({key}) => key !== 'generationPower') && (
        <View style={styles.curves}>
          {curves.map(({key, title, color}) => (
            <SubText key={key} t12 color={color}>
              {title}
            </SubText>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * The last two digits of the background behind the name are its opacity: A5 is 165 of 255, about
 * 65 per cent, so the photo still shows through under the white text.
 */
const styles = StyleSheet.create({
  parts: {rowGap: spacing.s12},
  weather: {
    alignSelf: 'flex-start',
    margin: spacing.s12,
    paddingHorizontal: spacing.s8,
    paddingVertical: spacing.s4,
    borderRadius: radius.small,
    backgroundColor: ColorPalette.maskerColor,
  },
  name: {padding: spacing.s12, paddingHorizontal: spacing.s16, backgroundColor: '#000000A5'},
  values: {backgroundColor: ColorPalette.white},
  chart: {padding: spacing.s12, paddingBottom: spacing.s8},
  title: {textAlign: 'center'},
  curves: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: spacing.s12},
  curveArea: {height: scaleSize(176)},
  lastUpdate: {paddingHorizontal: spacing.s8, paddingBottom: spacing.s16, textAlign: 'center'},
});
