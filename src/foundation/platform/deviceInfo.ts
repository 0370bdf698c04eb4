/** What the application and its phone say about themselves. */
import {nativeApplicationVersion, nativeBuildVersion} from 'expo-application';
import Constants from 'expo-constants';
import {Platform} from 'react-native';
import {isiOS} from '@/theme/screen';
import {systemVersion} from './systemVersion';

// A browser has no installed version, so there the configuration of the build speaks.
const {expoConfig} = Constants;

export const getVersionName = (): string => nativeApplicationVersion ?? expoConfig?.version ?? '';
export const getVersionNameWithV = (): string => `V${getVersionName()}`;
export const getVersionNumber = (): string =>
  nativeBuildVersion ?? String(expoConfig?.android?.versionCode ?? 1);

/** The service knows two systems; a browser counts as Android. */
export const osName = isiOS() ? 'ios' : 'android';
export const osVersion = systemVersion || String(Platform.Version ?? '');

const isAndroidFrom = (apiLevel: number) => Platform.OS === 'android' && Number(Platform.Version) >= apiLevel;

export const checkIsAndroid12 = (): boolean => isAndroidFrom(31);
export const checkIsAndroid13 = (): boolean => isAndroidFrom(33);
