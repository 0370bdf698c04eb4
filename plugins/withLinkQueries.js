/** Android tells an application only about those others that it says it wants to know of. */
const {withAndroidManifest} = require('expo/config-plugins');

const schemeOf = intent => intent.data?.[0].$['android:scheme'];

module.exports = (config, {schemes}) =>
  withAndroidManifest(config, manifest => {
    const root = manifest.modResults.manifest;
    root.queries ??= [{}];
    const intents = (root.queries[0].intent ??= []);
    // An earlier run may have written them.
    const missing = schemes.filter(scheme => !intents.some(intent => schemeOf(intent) === scheme));
    intents.push(
      ...missing.map(scheme => ({
        action: [{$: {'android:name': 'android.intent.action.VIEW'}}],
        data: [{$: {'android:scheme': scheme}}],
      })),
    );
    return manifest;
  });
