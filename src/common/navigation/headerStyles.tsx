/** How the headers of the root stack look. */
import {HeaderBackground, HeaderTitle} from '@react-navigation/elements';
import {Header, type StackHeaderProps, type StackNavigationOptions} from '@react-navigation/stack';
import {StyleSheet} from 'react-native';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {isiOS} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {HeaderBackButton} from './HeaderBackButton';

const titleStyle = {fontSize: LabelFont.font17.fontSize, fontWeight: 'bold', textAlign: 'center'} as const;

/** The navigator's own header. A title with nothing at its right goes on up to the edge. */
const PageHeader = ({options, ...header}: StackHeaderProps) => (
  <Header {...header} options={options.headerRight ? options : {...options, ...roomAtRight(spacing.s16)}} />
);

/** The title white on the theme colour, the way back at its left. */
export const themedHeader: StackNavigationOptions = {
  title: '',
  header: header => <PageHeader {...header} />,
  // As without a `header`: on iPhones one stays in its place while the pages move.
  headerMode: isiOS() ? 'float' : 'screen',
  // A long title goes on in a second line.
  headerTitle: title => <HeaderTitle {...title} numberOfLines={2} />,
  headerTitleAlign: 'center',
  headerTitleAllowFontScaling: true,
  headerTitleStyle: {...titleStyle, color: ColorPalette.white},
  // The title has all the room between its neighbours, and stands in the middle as long as that is wide enough.
  headerTitleContainerStyle: {flexShrink: 1, maxWidth: '100%', marginHorizontal: 0},
  headerLeft: () => <HeaderBackButton backButtonColor={ColorPalette.white} />,
  ...roomAtLeft(spacing.s16 + touchTarget),
  ...roomAtRight(touchTarget),
  headerStyle: bar(ThemePalette.themeColor, ThemePalette.themeColor),
  gestureEnabled: true,
  animation: isiOS() ? 'default' : 'none',
};

/** The same, set off from a page of the background colour. */
export const borderedHeader: StackNavigationOptions = {
  headerStyle: bar(ThemePalette.themeColor, ColorPalette.backgroundColor),
};

/** Without a header. Only on iPhones such a page can be swiped away. */
export const headless: StackNavigationOptions = {headerShown: false, gestureEnabled: isiOS()};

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

/** What stands at the left of the title is this wide, with its margins. */
export function roomAtLeft(width: number): StackNavigationOptions {
  return {headerLeftContainerStyle: {flexShrink: 0, minWidth: width}};
}

export function roomAtRight(width: number): StackNavigationOptions {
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
