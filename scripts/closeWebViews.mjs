/** Runs after each installation of the packages. */
import {rmSync} from 'node:fs';
import closeWebViews from '../plugins/closeWebViews.js';
import {installedLock} from './tools.mjs';

try {
  closeWebViews();
} catch (failure) {
  // The next command finds the packages missing, and installs them again.
  rmSync(installedLock, {force: true});
  throw failure;
}
