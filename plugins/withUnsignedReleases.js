/**
 * The native project of Android is made to sign releases with a key that everybody has: anybody's package could
 * then be installed over the real one. Without it a release stays unsigned until its owner signs it.
 */
const {withAppBuildGradle} = require('expo/config-plugins');
const replaceText = require('./replaceText');

const SIGNED = `// Caution! In production, you need to generate your own keystore file.
            // see https://reactnative.dev/docs/signed-apk-android.
            signingConfig signingConfigs.debug`;

module.exports = config =>
  withAppBuildGradle(config, gradle =>
    replaceText(
      gradle,
      SIGNED,
      '// Unsigned: the owner of the application signs it with a key of their own.',
    ),
  );
