/**
 * Draws the application as soon as its language and store are there. Its layers, from below: the screens, what is
 * open above them, the loading veil, and the toasts.
 */
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Provider} from 'react-redux';
import {AppNavigator} from '@/app/navigation/AppNavigator';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import {LoadingView} from '@/ui/feedback/LoadingView';
import {ToastHost} from '@/ui/feedback/ToastHost';
import {prepareApp, preparedStore} from './prepareApp';

export function App() {
  const [store, setStore] = useState(preparedStore);

  useEffect(() => {
    void prepareApp().then(setStore);
  }, []);

  return (
    <View style={styles.screen}>
      {store && (
        <Provider store={store}>
          <OverlayHost>
            <AppNavigator />
          </OverlayHost>
          <LoadingView />
          <ToastHost />
        </Provider>
      )}
    </View>
  );
}

const styles = StyleSheet.create({screen: {flex: 1}});
