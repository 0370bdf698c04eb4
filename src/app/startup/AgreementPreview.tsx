import {useLayoutEffect} from 'react';
import {AgreementView} from '@/account/screens/AgreementView';
import * as SplashScreen from './splashScreen';

/**
 * The agreement while the rest of the application is loading. `PrivacyServiceAgreementPage`, which looks the same, then
 * replaces it and enables the buttons.
 */
export function AgreementPreview() {
  useLayoutEffect(() => void SplashScreen.hide(), []);
  return <AgreementView isBusy />;
}
