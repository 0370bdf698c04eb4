// With daylight saving time, so that the tests find errors that only occur in such time zones.
process.env.TZ = 'Europe/Berlin';

const testFolders = '<rootDir>/{src,service,scripts}/**';

/** Runs the tests as on an iPhone. */
const iphoneTests = {
  preset: 'jest-expo',
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  setupFilesAfterEnv: ['./jest.setup.ts'],
  testMatch: [`${testFolders}/*.test.{ts,tsx}`],
  testPathIgnorePatterns: ['/node_modules/', '\\.android\\.test\\.'],
  moduleNameMapper: {'^@/(.*)$': '<rootDir>/src/$1'},
  transform: {'\\.mjs$': ['babel-jest', {caller: {name: 'metro', bundler: 'metro', platform: 'ios'}}]},
  // Transforms packages that are published only as ES modules.
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native|expo|@expo|@react-navigation|react-redux|redux|@redux-saga|typed-redux-saga|@noble|d3-|internmap|hono|@hono))',
  ],
};

module.exports = {
  ...iphoneTests,
  // Milliseconds. Long enough for a busy machine.
  testTimeout: 60_000,
  projects: [
    '<rootDir>',
    {
      ...iphoneTests,
      displayName: 'Android',
      preset: 'jest-expo/android',
      testMatch: [`${testFolders}/*.android.test.{ts,tsx}`],
      testPathIgnorePatterns: ['/node_modules/'],
    },
  ],
};
