import mockAsyncStorage from '@react-native-async-storage/async-storage/jest/async-storage-mock';

jest.mock('@react-native-async-storage/async-storage', () => mockAsyncStorage);

// This module uses a deprecated function of React Native, which would print a warning in each test.
jest.mock('./node_modules/@react-navigation/stack/lib/module/views/InteractionManager.native.js', () => ({}));

// Milliseconds, long enough for a busy machine. Imports only the settings of the library, because the whole library
// would slow down the tests that do not use it.
jest.requireActual('@testing-library/react-native/build/config').configure({asyncUtilTimeout: 20_000});

// The tests do not wrap responses, timers and animations in `act`, but wait for their effects. React would otherwise
// print a warning for each of them.
beforeEach(() => Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: false}));

// The navigation state is never stored, so its values do not have to be serialisable. `AppNavigator` ignores this
// warning, too.
const {warn} = console;
console.warn = (...values: unknown[]) => {
  if (!String(values[0]).startsWith('Non-serializable values were found in the navigation state'))
    warn(...values);
};
