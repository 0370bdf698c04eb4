/**
 * Turns the sizes of the design, drawn for 375 x 667 points, into sizes on this screen.
 * The measures are taken once at start; turning the phone or resizing the window does not change them.
 */
import {PixelRatio, Platform, StatusBar} from 'react-native';
import {appColumn, appScreen, appWindow} from './appWindow';

const DESIGN_WIDTH = 375;
const DESIGN_HEIGHT = 667;

export const deviceWidth = appWindow.width;
export const deviceHeight = appWindow.height;
export const WINDOW_WIDTH = deviceWidth;
export const WINDOW_HEIGHT = deviceHeight;
export const SCREEN_WIDTH = appScreen.width;
export const SCREEN_HEIGHT = appScreen.height;

const pixelRatio = PixelRatio.get();
/** The text size chosen in the system. */
export const fontScale = PixelRatio.getFontScale();
const widthScale = deviceWidth / DESIGN_WIDTH;
/** A column has the width that goes with its height. */
const designScale = appColumn ? widthScale : Math.min(deviceHeight / DESIGN_HEIGHT, widthScale);

/** A length of the design in whole points of this screen. */
export const scaleSize = (size: number): number => Math.round(size * designScale);

/**
 * A font size of the design on this screen's pixel grid. Dividing by the font scale cancels the text size
 * chosen in the system, so that texts keep the proportions of the design. Line heights need it as well, because the
 * system stretches them by the same scale.
 */
export const setFontSize = (size: number): number =>
  Math.round(((size * designScale + 0.5) * pixelRatio) / fontScale) / pixelRatio;

export const isiOS = (): boolean => Platform.OS === 'ios';

/** The browser counts as Android. */
export const isAndroid = (): boolean => !isiOS();

/** Whether this is one of the iPhones with a notch and a home bar in place of the home button. */
export const isiPhoneX = (): boolean =>
  isiOS() && ((deviceWidth === 375 && deviceHeight === 812) || (deviceWidth === 414 && deviceHeight === 896));

/** On tall Android phones the window leaves the status bar out; this height has it in. */
export const getDeviceRealHeight = (): number =>
  isAndroid() && deviceHeight / deviceWidth > 1.8
    ? deviceHeight + (StatusBar.currentHeight ?? 0)
    : deviceHeight;

export const System = {
  isIOS: isiOS(),
  /** One device pixel in points. */
  onePixel: 1 / pixelRatio,
  screenWidth: deviceWidth,
  screenHeight: deviceHeight,
  navBarHeight: 50,
  navBarPaddingTop: 0,
} as const;
