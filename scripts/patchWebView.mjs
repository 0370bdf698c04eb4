/** Corrects the source of the web view after each installation of the packages. */
import {rmSync} from 'node:fs';
import patchWebView from '../plugins/patchWebView.js';
import {installedPackagesFile} from './tools.mjs';

try {
  patchWebView();
} catch (failure) {
  // Delete the list of installed packages. The next command then installs them again, and repeats the correction.
  rmSync(installedPackagesFile, {force: true});
  throw failure;
}
