const {withDangerousMod} = require('expo/config-plugins');
const patchWebView = require('./patchWebView');

/**
 * Corrects the Android source of the web view before the native project is written. The install script normally does
 * this, but npm can be configured not to run it.
 */
module.exports = config =>
  withDangerousMod(config, [
    'android',
    project => {
      patchWebView();
      return project;
    },
  ]);
