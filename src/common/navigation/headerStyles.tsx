/** Options for the headers of `RootStack`. */
import {HeaderBackground, HeaderTitle} from '@react-navigation/elements';
import {Header, type StackHeaderProps, type StackNavigationOptions} from '@react-navigation/stack';
import {StyleSheet} from 'react-native';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {isiOS} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {HeaderBackButton} from './HeaderBackButton';

const titleStyle = {fontSize: LabelFont.font17.fontSize, fontWeight: 'bold', textAlign: 'center'} as const;

/** The header of React Navigation. Without buttons on the right, the title can use the space up to the edge. */
const PageHeader = ({options, ...header}: StackHeaderProps) => (
  <Header
    {...header}
    options={options.headerRight ? options : {...options, ...reserveHeaderRight(spacing.s16)}}
  />
);

/** A white title on the theme colour, with a back button. */
export const themedHeader: StackNavigationOptions = {
  title: '',
  header: header => <PageHeader {...header} />,
  // React Navigation uses the same values by default, but not for a custom `header`.
  headerMode: isiOS() ? 'float' : 'screen',
  headerTitle: title => <HeaderTitle {...title} numberOfLines={2} />,
  headerTitleAlign: 'center',
  headerTitleAllowFontScaling: true,
  headerTitleStyle: {...titleStyle, color: ColorPalette.white},
  // The title can use all space between the buttons, and is centred if there is enough.
  headerTitleContainerStyle: {flexShrink: 1, maxWidth: '100%', marginHorizontal: 0},
  headerLeft: () => <HeaderBackButton backButtonColor={ColorPalette.white} />,
  ...reserveHeaderLeft(spacing.s16 + touchTarget),
  ...reserveHeaderRight(touchTarget),
  headerStyle: bar(ThemePalette.themeColor, ThemePalette.themeColor),
  gestureEnabled: true,
  animation: isiOS() ? 'default' : 'none',
};

/** Adds a light bottom border to `themedHeader`. */
export const borderedHeader: StackNavigationOptions = {
  headerStyle: bar(ThemePalette.themeColor, ColorPalette.backgroundColor),
};

/** For screens without a header. Only iPhone users can close them with a swipe. */
export const hiddenHeader: StackNavigationOptions = {headerShown: false, gestureEnabled: isiOS()};

/** The back button returns to the previous screen, even if the route has the parameter `backTo`. */
export const headerIgnoringBackTo: StackNavigationOptions = {
  headerLeft: () => <HeaderBackButton ignoresBackTo backButtonColor={ColorPalette.white} />,
};

export const whiteHeader: StackNavigationOptions = {
  headerTitleStyle: {...titleStyle, color: ColorPalette.textTitleColor},
  headerStyle: bar(ThemePalette.white, ThemePalette.white),
  headerBackground: ({style}) => (
    <>
      <ThemedStatusBar color={ColorPalette.white} />
      <HeaderBackground style={style} />
    </>
  ),
  headerLeft: () => <HeaderBackButton />,
};

/** Reserves space on the left of the title for a button of this width, including its margins. */
export function reserveHeaderLeft(width: number): StackNavigationOptions {
  return {headerLeftContainerStyle: {flexShrink: 0, minWidth: width}};
}

export function reserveHeaderRight(width: number): StackNavigationOptions {
  return {headerRightContainerStyle: {flexShrink: 0, minWidth: width}};
}

function bar(backgroundColor: string, borderBottomColor: string) {
  return StyleSheet.flatten({
    backgroundColor,
    borderBottomColor,
    borderBottomWidth: 1,
    elevation: 0,
    boxShadow: 'none',
  });
}
