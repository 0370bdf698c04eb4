/** Corrects the source of the web view after each installation of the packages. */
import {rmSync} from 'node:fs';
import closeWebViews from '../plugins/closeWebViews.js';
import {installedLock} from './tools.mjs';

try {
  closeWebViews();
} catch (failure) {
  // Without this file, the next command installs the packages again.
  rmSync(installedLock, {force: true});
  throw failure;
}
