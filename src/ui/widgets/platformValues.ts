/** On what the application runs, and how large its window was when it started. */
import {Platform} from 'react-native';
import {WINDOW_HEIGHT, WINDOW_WIDTH} from '@/theme/screen';

export const PlatformEnum = {IOS: 'ios', Android: 'android', Unknow: 'unknow'} as const;

export const SystemMeasureFeild = {screenWidth: WINDOW_WIDTH, screenHeight: WINDOW_HEIGHT} as const;

/** The browser counts as Android. */
export function platform(): (typeof PlatformEnum)[keyof typeof PlatformEnum] {
  if (Platform.OS === 'ios') return PlatformEnum.IOS;
  return Platform.OS === 'android' || Platform.OS === 'web' ? PlatformEnum.Android : PlatformEnum.Unknow;
}
