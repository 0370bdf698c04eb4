const {readFileSync, writeFileSync} = require('node:fs');
const {dirname, join} = require('node:path');
const replaceText = require('./replaceText');

const DELETE_COOKIES = 'CookieManager.getInstance().removeAllCookies(null);';
const changes = {
  'RNCWebChromeClient.java': [
    'androidPermission = Manifest.permission.CAMERA;',
    '// No page gets the camera.',
  ],
  'RNCWebViewManagerImpl.kt': [
    DELETE_COOKIES,
    `${DELETE_COOKIES}\n        android.webkit.WebStorage.getInstance().deleteAllData()`,
  ],
};

const SOURCE_FOLDER = 'android/src/main/java/com/reactnativecommunity/webview';

/**
 * Corrects the Android source of `react-native-webview`, which the native build compiles. Otherwise, every web page
 * could use the camera as soon as the application has the permission, and the `incognito` setting would delete only
 * cookies, but no other stored data.
 */
module.exports = (
  folder = join(dirname(require.resolve('react-native-webview/package.json')), SOURCE_FOLDER),
) => {
  for (const [name, [before, after]] of Object.entries(changes)) {
    const path = join(folder, name);
    const contents = readFileSync(path, 'utf8');
    const file = {modResults: {contents}};
    replaceText(file, before, after, `${name} of the package react-native-webview`);
    // The folder of the packages may be read-only, so do not write unchanged files.
    if (file.modResults.contents !== contents) writeFileSync(path, file.modResults.contents);
  }
};
