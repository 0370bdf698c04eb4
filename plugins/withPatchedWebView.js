const {withDangerousMod} = require('expo/config-plugins');
const patchWebView = require('./patchWebView');

/** Corrects the web view of Android before the project is written, in case npm has not run the install scripts. */
module.exports = config =>
  withDangerousMod(config, [
    'android',
    project => {
      patchWebView();
      return project;
    },
  ]);
