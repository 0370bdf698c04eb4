/** Which packages bring their native part into the projects for phones: all of them, but for those named here. */
const {getConfig} = require('expo/config');

const {siteKeyAndroid, siteKeyIos} = getConfig(module.path).exp.extra.deployment.recaptcha;
const ifAny = key => (key ? undefined : null);

module.exports = {
  dependencies: {
    // Asks more of a build than all others, and does nothing without keys.
    '@google-cloud/recaptcha-enterprise-react-native': {
      platforms: {android: ifAny(siteKeyAndroid), ios: ifAny(siteKeyIos)},
    },
  },
};
