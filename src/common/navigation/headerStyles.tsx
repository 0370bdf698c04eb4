/** How the headers of the root stack look. */
import {HeaderBackground, HeaderTitle} from '@react-navigation/elements';
import type {StackNavigationOptions} from '@react-navigation/stack';
import {StyleSheet, View} from 'react-native';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {isiOS, WINDOW_WIDTH} from '@/theme/screen';
import {HeaderBackButton} from './HeaderBackButton';

const titleStyle = {fontSize: LabelFont.font17.fontSize, fontWeight: 'bold', textAlign: 'center'} as const;

/** The title white on the theme colour, the way back at its left. */
export const themedHeader: StackNavigationOptions = {
  title: '',
  // A long title goes on in a second line.
  headerTitle: title => <HeaderTitle {...title} numberOfLines={2} />,
  headerTitleAlign: 'center',
  headerTitleAllowFontScaling: true,
  headerTitleStyle: {...titleStyle, color: ColorPalette.white},
  headerLeft: () => <HeaderBackButton backButtonColor={ColorPalette.white} />,
  // Keeps the title in the middle.
  headerRight: () => <View />,
  headerStyle: bar(ThemePalette.themeColor, ThemePalette.themeColor),
  gestureEnabled: true,
  animation: isiOS() ? 'default' : 'none',
};

/** The same, set off from a page of the background colour. */
export const borderedHeader: StackNavigationOptions = {
  headerStyle: bar(ThemePalette.themeColor, ColorPalette.backgroundColor),
};

/** For a screen that tells its `backTo` a result, but was opened by another one: the way back leads there. */
export const oneStepBack: StackNavigationOptions = {
  headerLeft: () => <HeaderBackButton isOneStep backButtonColor={ColorPalette.white} />,
};

export const whiteHeader: StackNavigationOptions = {
  headerTitleStyle: {...titleStyle, color: ColorPalette.textTitleColor},
  headerStyle: bar(ThemePalette.white, ThemePalette.white),
  headerBackground: ({style}) => (
    <>
      <LightStatusBar color={ColorPalette.white} />
      <HeaderBackground style={style} />
    </>
  ),
  headerLeft: () => <HeaderBackButton />,
};

/**
 * For a title in the middle between words such as "Cancel" and "Save"; otherwise it leaves room for icons only. Longer
 * words say how wide they are, with their margins, once they are drawn.
 */
export const titleBesideWord = (width = 0): StackNavigationOptions => ({
  headerTitleContainerStyle: {
    maxWidth: Math.min(WINDOW_WIDTH * 0.46, WINDOW_WIDTH - 2 * width),
    marginHorizontal: 0,
  },
});

export const betweenWords = titleBesideWord();

function bar(backgroundColor: string, borderBottomColor: string) {
  return StyleSheet.flatten({
    backgroundColor,
    borderBottomColor,
    borderBottomWidth: 1,
    elevation: 0,
    boxShadow: 'none',
  });
}
