const {withAndroidManifest} = require('expo/config-plugins');

const getScheme = intent => intent.data?.[0].$['android:scheme'];

/**
 * Adds the link schemes of other applications to the Android manifest. Without them, Android reports that these
 * applications are not installed.
 */
module.exports = (config, {schemes}) =>
  withAndroidManifest(config, manifest => {
    const root = manifest.modResults.manifest;
    root.queries ??= [{}];
    const intents = (root.queries[0].intent ??= []);
    // Only add missing schemes, because an earlier run may have added some of them.
    const missing = schemes.filter(scheme => !intents.some(intent => getScheme(intent) === scheme));
    intents.push(
      ...missing.map(scheme => ({
        action: [{$: {'android:name': 'android.intent.action.VIEW'}}],
        data: [{$: {'android:scheme': scheme}}],
      })),
    );
    return manifest;
  });
