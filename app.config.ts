/** What the build tools need to know of the application, and the settings of this installation. */
import {existsSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import type {ExpoConfig} from 'expo/config';
import {require as load} from 'tsx/cjs/api';

const {readDeployment}: typeof import('./src/foundation/config/deploymentFile') = load(
  './src/foundation/config/deploymentFile.ts',
  __filename,
);

const inProject = (path: string) => join(__dirname, path);

function installation() {
  // Journeys bring a service of their own, at the usual place.
  if (process.env.VANTRELO_FOR_JOURNEYS) return readDeployment(undefined).deployment;
  const file = inProject('deployment.json');
  const text = existsSync(file) ? readFileSync(file, 'utf8') : undefined;
  const {deployment, problem} = readDeployment(text, {
    host: process.env.VANTRELO_SERVICE_HOST,
    chinaPort: process.env.VANTRELO_PORT_CHINA,
    internationalPort: process.env.VANTRELO_PORT_INTERNATIONAL,
  });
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

const camera = 'Vantrelo takes pictures of plants and scans the codes of devices.';
const photos = 'Vantrelo uses the pictures that you choose for plants, accounts and organisations.';
const whereabouts = 'Vantrelo finds the position of a plant and the way to it.';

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
    infoPlist: {
      LSApplicationQueriesSchemes: iosLinks,
      NSBluetoothAlwaysUsageDescription: 'Vantrelo connects to data loggers over Bluetooth.',
    },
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
    // The native projects are made with it, for the error screen of development builds.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
  },
  plugins: [
    ['expo-camera', {cameraPermission: camera, microphonePermission: false, recordAudioAndroid: false}],
    ['expo-image-picker', {photosPermission: photos, cameraPermission: camera, microphonePermission: false}],
    ['expo-media-library', {photosPermission: photos, savePhotosPermission: photos, granularPermissions: []}],
    ['expo-location', {locationWhenInUsePermission: whereabouts}],
    ['expo-splash-screen', {backgroundColor: '#FFFFFF', image: picture('splash-icon'), imageWidth: 200}],
    'expo-secure-store',
    'expo-localization',
    'expo-font',
    'expo-asset',
    'expo-sharing',
    ['./plugins/withComponentName', {name: 'oem-talvrin'}],
    ['./plugins/withLinkQueries', {schemes: androidLinks}],
  ],
  extra: {deployment: installation()},
};

export default config;
