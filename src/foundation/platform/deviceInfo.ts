/** Versions of the application and of the system that it runs on. */
import {nativeApplicationVersion, nativeBuildVersion} from 'expo-application';
import Constants from 'expo-constants';
import {Platform} from 'react-native';
import {isiOS} from '@/theme/screen';
import {systemVersion} from './systemVersion';

// In a browser, no application is installed, so the versions come from the build configuration.
const {expoConfig} = Constants;

export const getVersionName = (): string => nativeApplicationVersion ?? expoConfig?.version ?? '';
export const getVersionNameWithV = (): string => `V${getVersionName()}`;
export const getVersionNumber = (): string =>
  nativeBuildVersion ?? String(expoConfig?.android?.versionCode ?? 1);

/** The service accepts no other names, so a browser sends `android`. */
export const osName = isiOS() ? 'ios' : 'android';
export const osVersion = systemVersion || String(Platform.Version ?? '');

const isAndroidFrom = (apiLevel: number) => Platform.OS === 'android' && Number(Platform.Version) >= apiLevel;

export const checkIsAndroid12 = (): boolean => isAndroidFrom(31);
export const checkIsAndroid13 = (): boolean => isAndroidFrom(33);
