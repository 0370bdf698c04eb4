const {createHash} = require('node:crypto');
const {getConfig} = require('expo/config');
const {getDefaultConfig} = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The application's configuration holds the addresses of the installation and is written into the
// bundle, but a change of it alone does not make the bundler read it anew.
const {exp} = getConfig(__dirname, {skipSDKVersionRequirement: true});
config.cacheVersion = createHash('sha256').update(JSON.stringify(exp)).digest('hex');

// A module is read when it is first used, so the start reads only what the first screen needs. Expo would read each
// that is imported by its default export at once, and add a function for every export, so that these could change
// later; a lint rule keeps them constant instead.
process.env.EXPO_UNSTABLE_LIVE_BINDINGS = 'false';
config.transformer.getTransformOptions = async () => ({
  transform: {experimentalImportSupport: true, inlineRequires: true},
});

// The browser's reader of bar codes is such a file, served with the application.
config.resolver.assetExts.push('wasm');

config.transformerPath = require.resolve('./scripts/sharpPictures');

module.exports = config;
