/** The native projects start the application under its own name instead of the one that they are made with. */
const {withAppDelegate, withMainActivity} = require('expo/config-plugins');
const replaceText = require('./replaceText');

const FACTORY = 'var reactNativeFactory: RCTReactNativeFactory?';

module.exports = (config, {name}) =>
  withAppDelegate(
    withMainActivity(config, activity =>
      replaceText(
        activity,
        'getMainComponentName(): String = "main"',
        `getMainComponentName(): String = "${name}"`,
      ),
    ),
    delegate => replaceText(delegate, FACTORY, `${FACTORY}\n  let reactNativeFactoryModuleName = "${name}"`),
  );
