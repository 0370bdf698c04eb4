/**
 * Changes two places in the source of the web view of Android, which the native build compiles. It lets every page use
 * the camera as soon as the application itself may, and has no setting against it. And its setting for pages that are
 * to leave nothing removes their cookies alone.
 */
const {readFileSync, writeFileSync} = require('node:fs');
const {dirname, join} = require('node:path');
const replaceText = require('./replaceText');

const REMOVAL = 'CookieManager.getInstance().removeAllCookies(null);';
const changes = {
  'RNCWebChromeClient.java': [
    'androidPermission = Manifest.permission.CAMERA;',
    '// No page gets the camera.',
  ],
  'RNCWebViewManagerImpl.kt': [
    REMOVAL,
    `${REMOVAL}\n        android.webkit.WebStorage.getInstance().deleteAllData()`,
  ],
};

const SOURCE = 'android/src/main/java/com/reactnativecommunity/webview';

module.exports = (folder = join(dirname(require.resolve('react-native-webview/package.json')), SOURCE)) => {
  for (const [name, [before, after]] of Object.entries(changes)) {
    const path = join(folder, name);
    const contents = readFileSync(path, 'utf8');
    const file = {modResults: {contents}};
    replaceText(file, before, after, `${name} of the package react-native-webview`);
    // Packages may lie where they can only be read.
    if (file.modResults.contents !== contents) writeFileSync(path, file.modResults.contents);
  }
};
