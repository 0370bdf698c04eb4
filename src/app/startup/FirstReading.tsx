/** The agreement while nobody can answer it yet. The page that can looks the same and takes its place. */
import {useLayoutEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import {AgreementView} from '@/account/screens/AgreementView';
import * as SplashScreen from './splashScreen';
import {useIsSlow} from './useIsSlow';

export function FirstReading() {
  const isSlow = useIsSlow();
  useLayoutEffect(() => void SplashScreen.hide(), []);

  return (
    <View style={styles.text}>
      <AgreementView isGoingOn={isSlow} />
    </View>
  );
}

const styles = StyleSheet.create({text: {flex: 1, pointerEvents: 'none'}});
