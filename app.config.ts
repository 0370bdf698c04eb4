import {existsSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import type {ExpoConfig} from 'expo/config';
import {require as load} from 'tsx/cjs/api';
import type {MessageKey} from './src/catalogue';

const {readDeployment}: typeof import('./src/foundation/config/deploymentFile') = load(
  './src/foundation/config/deploymentFile.ts',
  __filename,
);

const {LanguageType}: typeof import('./src/foundation/enums/app') = load(
  './src/foundation/enums/app.ts',
  __filename,
);

const inProject = (path: string) => join(__dirname, path);

function loadDeployment() {
  // Each journey has a demonstration service of its own, at the default addresses.
  if (process.env.VANTRELO_FOR_JOURNEYS) return readDeployment(undefined).deployment;
  const file = inProject('deployment.json');
  const text = existsSync(file) ? readFileSync(file, 'utf8') : undefined;
  // Android Studio and Xcode do not set NODE_ENV, so a build without it counts as a release.
  const isRelease = !['development', 'test'].includes(process.env.NODE_ENV ?? '');
  const {deployment, problem} = readDeployment(
    text,
    {
      host: process.env.VANTRELO_SERVICE_HOST,
      chinaPort: process.env.VANTRELO_PORT_CHINA,
      internationalPort: process.env.VANTRELO_PORT_INTERNATIONAL,
    },
    isRelease,
  );
  if (problem && isRelease)
    throw new Error(`The build has stopped, because deployment.json contains an error. ${problem}`);
  // Several processes of a build read this file. Only the first one reports the error.
  if (problem && !process.env.VANTRELO_DEPLOYMENT_REPORTED) {
    process.env.VANTRELO_DEPLOYMENT_REPORTED = 'yes';
    console.error(
      `The application uses the demonstration service, because deployment.json contains an error. ${problem}`,
    );
  }
  return deployment;
}

const findImage = (name: string) => {
  const path = `src/resources/assets/${name}.png`;
  return existsSync(inProject(path)) ? path : undefined;
};

/** Link schemes of map applications and the telephone. The application checks which of them are installed. */
const androidLinks = ['tel', 'baidumap', 'amapuri', 'google.navigation'];
const iosLinks = ['baidumap', 'iosamap', 'comgooglemaps', 'maps'];

const languages = Object.values(LanguageType).map(({code}) => code);

/** For each permission, the message key of the text with which an iPhone explains its prompt. */
const permissionTexts = {
  NSBluetoothAlwaysUsageDescription: 'system_permission17',
  NSCameraUsageDescription: 'system_permission6',
  NSLocationWhenInUseUsageDescription: 'system_permission2',
  NSPhotoLibraryAddUsageDescription: 'system_permission27',
  NSPhotoLibraryUsageDescription: 'system_permission24',
} satisfies Record<string, MessageKey>;

/** Permissions that `expo-location` adds to the iPhone project by default. The application does not need them. */
const unusedOnIphones = {
  locationAlwaysAndWhenInUsePermission: false,
  locationAlwaysPermission: false,
  motionUsagePermission: false,
};

/** Hardware that belongs to the permissions below, but that the application does not require. */
const optionalHardware = ['camera', 'camera.autofocus', 'location', 'telephony'];

const deployment = loadDeployment();

/** The configuration of Expo, which also contains the settings of this installation from `deployment.json`. */
const config: ExpoConfig = {
  name: 'Vantrelo',
  slug: 'vantrelo',
  version: '1.0.0',
  orientation: 'portrait',
  icon: findImage('icon'),
  experiments: {reactCompiler: true},
  web: {bundler: 'metro', output: 'single', favicon: findImage('favicon')},
  ios: {
    bundleIdentifier: 'com.vantrelo.business',
    buildNumber: '1',
    infoPlist: {LSApplicationQueriesSchemes: iosLinks},
  },
  android: {
    package: 'com.vantrelo.business',
    versionCode: 1,
    adaptiveIcon: {foregroundImage: findImage('adaptive-icon'), backgroundColor: '#399C9F'},
    permissions: [
      'CAMERA',
      'WRITE_EXTERNAL_STORAGE',
      'ACCESS_FINE_LOCATION',
      'ACCESS_COARSE_LOCATION',
      'NEARBY_WIFI_DEVICES',
      'BLUETOOTH_SCAN',
      'BLUETOOTH_CONNECT',
      'CALL_PHONE',
      'POST_NOTIFICATIONS',
    ].map(permission => `android.permission.${permission}`),
    blockedPermissions: [
      // The template of the native project contains this permission, for the error screen of development builds.
      'SYSTEM_ALERT_WINDOW',
      // Packages add these permissions. Users select images in the picker of the system, which does not need them.
      'READ_EXTERNAL_STORAGE',
      'READ_MEDIA_VISUAL_USER_SELECTED',
    ].map(permission => `android.permission.${permission}`),
  },
  plugins: [
    ['expo-camera', {microphonePermission: false, recordAudioAndroid: false}],
    ['expo-image-picker', {microphonePermission: false}],
    ['expo-media-library', {granularPermissions: []}],
    ['expo-location', unusedOnIphones],
    ['expo-splash-screen', {backgroundColor: '#FFFFFF', image: findImage('splash-icon'), imageWidth: 200}],
    ['expo-secure-store', {faceIDPermission: false}],
    ['expo-localization', {supportedLocales: {android: languages}}],
    'expo-font',
    'expo-asset',
    'expo-sharing',
    ['./plugins/withComponentName', {name: 'oem-talvrin'}],
    ['./plugins/withPermissionTexts', {permissionTexts}],
    './plugins/withPatchedWebView',
    './plugins/withUnsignedReleases',
    './plugins/withEmptyTaskAffinity',
    './plugins/withLightSystemDialogs',
    ['./plugins/withOptionalHardware', {features: optionalHardware}],
    ['./plugins/withLinkQueries', {schemes: androidLinks}],
    // Only reCAPTCHA needs this. Without a key, it is not part of the build; see react-native.config.js.
    ...(deployment.recaptcha.siteKeyAndroid ? ['./plugins/withDesugaring'] : []),
    [
      'expo-build-properties',
      {
        ios: {
          // Applications that are built with Xcode 27 or later do not start without scenes.
          enableSceneSupport: true,
          ...(deployment.recaptcha.siteKeyIos && {useFrameworks: 'static'}),
        },
      },
    ],
  ],
  extra: {deployment},
};

export default config;
