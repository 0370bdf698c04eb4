/** The happy end of a registration or a recovery. From here the user signs in. */
import {Image, ScrollView, StatusBar, StyleSheet, type ImageSourcePropType} from 'react-native';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {ActiveButton} from '@/ui/widgets/ActiveButton';

type FinishedPageProps = {
  picture: ImageSourcePropType;
  title: string;
  /**
   * An explanation below the title. Without it, the button follows the title directly.
   */
  text?: string;
  buttonTitle: string;
  onPress: () => void;
};

export function FinishedPage({picture, title, text, buttonTitle, onPress}: FinishedPageProps) {
  // The insets become padding of the scrolled content, not of the scroll view, so the white
  // background reaches the screen edges while the content can still be scrolled clear of them. At
  // the bottom, `spacing.s24` is added, which leaves a margin even where the inset is 0.
  const {top, bottom} = useInsets();
  return (
    <ScrollView
      style={CommonStyles.containerWhite}
      contentContainerStyle={[styles.content, {paddingTop: top, paddingBottom: bottom + spacing.s24}]}
    >
      <StatusBar backgroundColor={ColorPalette.white} barStyle="dark-content" />
      <Image source={picture} style={styles.picture} />
      <SubText t16 bold accessibilityRole="header" style={styles.text}>
        {title}
      </SubText>
      {text && (
        <SubText t14 color={ColorPalette.f868686} style={styles.text}>
          {text}
        </SubText>
      )}
      <ActiveButton title={buttonTitle} onPress={onPress} style={styles.button} />
    </ScrollView>
  );
}

/**
 * `gap` and the margins add up: below the picture there is `s12` twice, above the button `s12`
 * plus `s24`. The picture centres itself because the container does not centre its children, which
 * lets the button keep the full width.
 */
const styles = StyleSheet.create({
  content: {gap: spacing.s12, paddingHorizontal: spacing.s24},
  picture: {
    alignSelf: 'center',
    width: scaleSize(132),
    height: scaleSize(132),
    marginTop: scaleSize(110),
    marginBottom: spacing.s12,
  },
  text: {textAlign: 'center'},
  button: {marginTop: spacing.s24},
});
