/**
 * Runs after each installation of the packages. On Android the web view lets every page use the camera as soon as
 * the application itself may, and has no setting against it. So that place of its source, which the native build
 * compiles, is changed.
 */
import {readFileSync, writeFileSync} from 'node:fs';
import replaceText from '../plugins/replaceText.js';
import {root} from './tools.mjs';

const source = `${root}/node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java`;

const file = {modResults: {contents: readFileSync(source, 'utf8')}};
replaceText(file, 'androidPermission = Manifest.permission.CAMERA;', '// No page gets the camera.');
writeFileSync(source, file.modResults.contents);
