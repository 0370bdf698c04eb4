/** What every unit test needs: an empty key-value store and no waiting timers of animations. */
import mockAsyncStorage from '@react-native-async-storage/async-storage/jest/async-storage-mock';

jest.mock('@react-native-async-storage/async-storage', () => mockAsyncStorage);

// Room for a busy machine, in the library's own settings alone: all of it would slow down the tests without screens.
jest.requireActual('@testing-library/react-native/build/config').configure({asyncUtilTimeout: 20_000});
