/**
 * Converts sizes of the design, which is made for 375 x 667 points, to sizes on this screen. The screen is measured
 * once when the application starts. Rotating the phone or resizing the window does not change the values.
 */
import {PixelRatio, Platform, StatusBar} from 'react-native';
import {appColumnSize, appScreenSize, appWindowSize} from './appWindow';

const DESIGN_WIDTH = 375;
const DESIGN_HEIGHT = 667;

export const deviceWidth = appWindowSize.width;
export const deviceHeight = appWindowSize.height;
export const WINDOW_WIDTH = deviceWidth;
export const WINDOW_HEIGHT = deviceHeight;
export const SCREEN_WIDTH = appScreenSize.width;
export const SCREEN_HEIGHT = appScreenSize.height;

const pixelRatio = PixelRatio.get();
/** The text size that the user has selected in the system settings. 1 is the normal size. */
export const systemFontScale = PixelRatio.getFontScale();
const widthScale = deviceWidth / DESIGN_WIDTH;
/** The height is ignored for a column (see `column.ts`), since its width already depends on its height. */
const designScale = appColumnSize ? widthScale : Math.min(deviceHeight / DESIGN_HEIGHT, widthScale);

/** Converts a length of the design to whole points on this screen. */
export const scaleSize = (size: number): number => Math.round(size * designScale);

/**
 * Converts a font size or a line height of the design to this screen, rounded to whole pixels. The system multiplies
 * both by `systemFontScale`, so they are divided by it here. Thus all texts keep the proportions of the design.
 */
export const setFontSize = (size: number): number =>
  Math.round(((size * designScale + 0.5) * pixelRatio) / systemFontScale) / pixelRatio;

export const isiOS = (): boolean => Platform.OS === 'ios';

/** True on Android and in the browser. */
export const isAndroid = (): boolean => !isiOS();

/** Returns whether this is one of the first iPhones with a notch, which have no home button. */
export const isiPhoneX = (): boolean =>
  isiOS() && ((deviceWidth === 375 && deviceHeight === 812) || (deviceWidth === 414 && deviceHeight === 896));

/** Returns the height including the status bar, which tall Android phones do not count as a part of the window. */
export const getDeviceRealHeight = (): number =>
  isAndroid() && deviceHeight / deviceWidth > 1.8
    ? deviceHeight + (StatusBar.currentHeight ?? 0)
    : deviceHeight;

export const System = {
  isIOS: isiOS(),
  /** The size of one pixel in points. */
  onePixel: 1 / pixelRatio,
  screenWidth: deviceWidth,
  screenHeight: deviceHeight,
  navBarHeight: 50,
  navBarPaddingTop: 0,
} as const;
