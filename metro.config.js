const {createHash} = require('node:crypto');
const {getConfig} = require('expo/config');
const {getDefaultConfig} = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The bundle contains the application's configuration, such as the addresses of the service. Without this, the bundler
// would continue to use its cache after a change of the configuration.
const {exp} = getConfig(__dirname, {skipSDKVersionRequirement: true});
config.cacheVersion = createHash('sha256').update(JSON.stringify(exp)).digest('hex');

// Executes each module when it is first used, so that the application starts sooner. With "live bindings", Expo would
// immediately execute modules whose default export is imported, and add a getter for each export in case its value
// changes. A lint rule forbids such changes instead.
process.env.EXPO_UNSTABLE_LIVE_BINDINGS = 'false';
config.transformer.getTransformOptions = async () => ({
  transform: {experimentalImportSupport: true, inlineRequires: true},
});

// The barcode reader for browsers is a WebAssembly file, which is served with the application.
config.resolver.assetExts.push('wasm');

config.transformerPath = require.resolve('./scripts/largeWebImages');

module.exports = config;
