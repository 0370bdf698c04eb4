/** Android tells an application only about those others that it says it wants to know of. */
const {withAndroidManifest} = require('expo/config-plugins');

module.exports = (config, {schemes}) =>
  withAndroidManifest(config, manifest => {
    const root = manifest.modResults.manifest;
    root.queries ??= [{}];
    root.queries[0].intent ??= [];
    root.queries[0].intent.push(
      ...schemes.map(scheme => ({
        action: [{$: {'android:name': 'android.intent.action.VIEW'}}],
        data: [{$: {'android:scheme': scheme}}],
      })),
    );
    return manifest;
  });
