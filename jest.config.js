// A zone with summer time, where faults of the clock show.
process.env.TZ = 'Europe/Berlin';

const tests = '<rootDir>/{src,service,scripts}/**';

/** An iPhone, as `jest-expo` has it. */
const phone = {
  preset: 'jest-expo',
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  setupFilesAfterEnv: ['./jest.setup.ts'],
  testMatch: [`${tests}/*.test.{ts,tsx}`],
  testPathIgnorePatterns: ['/node_modules/', '\\.android\\.test\\.'],
  moduleNameMapper: {'^@/(.*)$': '<rootDir>/src/$1'},
  transform: {'\\.mjs$': ['babel-jest', {caller: {name: 'metro', bundler: 'metro', platform: 'ios'}}]},
  // Packages that ship as ES modules.
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native|expo|@expo|@react-navigation|react-redux|redux|@redux-saga|typed-redux-saga|@noble|d3-|internmap|hono|@hono))',
  ],
};

module.exports = {
  ...phone,
  // Room for a busy machine. A test that passes is no slower for it.
  testTimeout: 60_000,
  projects: [
    '<rootDir>',
    {
      ...phone,
      displayName: 'Android',
      preset: 'jest-expo/android',
      testMatch: [`${tests}/*.android.test.{ts,tsx}`],
      testPathIgnorePatterns: ['/node_modules/'],
    },
  ],
};
