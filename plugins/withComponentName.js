const {withAppDelegate, withMainActivity} = require('expo/config-plugins');
const replaceText = require('./replaceText');

const FACTORY = 'var reactNativeFactory: RCTReactNativeFactory?';

/** Makes the native projects start the component that `index.ts` registers, instead of the default "main". */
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
