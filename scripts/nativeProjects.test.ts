/*
 * Checks the generated Android and Xcode projects as text, without building them. Before the
 * tests, a child process runs the generator once with an empty deployment, and the tests then read
 * files below the folder whose path it printed. The reCAPTCHA test generates a second project with
 * keys and compares it with this shared one. Each generated folder is recorded when it is created,
 * and deleted after the last test.
 */
import {execFileSync} from 'node:child_process';
import {readFileSync, rmSync} from 'node:fs';
import {join} from 'node:path';
import {appManifest} from '@/app/startup/appManifest';

const folders: string[] = [];

/** Writes the native projects for the settings of a `deployment.json`, and returns their folder. */
const writeProjects = (deployment: object = {}) => {
  // Even the default settings become the non-empty text `{}`, so the generator writes a
  // `deployment.json` in either case.
  const command = [join(__dirname, 'nativeProjects.mjs'), JSON.stringify(deployment)];
  // The path is the last line that the generator prints, so any output of its tools before that is
  // ignored. Without `trim`, the final line break would make `pop` return an empty string.
  const folder = execFileSync('node', command, {encoding: 'utf8'}).trim().split('\n').pop()!;
  folders.push(folder);
  return folder;
};

let folder: string;
/**
 * The default is evaluated at each call, so it finds the folder that `beforeAll` assigns later.
 */
const read = (path: string, from = folder) => readFileSync(join(from, path), 'utf8');
/**
 * Returns the first group of each match. Sorting makes the order in the file irrelevant, but
 * duplicates stay, so an entry that is declared twice fails a comparison. The pattern needs the
 * flag `g`, or `matchAll` throws.
 */
const findAll = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, name]) => name).sort();

// `void` discards the assigned path, because Jest expects a hook to return a promise or nothing.
// Generating the projects may exceed Jest's default limit of five seconds.
beforeAll(() => void (folder = writeProjects()), 30_000);
afterAll(() => folders.forEach(path => rmSync(path, {recursive: true, force: true})));

test('the Android project contains only the permissions that the application uses', () => {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  // The lookahead skips permissions that the manifest lists only to remove them, if
  // `node="remove"` follows on the same line.
  expect(
    findAll(manifest, /uses-permission android:name="android\.permission\.(\w+)"(?!.*node="remove")/g),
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
  // The rules in this file exclude the secure store from backups.
  expect(manifest).toContain('android:dataExtractionRules="@xml/secure_store_data_extraction_rules"');
});

test('the Android project requires no hardware that tablets lack, and does not let other applications join its task', () => {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  // Finds only features that are marked as optional. If one of these four became required, it
  // would drop out of the list and the comparison would fail.
  expect(
    findAll(manifest, /uses-feature android:name="android\.hardware\.([\w.]+)" .*required="false"/g),
  ).toEqual(['camera', 'camera.autofocus', 'location', 'telephony']);
  expect(manifest).toMatch(/<application [^>]*android:taskAffinity=""/);
});

test('the Android web view does not let pages use the camera, and deletes the stored data of private pages', () => {
  const folder = 'node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview';
  const client = read(`${folder}/RNCWebChromeClient.java`);
  expect(client).toContain('RESOURCE_VIDEO_CAPTURE');
  expect(client).not.toContain('androidPermission = Manifest.permission.CAMERA');
  // Keeps the text from the setter to the first closing brace with an indentation of four spaces,
  // so a call elsewhere in the file does not count. If the setter is missing, the empty default
  // lets the expectation fail with a readable message.
  const [, incognito = ''] = read(`${folder}/RNCWebViewManagerImpl.kt`).split('fun setIncognito');
  expect(incognito.split('\n    }')[0]).toContain('WebStorage.getInstance().deleteAllData()');
});

test('system dialogs are light, like the application, even if the phone is in dark mode', () => {
  const program = read('android/app/src/main/java/com/vantrelo/business/MainApplication.kt');
  const [, start = ''] = program.split('fun onCreate()');
  // Only the code between the start of `onCreate` and `loadReactNative` counts, so the mode has to
  // be set before React Native loads.
  expect(start.split('loadReactNative')[0]).toMatch(/setDefaultNightMode\([\w.]+\.MODE_NIGHT_NO\)/);
  expect(read('ios/HelloWorld/Info.plist')).toMatch(/UIUserInterfaceStyle<\/key>\s*<string>Light/);
});

test('Android releases are not signed with the public debug key', () => {
  const [, buildTypes = ''] = read('android/app/build.gradle').split('buildTypes {');
  // The first part ends where the release block begins, and the second continues beyond that
  // block. The check for `minifyEnabled` confirms that the split found the settings of the
  // release.
  const [debug, release] = buildTypes.split('release {');
  expect(debug).toContain('signingConfigs.debug');
  expect(release).toContain('minifyEnabled');
  expect(release).not.toContain('signingConfig');
});

test('the iPhone project explains each permission prompt in all 18 languages', () => {
  // Sorted in the same way as the result of `findAll`, which puts `PhotoLibrary` before
  // `PhotoLibraryAdd`.
  const uses = ['BluetoothAlways', 'Camera', 'LocationWhenInUse', 'PhotoLibraryAdd', 'PhotoLibrary'].sort();
  const list = read('ios/HelloWorld/Info.plist');
  expect(findAll(list, /<key>NS(\w+)UsageDescription/g)).toEqual(uses);

  // The first pattern cuts out the array, across line breaks. The second takes the text between
  // two tags, such as `pt-BR` from `<string>pt-BR</string>`, and ignores the white space between
  // elements.
  const languages = findAll(
    /CFBundleLocalizations<\/key>\s*<array>([^]*?)<\/array>/.exec(list)![1]!,
    />([\w-]+)</g,
  );
  expect(languages).toHaveLength(18);
  for (const language of languages) {
    const texts = read(`ios/HelloWorld/Supporting/${language}.lproj/InfoPlist.strings`);
    // Each explanation needs at least one character and has to fill its own line. Quotation marks
    // inside it must be escaped.
    expect(findAll(texts, /^NS(\w+)UsageDescription = "(?:[^"\\]|\\.)+";$/gm)).toEqual(uses);
  }
  expect(
    findAll(read('android/app/src/main/res/xml/locales_config.xml'), /android:name="(\w+)"/g),
  ).toHaveLength(18);
});

test('the native projects start the component that the application registers', () => {
  const {name} = appManifest;
  expect(read('android/app/src/main/java/com/vantrelo/business/MainActivity.kt')).toContain(`= "${name}"`);
  // iOS starts the application through this scene delegate, which reads the name of the component from `AppDelegate`.
  expect(read('ios/HelloWorld/Info.plist')).toContain('EXExpoAppSceneDelegate');
  expect(read('ios/HelloWorld/AppDelegate.swift')).toContain(`reactNativeFactoryModuleName = "${name}"`);
});

/** Returns the packages whose native code is part of the project for a platform. */
const getLinkedPackages = (platform: string, from: string): string[] => {
  const link = "require('expo/bin/autolinking')";
  const command = ['--eval', link, 'expo-modules-autolinking', 'react-native-config', '--json', '--platform'];
  // The working directory decides which project is examined, and the keys of `dependencies` are
  // the package names.
  const output = execFileSync('node', [...command, platform], {cwd: from, encoding: 'utf8'});
  return Object.keys(JSON.parse(output).dependencies);
};

test('the native projects contain reCAPTCHA, and its build settings, only if there are keys for it', () => {
  const name = '@google-cloud/recaptcha-enterprise-react-native';
  const withKeys = writeProjects({recaptcha: {siteKeyAndroid: 'a', siteKeyIos: 'i'}});
  for (const platform of ['android', 'ios']) {
    const others = getLinkedPackages(platform, folder);
    expect(others).toContain('react-native-webview');
    // The keys add exactly one package, ahead of the others. As package names are unique, this
    // also fails if the project without keys already contains it.
    expect(getLinkedPackages(platform, withKeys)).toEqual([name, ...others]);
  }

  const gradle = read('android/app/build.gradle', withKeys);
  // The indentation after `^` ties the setting to a `compileOptions` block directly inside
  // `android`, not to one nested deeper.
  expect(gradle).toMatch(/^android \{[^]*?^    compileOptions \{\s*coreLibraryDesugaringEnabled true/m);
  expect(gradle).toMatch(
    /^dependencies \{[^]*?^    coreLibraryDesugaring\("com.android.tools:desugar_jdk_libs:/m,
  );
  // Later versions of the package do not contain this line. They need newer build tools than this version of React
  // Native provides.
  expect(read(`node_modules/${name}/android/build.gradle`)).toContain('apply plugin: "kotlin-android"');

  const frameworks = (from: string) =>
    JSON.parse(read('ios/Podfile.properties.json', from))['ios.useFrameworks'];
  // Without keys the property is absent, hence `undefined`.
  expect([frameworks(folder), frameworks(withKeys)]).toEqual([undefined, 'static']);
}, 30_000);
