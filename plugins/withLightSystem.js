/**
 * On a phone in dark mode the dialogs and menus of Android would be dark around an application that is light. iPhones
 * are told so by a setting that every native project is made with.
 */
const {withMainApplication} = require('expo/config-plugins');
const replaceText = require('./replaceText');

const START = 'override fun onCreate() {\n    super.onCreate()';
const MODE = 'androidx.appcompat.app.AppCompatDelegate';

module.exports = config =>
  withMainApplication(config, application =>
    replaceText(application, START, `${START}\n    ${MODE}.setDefaultNightMode(${MODE}.MODE_NIGHT_NO)`),
  );
