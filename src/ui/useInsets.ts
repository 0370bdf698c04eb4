import {useContext} from 'react';
import {initialWindowMetrics, SafeAreaInsetsContext} from 'react-native-safe-area-context';

const NONE = {top: 0, right: 0, bottom: 0, left: 0};

/**
 * Returns the safe-area insets, such as the height of the status bar. Unlike `useSafeAreaInsets`, this hook also works
 * outside a `SafeAreaProvider`, such as in tests.
 */
export const useInsets = () => useContext(SafeAreaInsetsContext) ?? initialWindowMetrics?.insets ?? NONE;
