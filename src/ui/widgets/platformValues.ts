import {Platform} from 'react-native';
import {WINDOW_HEIGHT, WINDOW_WIDTH} from '@/theme/screen';

export const PlatformEnum = {IOS: 'ios', Android: 'android', Unknow: 'unknow'} as const;

/** The size of the window when the application started, in points. */
export const SystemMeasureFeild = {screenWidth: WINDOW_WIDTH, screenHeight: WINDOW_HEIGHT} as const;

/** Returns the platform. A browser counts as Android. */
export function platform(): (typeof PlatformEnum)[keyof typeof PlatformEnum] {
  if (Platform.OS === 'ios') return PlatformEnum.IOS;
  return Platform.OS === 'android' || Platform.OS === 'web' ? PlatformEnum.Android : PlatformEnum.Unknow;
}
