/**
 * Up to Android 10 another application can join the task of this one, which is named after its package, and lay a
 * sign-in page of its own over it. A task without a name can't be joined.
 */
const {AndroidConfig, withAndroidManifest} = require('expo/config-plugins');

module.exports = config =>
  withAndroidManifest(config, manifest => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    application.$['android:taskAffinity'] = '';
    return manifest;
  });
