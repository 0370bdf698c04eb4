/**
 * Runs after each installation of the packages, and changes two places in the source of the web view of Android, which
 * the native build compiles. It lets every page use the camera as soon as the application itself may, and has no
 * setting against it. And its setting for pages that are to leave nothing removes their cookies alone.
 */
import {readFileSync, writeFileSync} from 'node:fs';
import replaceText from '../plugins/replaceText.js';
import {root} from './tools.mjs';

const folder = `${root}/node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview`;

function change(name, before, after) {
  const file = {modResults: {contents: readFileSync(`${folder}/${name}`, 'utf8')}};
  replaceText(file, before, after);
  writeFileSync(`${folder}/${name}`, file.modResults.contents);
}

change(
  'RNCWebChromeClient.java',
  'androidPermission = Manifest.permission.CAMERA;',
  '// No page gets the camera.',
);

const removal = 'CookieManager.getInstance().removeAllCookies(null);';
change(
  'RNCWebViewManagerImpl.kt',
  removal,
  `${removal}\n        android.webkit.WebStorage.getInstance().deleteAllData()`,
);
