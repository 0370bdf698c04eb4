/** Packages can be installed without their scripts. The native project is not written then before this is made up for. */
const {withDangerousMod} = require('expo/config-plugins');
const closeWebViews = require('./closeWebViews');

module.exports = config =>
  withDangerousMod(config, [
    'android',
    project => {
      closeWebViews();
      return project;
    },
  ]);
