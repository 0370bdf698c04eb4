const {withMainApplication} = require('expo/config-plugins');
const replaceText = require('./replaceText');

const START = 'override fun onCreate() {\n    super.onCreate()';
const MODE = 'androidx.appcompat.app.AppCompatDelegate';

/**
 * Keeps system dialogs and menus on Android light, like the application, if the phone is in dark mode. The project for
 * iPhones has a setting for this by default.
 */
module.exports = config =>
  withMainApplication(config, application =>
    replaceText(application, START, `${START}\n    ${MODE}.setDefaultNightMode(${MODE}.MODE_NIGHT_NO)`),
  );
