const {withAndroidManifest} = require('expo/config-plugins');

/**
 * Declares hardware as optional, such as `telephony`. App stores would otherwise conclude from the permissions that the
 * application needs it, and hide the application from tablets that cannot make phone calls.
 */
module.exports = (config, {features}) =>
  withAndroidManifest(config, manifest => {
    manifest.modResults.manifest['uses-feature'] = features.map(feature => ({
      $: {'android:name': `android.hardware.${feature}`, 'android:required': 'false'},
    }));
    return manifest;
  });
