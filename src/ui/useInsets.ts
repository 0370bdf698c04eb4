/** What the system keeps for itself at the edges of the screen. Dialogs are also drawn where nothing measures it. */
import {useContext} from 'react';
import {initialWindowMetrics, SafeAreaInsetsContext} from 'react-native-safe-area-context';

const NONE = {top: 0, right: 0, bottom: 0, left: 0};

export const useInsets = () => useContext(SafeAreaInsetsContext) ?? initialWindowMetrics?.insets ?? NONE;
