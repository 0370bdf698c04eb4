import {execFileSync} from 'node:child_process';
import {readFileSync, rmSync} from 'node:fs';
import {join} from 'node:path';
import {appManifest} from '@/app/startup/appManifest';

const folders: string[] = [];

/** Writes the projects of an installation, and returns their folder. */
const write = (settings: object = {}) => {
  const command = [join(__dirname, 'nativeProjects.mjs'), JSON.stringify(settings)];
  const folder = execFileSync('node', command, {encoding: 'utf8'}).trim().split('\n').pop()!;
  folders.push(folder);
  return folder;
};

let folder: string;
const read = (path: string, from = folder) => readFileSync(join(from, path), 'utf8');
const found = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, name]) => name).sort();

beforeAll(() => void (folder = write()), 30_000);
afterAll(() => folders.forEach(path => rmSync(path, {recursive: true, force: true})));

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

test('shops offer the application to tablets, and no other application joins its task on Android', () => {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  expect(
    found(manifest, /uses-feature android:name="android\.hardware\.([\w.]+)" .*required="false"/g),
  ).toEqual(['camera', 'camera.autofocus', 'location', 'telephony']);
  expect(manifest).toMatch(/<application [^>]*android:taskAffinity=""/);
});

test('the web view of Android neither asks for the camera on behalf of a page nor keeps what a private one stored', () => {
  const folder = 'node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview';
  const client = read(`${folder}/RNCWebChromeClient.java`);
  expect(client).toContain('RESOURCE_VIDEO_CAPTURE');
  expect(client).not.toContain('androidPermission = Manifest.permission.CAMERA');
  const [, incognito = ''] = read(`${folder}/RNCWebViewManagerImpl.kt`).split('fun setIncognito');
  expect(incognito.split('\n    }')[0]).toContain('WebStorage.getInstance().deleteAllData()');
});

test('the parts that the system draws are light like the application, also on a phone in dark mode', () => {
  const program = read('android/app/src/main/java/com/vantrelo/business/MainApplication.kt');
  const [, start = ''] = program.split('fun onCreate()');
  expect(start.split('loadReactNative')[0]).toMatch(/setDefaultNightMode\([\w.]+\.MODE_NIGHT_NO\)/);
  expect(read('ios/HelloWorld/Info.plist')).toMatch(/UIUserInterfaceStyle<\/key>\s*<string>Light/);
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

test('both phones start the component that the application registers', () => {
  const {name} = appManifest;
  expect(read('android/app/src/main/java/com/vantrelo/business/MainActivity.kt')).toContain(`= "${name}"`);
  // The scene, without which newer iPhones end the application at once, asks its delegate for the name.
  expect(read('ios/HelloWorld/Info.plist')).toContain('EXExpoAppSceneDelegate');
  expect(read('ios/HelloWorld/AppDelegate.swift')).toContain(`reactNativeFactoryModuleName = "${name}"`);
});

/** The packages whose native part the projects of a folder build for a phone. */
const linkedFor = (platform: string, from: string): string[] => {
  const link = "require('expo/bin/autolinking')";
  const command = ['--eval', link, 'expo-modules-autolinking', 'react-native-config', '--json', '--platform'];
  const output = execFileSync('node', [...command, platform], {cwd: from, encoding: 'utf8'});
  return Object.keys(JSON.parse(output).dependencies);
};

test('reCAPTCHA is built where an installation has a key for it, with all that it needs', () => {
  const name = '@google-cloud/recaptcha-enterprise-react-native';
  const withKeys = write({recaptcha: {siteKeyAndroid: 'a', siteKeyIos: 'i'}});
  for (const platform of ['android', 'ios']) {
    const others = linkedFor(platform, folder);
    expect(others).toContain('react-native-webview');
    expect(linkedFor(platform, withKeys)).toEqual([name, ...others]);
  }

  const gradle = read('android/app/build.gradle', withKeys);
  expect(gradle).toMatch(/^android \{[^]*?^    compileOptions \{\s*coreLibraryDesugaringEnabled true/m);
  expect(gradle).toMatch(
    /^dependencies \{[^]*?^    coreLibraryDesugaring\("com.android.tools:desugar_jdk_libs:/m,
  );
  // Later versions leave this to build tools that this React Native does not have yet.
  expect(read(`node_modules/${name}/android/build.gradle`)).toContain('apply plugin: "kotlin-android"');

  const frameworks = (from: string) =>
    JSON.parse(read('ios/Podfile.properties.json', from))['ios.useFrameworks'];
  expect([frameworks(folder), frameworks(withKeys)]).toEqual([undefined, 'static']);
}, 30_000);
