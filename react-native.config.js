const {getConfig} = require('expo/config');

const {siteKeyAndroid, siteKeyIos} = getConfig(module.path).exp.extra.deployment.recaptcha;
/** `null` excludes a package. */
const onlyWithKey = key => (key ? undefined : null);

/** Excludes the native code of packages from the projects for phones. */
module.exports = {
  dependencies: {
    // Needs additional build settings, and does nothing without a key.
    '@google-cloud/recaptcha-enterprise-react-native': {
      platforms: {android: onlyWithKey(siteKeyAndroid), ios: onlyWithKey(siteKeyIos)},
    },
  },
};
