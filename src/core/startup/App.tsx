/** Starts the application: language, store, effect handlers, then the first screen. */
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Provider} from 'react-redux';
import {initTips} from '@/common/phone/permissions';
import {AppNavigator} from '@/core/navigation/AppNavigator';
import type {AppStore} from '@/core/store/rootReducer';
import {initI18n} from '@/foundation/i18n/i18n';
import {createAppStore} from './createAppStore';
import {permissionTips} from './permissionTips';

/**
 * The view stays empty while store is undefined, so no screen is drawn before the language is
 * ready.
 */
export function App() {
  const [store, setStore] = useState<AppStore>();

  // Runs once per mount, so later renders keep the same store and its state.
  useEffect(() => {
    void initI18n().then(() => {
      // Setting the store is what brings up the navigator.
      setStore(createAppStore());
      initTips(permissionTips());
    });
  }, []);

  return (
    <View style={styles.screen}>
      {store && (
        <Provider store={store}>
          <AppNavigator />
        </Provider>
      )}
    </View>
  );
}

const styles = StyleSheet.create({screen: {flex: 1}});
