const {AndroidConfig, withAndroidManifest} = require('expo/config-plugins');

/**
 * Removes the name of the application's task ("task affinity"). Up to Android 10, another application could otherwise
 * join the task and cover the application with a fake sign-in page.
 */
module.exports = config =>
  withAndroidManifest(config, manifest => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    application.$['android:taskAffinity'] = '';
    return manifest;
  });
