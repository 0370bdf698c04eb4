/*
 * Draws the sign-in banner: a coloured strip as high as the status bar, then a picture with two
 * buttons, the logo and a greeting. The current area and language are read from the store, while a
 * press only calls back to the page, which decides what to open. Both buttons share one small
 * component, so they treat a missing value alike.
 */
import {StyleSheet, View} from 'react-native';
import {i18nt, parseLanguageDesc, translateDynamicKey} from '@/foundation/i18n/i18n';
import {withAppName} from '@/foundation/i18n/withAppName';
import background from '@/resources/assets/login_bg.png';
import logo from '@/resources/assets/logo.png';
import {useAppSelector} from '@/store/hooks';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {SubImage} from '@/ui/widgets/SubImage';
import {SubImageBackground} from '@/ui/widgets/SubImageBackground';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type LoginHeaderProps = {onOpenArea: () => void; onOpenLanguage: () => void};

/** The top of the sign-in page, with buttons for changing the area and the language. */
export function LoginHeader({onOpenArea, onOpenLanguage}: LoginHeaderProps) {
  // The inset gets a view of its own above the picture. The picture has a fixed height, so padding
  // inside it would push the greeting down on phones with a tall status bar.
  const {top} = useInsets();
  const language = useAppSelector(state => state.common.language);
  // The area button needs a choice to offer: with ['CHINA'] or an empty list it is left out, with
  // two keys it appears. The flexible gap after it is rendered in both cases and keeps the
  // language button on the right.
  const {userArea, supportKeyList} = useAppSelector(state => state.dataCenter);
  return (
    <>
      {/* Extends the sky of the background image behind the status bar. */}
      <View style={{height: top, backgroundColor: ThemePalette.themeColor}} />
      <SubImageBackground source={background} resizeMode="cover" style={styles.picture}>
        <View style={styles.content}>
          <View style={styles.chips}>
            {supportKeyList.length > 1 && (
              <Chip
                icon="qiehuanquyu"
                label={i18nt('area_text2')}
                text={userArea?.name && translateDynamicKey(userArea.name)}
                onPress={onOpenArea}
              />
            )}
            <View style={styles.gap} />
            <Chip
              icon="surface1"
              label={i18nt('languagepage_1')}
              text={parseLanguageDesc(language)}
              onPress={onOpenLanguage}
            />
          </View>
          <SubImage source={logo} style={styles.logo} />
          <SubText bold accessibilityRole="header" numberOfLines={2} style={styles.greeting}>
            {withAppName('login_welcome_sign')}
          </SubText>
        </View>
      </SubImageBackground>
    </>
  );
}

/**
 * An empty text counts as no selection, just like undefined. With label "Area" and text "Europe",
 * the button shows "Europe" and is announced as "Area: Europe"; without text, both are "Area". The
 * label therefore has to make sense alone.
 */
type ChipProps = {icon: IconName; label: string; text?: string; onPress: () => void};

/** Shows the selected value, or the label if nothing is selected. */
const Chip = ({icon, label, text, onPress}: ChipProps) => (
  <SubTouchableOpacity
    accessibilityLabel={text ? `${label}: ${text}` : label}
    onPress={onPress}
    style={styles.chip}
  >
    <Icon name={icon} size={scaleSize(18)} color={ColorPalette.white} />
    <SubText t13 color={ColorPalette.white} numberOfLines={2} style={styles.chipText}>
      {text || label}
    </SubText>
  </SubTouchableOpacity>
);

/**
 * Both buttons and their texts may shrink, so a long area or language name wraps to a second line
 * instead of pushing the other button out of the row. The minimum width of the gap keeps the two
 * apart even then.
 */
const styles = StyleSheet.create({
  picture: {width: '100%', height: scaleSize(250)},
  content: {paddingHorizontal: spacing.s24},
  chips: {flexDirection: 'row', alignItems: 'center', marginTop: spacing.s4},
  gap: {flex: 1, minWidth: spacing.s16},
  chip: {flexDirection: 'row', alignItems: 'center', flexShrink: 1, minHeight: touchTarget},
  chipText: {flexShrink: 1, marginLeft: spacing.s4},
  logo: {
    width: scaleSize(48),
    height: scaleSize(48),
    marginTop: spacing.s12,
    borderWidth: 1,
    borderRadius: scaleSize(11),
    borderColor: ColorPalette.white40,
  },
  // The text must not cover the sun on the right of the background image.
  greeting: {
    maxWidth: scaleSize(200),
    marginTop: spacing.s8,
    fontSize: setFontSize(22),
    lineHeight: setFontSize(28),
    color: ColorPalette.white,
  },
});
