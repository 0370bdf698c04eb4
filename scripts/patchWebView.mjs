/** Corrects the source of the web view after each installation of the packages. */
import {rmSync} from 'node:fs';
import patchWebView from '../plugins/patchWebView.js';
import {installedLock} from './tools.mjs';

try {
  patchWebView();
} catch (failure) {
  // Without this file, the next command installs the packages again.
  rmSync(installedLock, {force: true});
  throw failure;
}
