/** What every unit test needs: an empty key-value store, and time. */
import mockAsyncStorage from '@react-native-async-storage/async-storage/jest/async-storage-mock';

jest.mock('@react-native-async-storage/async-storage', () => mockAsyncStorage);

// It asks React Native for what is deprecated, and each test would say so.
jest.mock('./node_modules/@react-navigation/stack/lib/module/views/InteractionManager.native.js', () => ({}));

// Room for a busy machine, in the library's own settings alone: all of it would slow down the tests without screens.
jest.requireActual('@testing-library/react-native/build/config').configure({asyncUtilTimeout: 20_000});

// Answers, timers and animations come by themselves, as on a phone, and tests wait for what follows from them. React
// would call each of them a change that the test has forgotten to announce.
beforeEach(() => Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: false}));

// Nobody keeps the state of the navigator, so the application ignores this as well.
const {warn} = console;
console.warn = (...told: unknown[]) => {
  if (!String(told[0]).startsWith('Non-serializable values were found in the navigation state'))
    warn(...told);
};
