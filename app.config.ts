/** What the build tools need to know of the application, and the settings of this installation. */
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

function installation() {
  // Journeys bring a service of their own, at the usual place.
  if (process.env.VANTRELO_FOR_JOURNEYS) return readDeployment(undefined).deployment;
  const file = inProject('deployment.json');
  const text = existsSync(file) ? readFileSync(file, 'utf8') : undefined;
  // Android Studio and Xcode do not say what they build, so all but what is surely none may be a release.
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
  if (problem && isRelease) throw new Error(`Nothing is built: deployment.json has a fault. ${problem}`);
  // The build tools read this file several times, in several processes; one message is enough.
  if (problem && !process.env.VANTRELO_DEPLOYMENT_REPORTED) {
    process.env.VANTRELO_DEPLOYMENT_REPORTED = 'yes';
    console.error(
      `The demonstration service takes the place of yours: deployment.json has a fault. ${problem}`,
    );
  }
  return deployment;
}

const picture = (name: string) => {
  const path = `src/resources/assets/${name}.png`;
  return existsSync(inProject(path)) ? path : undefined;
};

/** Of map applications and the telephone: whether a phone has them decides what is offered. */
const androidLinks = ['tel', 'baidumap', 'amapuri', 'google.navigation'];
const iosLinks = ['baidumap', 'iosamap', 'comgooglemaps', 'maps'];

const languages = Object.values(LanguageType).map(({code}) => code);

/** The messages that tell the user of an iPhone what the application needs each of these for. */
const purposes = {
  NSBluetoothAlwaysUsageDescription: 'system_permission17',
  NSCameraUsageDescription: 'system_permission6',
  NSLocationWhenInUseUsageDescription: 'system_permission2',
  NSPhotoLibraryAddUsageDescription: 'system_permission27',
  NSPhotoLibraryUsageDescription: 'system_permission24',
} satisfies Record<string, MessageKey>;

/** Packages ask for these unless they are told not to; the application does without. */
const unusedOnIphones = {
  locationAlwaysAndWhenInUsePermission: false,
  locationAlwaysPermission: false,
  motionUsagePermission: false,
};

/** What permissions are for, and a phone or tablet may still lack. */
const optionalHardware = ['camera', 'camera.autofocus', 'location', 'telephony'];

const deployment = installation();

const config: ExpoConfig = {
  name: 'Vantrelo',
  slug: 'vantrelo',
  version: '1.0.0',
  orientation: 'portrait',
  icon: picture('icon'),
  experiments: {reactCompiler: true},
  web: {bundler: 'metro', output: 'single', favicon: picture('favicon')},
  ios: {
    bundleIdentifier: 'com.vantrelo.business',
    buildNumber: '1',
    infoPlist: {LSApplicationQueriesSchemes: iosLinks},
  },
  android: {
    package: 'com.vantrelo.business',
    versionCode: 1,
    adaptiveIcon: {foregroundImage: picture('adaptive-icon'), backgroundColor: '#399C9F'},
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
      // The native projects are made with it, for the error screen of development builds.
      'SYSTEM_ALERT_WINDOW',
      // Packages bring these along; the system's own picker hands over the pictures that are chosen.
      'READ_EXTERNAL_STORAGE',
      'READ_MEDIA_VISUAL_USER_SELECTED',
    ].map(permission => `android.permission.${permission}`),
  },
  plugins: [
    ['expo-camera', {microphonePermission: false, recordAudioAndroid: false}],
    ['expo-image-picker', {microphonePermission: false}],
    ['expo-media-library', {granularPermissions: []}],
    ['expo-location', unusedOnIphones],
    ['expo-splash-screen', {backgroundColor: '#FFFFFF', image: picture('splash-icon'), imageWidth: 200}],
    ['expo-secure-store', {faceIDPermission: false}],
    ['expo-localization', {supportedLocales: {android: languages}}],
    'expo-font',
    'expo-asset',
    'expo-sharing',
    ['./plugins/withComponentName', {name: 'oem-talvrin'}],
    ['./plugins/withPurposes', {purposes}],
    './plugins/withClosedWebViews',
    './plugins/withUnsignedReleases',
    './plugins/withOwnTask',
    './plugins/withLightSystem',
    ['./plugins/withOptionalHardware', {features: optionalHardware}],
    ['./plugins/withLinkQueries', {schemes: androidLinks}],
    // reCAPTCHA needs more of a build than all else. Without a key it stays out; see react-native.config.js.
    ...(deployment.recaptcha.siteKeyAndroid ? ['./plugins/withDesugaring'] : []),
    [
      'expo-build-properties',
      {
        ios: {
          // Built with Xcode 27 or later, an application without scenes does not start.
          enableSceneSupport: true,
          ...(deployment.recaptcha.siteKeyIos && {useFrameworks: 'static'}),
        },
      },
    ],
  ],
  extra: {deployment},
};

export default config;
