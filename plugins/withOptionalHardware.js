/**
 * A permission makes shops hide an application from devices that lack the part it is for: a tablet without a
 * telephone would not be offered this one. `features` names the parts that it can do without.
 */
const {withAndroidManifest} = require('expo/config-plugins');

module.exports = (config, {features}) =>
  withAndroidManifest(config, manifest => {
    manifest.modResults.manifest['uses-feature'] = features.map(feature => ({
      $: {'android:name': `android.hardware.${feature}`, 'android:required': 'false'},
    }));
    return manifest;
  });
