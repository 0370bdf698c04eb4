import {useLayoutEffect} from 'react';
import {AgreementView} from '@/account/screens/AgreementView';
import * as SplashScreen from './splashScreen';

/**
 * Shows the agreement, with disabled buttons, while the rest of the application is loading.
 * `PrivacyServiceAgreementPage` then replaces it. That page looks the same, but its buttons are enabled.
 */
export function AgreementPreview() {
  useLayoutEffect(() => void SplashScreen.hide(), []);
  return <AgreementView isBusy />;
}
