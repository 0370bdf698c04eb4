const {withAppBuildGradle} = require('expo/config-plugins');
const replaceText = require('./replaceText');

const SIGNED = `// Caution! In production, you need to generate your own keystore file.
            // see https://reactnative.dev/docs/signed-apk-android.
            signingConfig signingConfigs.debug`;

/**
 * Leaves Android releases unsigned until their owner signs them. By default, the native project signs them with a
 * public debug key, so that anybody could create a package that phones install as an update.
 */
module.exports = config =>
  withAppBuildGradle(config, gradle =>
    replaceText(
      gradle,
      SIGNED,
      '// Unsigned: the owner of the application signs it with a key of their own.',
    ),
  );
