/** The agreement before the page that takes the answer is there, which looks the same and follows in its place. */
import {useLayoutEffect} from 'react';
import {AgreementView} from '@/account/screens/AgreementView';
import * as SplashScreen from './splashScreen';

export function FirstReading() {
  useLayoutEffect(() => void SplashScreen.hide(), []);
  return <AgreementView isBusy />;
}
