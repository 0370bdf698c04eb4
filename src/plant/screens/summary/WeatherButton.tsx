/*
 * Picks today's entry from the forecast in the store and shows it as a picture with text, in the
 * temperature unit that the user has chosen. The page that contains the button decides what a
 * press does.
 */
import {Image, StyleSheet} from 'react-native';
import {parseWeatherNameByCode} from '@/foundation/enums/weather';
import {convertTempByTempUnitWithUnit} from '@/foundation/units/temperature';
import {formatTodaysWeather, getTodaysForecast} from '@/plant/todaysWeather';
import {parseWeatherIconByCode} from '@/plant/weather';
import {useAppSelector} from '@/store/hooks';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * Shows today's weather at the open plant. A press opens the forecast, if it is loaded. With `showsWeatherName`, the
 * text also contains the type of weather, such as "Fine".
 */
export function WeatherButton({
  showsWeatherName = false,
  onPress,
}: {
  showsWeatherName?: boolean;
  onPress: () => void;
}) {
  const forecast = useAppSelector(state => state.plantDetail.weatherList);
  const tempUnit = useAppSelector(state => state.mine.tempUnit);
  // Without an entry for today, the button is still drawn but disabled, and the lookups of the
  // name, the picture and the temperature receive undefined.
  const today = getTodaysForecast(forecast);
  // Also part of the accessibility label, which contains the name of the weather even if the
  // visible text shows only the temperature.
  const temperature = convertTempByTempUnitWithUnit(today?.temp, tempUnit);
  return (
    <SubTouchableOpacity
      accessibilityLabel={`${parseWeatherNameByCode(today?.weatherPic)}, ${temperature}`}
      disabled={!today}
      onPress={onPress}
      style={styles.button}
    >
      <Image source={parseWeatherIconByCode(today?.weatherPic)} style={styles.picture} />
      <SubText t16 bold>
        {showsWeatherName ? formatTodaysWeather(forecast, tempUnit) : temperature}
      </SubText>
    </SubTouchableOpacity>
  );
}

/**
 * One constant for both sides keeps the picture square.
 */
const PICTURE = scaleSize(31);

const styles = StyleSheet.create({
  button: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8, minHeight: touchTarget},
  picture: {width: PICTURE, height: PICTURE},
});
