import {execFileSync} from 'node:child_process';
import {readFileSync, rmSync} from 'node:fs';
import {join} from 'node:path';

let folder: string;
const read = (path: string) => readFileSync(join(folder, path), 'utf8');
const found = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, name]) => name).sort();

beforeAll(() => {
  const output = execFileSync('node', [join(__dirname, 'nativeProjects.mjs')], {encoding: 'utf8'});
  folder = output.trim().split('\n').pop()!;
}, 30_000);
afterAll(() => rmSync(folder, {recursive: true, force: true}));

test('an Android phone is asked for what the application uses, and for nothing else', () => {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  expect(
    found(manifest, /uses-permission android:name="android\.permission\.(\w+)"(?!.*node="remove")/g),
  ).toEqual([
    'ACCESS_COARSE_LOCATION',
    'ACCESS_FINE_LOCATION',
    'BLUETOOTH_CONNECT',
    'BLUETOOTH_SCAN',
    'CALL_PHONE',
    'CAMERA',
    'INTERNET',
    'NEARBY_WIFI_DEVICES',
    'POST_NOTIFICATIONS',
    'VIBRATE',
    'WRITE_EXTERNAL_STORAGE',
  ]);
  // The rules that leave the store for secrets out of backups.
  expect(manifest).toContain('android:dataExtractionRules="@xml/secure_store_data_extraction_rules"');
});

test('the web view of Android never asks the phone for the camera on behalf of a page', () => {
  const client = 'android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java';
  const source = read(`node_modules/react-native-webview/${client}`);
  expect(source).toContain('RESOURCE_VIDEO_CAPTURE');
  expect(source).not.toContain('androidPermission = Manifest.permission.CAMERA');
});

test('a release for Android is not signed with the key that everybody has', () => {
  const [, buildTypes = ''] = read('android/app/build.gradle').split('buildTypes {');
  const [debug, release] = buildTypes.split('release {');
  expect(debug).toContain('signingConfigs.debug');
  expect(release).toContain('minifyEnabled');
  expect(release).not.toContain('signingConfig');
});

test('an iPhone is asked for what the application uses, in each of its languages', () => {
  const uses = ['BluetoothAlways', 'Camera', 'LocationWhenInUse', 'PhotoLibraryAdd', 'PhotoLibrary'].sort();
  const list = read('ios/HelloWorld/Info.plist');
  expect(found(list, /<key>NS(\w+)UsageDescription/g)).toEqual(uses);

  const languages = found(
    /CFBundleLocalizations<\/key>\s*<array>([^]*?)<\/array>/.exec(list)![1]!,
    />([\w-]+)</g,
  );
  expect(languages).toHaveLength(18);
  for (const language of languages) {
    const texts = read(`ios/HelloWorld/Supporting/${language}.lproj/InfoPlist.strings`);
    expect(found(texts, /^NS(\w+)UsageDescription = "(?:[^"\\]|\\.)+";$/gm)).toEqual(uses);
  }
  expect(
    found(read('android/app/src/main/res/xml/locales_config.xml'), /android:name="(\w+)"/g),
  ).toHaveLength(18);
});
