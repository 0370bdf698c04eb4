/** Draws the application as soon as its language and store are there. */
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Provider} from 'react-redux';
import {AppNavigator} from '@/app/navigation/AppNavigator';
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
          <AppNavigator />
        </Provider>
      )}
    </View>
  );
}

const styles = StyleSheet.create({screen: {flex: 1}});
