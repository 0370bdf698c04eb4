/*
 * Lays white text over a picture that fits today's weather, with a band of three facts along the
 * bottom edge. Line places each text at a fixed height, and Fact draws one column of the band.
 * Everything comes from the props, and the temperatures are converted to the chosen unit here.
 */
import {Image, ImageBackground, StyleSheet, View, type ImageRequireSource} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {
  convertTempByTempUnit,
  convertTempByTempUnitWithUnit,
  type TempUnitItem,
} from '@/foundation/units/temperature';
import sunrisePicture from '@/resources/assets/weather_sunrise.png';
import sunsetPicture from '@/resources/assets/weather_sunset.png';
import windPicture from '@/resources/assets/weather_windspeed.png';
import type {WeatherDayCard} from '@/store/records/weatherRecord';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText, type SubTextProps} from '@/ui/text/SubText';

type WeatherTodayHeaderProps = {today?: WeatherDayCard; regionName?: string; tempUnit: TempUnitItem};

const {NO_DATA_SHOW} = Constant;

/** Today's weather, with a matching background image. Unknown values are shown as "--". */
export function WeatherTodayHeader({today, regionName, tempUnit}: WeatherTodayHeaderProps) {
  // The unit is left out of both numbers and added once when drawn, so 12 and 21 read "12~21"
  // followed by the unit. Without `today` this text is built from undefined values, but the
  // placeholder is shown instead.
  const range = [today?.min, today?.max].map(degrees => convertTempByTempUnit(degrees, tempUnit)).join('~');
  return (
    <ImageBackground source={today?.weatherCoverPic} resizeMode="cover" style={styles.header}>
      <Line top={88} t30 accessibilityRole="header">
        {regionName || NO_DATA_SHOW}
      </Line>
      <Line top={142} t20>
        {today?.weatherName ?? NO_DATA_SHOW}
      </Line>
      <Line top={160} t96 style={styles.temperature}>
        {convertTempByTempUnitWithUnit(today?.temp, tempUnit)}
      </Line>
      <Line top={268} t20>
        {today ? `${range}${tempUnit.unit}` : NO_DATA_SHOW}
      </Line>
      <View
        style={[styles.band, {backgroundColor: today?.bottomColor ?? ColorPalette.weatherBgDefaultColor}]}
      >
        <Fact picture={windPicture} value={today?.windSpeed} />
        <Fact picture={sunrisePicture} value={today?.sunrise} />
        <Fact picture={sunsetPicture} value={today?.sunset} isLast />
      </View>
    </ImageBackground>
  );
}

/**
 * `top` is given unscaled and scaled here, so callers must not scale it themselves. The other text
 * props are spread after the defaults and can override them, and `style` comes last, so it wins
 * over the position.
 */
const Line = ({top, style, ...text}: SubTextProps & {top: number}) => (
  <SubText
    numberOfLines={1}
    adjustsFontSizeToFit
    color={ColorPalette.white}
    {...text}
    style={[styles.line, {top: scaleSize(top)}, style]}
  />
);

type FactProps = {picture: ImageRequireSource; value?: string; isLast?: boolean};

/**
 * The default replaces undefined alone; an empty string would leave the column without text. The
 * last column has no divider, since nothing follows it.
 */
const Fact = ({picture, value = NO_DATA_SHOW, isLast}: FactProps) => (
  <View style={[styles.fact, !isLast && styles.divided]}>
    <Image source={picture} />
    <SubText t16 color={ColorPalette.white}>
      {value}
    </SubText>
  </View>
);

/**
 * The children of the header are all positioned absolutely and add no height, so it needs its own.
 * The band starts at 450 - 103 = 347, below the last line of text at 268; keep that order when
 * changing a height. The background colour shows while there is no picture.
 */
const styles = StyleSheet.create({
  header: {width: '100%', height: scaleSize(450), backgroundColor: '#8092A6'},
  line: {position: 'absolute', left: spacing.s16, right: spacing.s16, textAlign: 'center'},
  temperature: {lineHeight: setFontSize(110)},
  band: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: scaleSize(103),
    flexDirection: 'row',
    alignItems: 'center',
  },
  fact: {flex: 1, alignItems: 'center', rowGap: spacing.s8},
  divided: {borderRightWidth: 1, borderRightColor: '#ffffff28'},
});
