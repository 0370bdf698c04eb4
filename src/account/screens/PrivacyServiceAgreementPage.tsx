/*
 * Shows the agreements and leads either to the sign-in page or out of the application. Refusing
 * opens the confirmation above the page, and both places share `agree`, which stores the consent,
 * runs the start-up work that depends on it and then navigates.
 */
import {useState} from 'react';
import {initializeAfterConsent} from '@/account/initializeAfterConsent';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useBackButtonHandler} from '@/common/navigation/useBackButtonHandler';
import {exitApp} from '@/foundation/platform/exit';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {saveIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {useAppDispatch} from '@/store/hooks';
import {AgreementView} from './AgreementView';
import {ModalProtocolConfirmation} from './ModalProtocolConfirmation';

/** The first page after the installation. Users have to accept the agreements to continue. */
export function PrivacyServiceAgreementPage({navigation}: ScreenProps) {
  const dispatch = useAppDispatch();
  const [hasRefused, setRefused] = useState(false);
  const [isContinuing, setContinuing] = useState(false);
  // The back button counts as leaving the application, but only while this page has the focus.
  useBackButtonHandler(navigation, exitApp);

  const agree = async () => {
    // Closes the confirmation first, so that the busy state of the page below it becomes visible.
    setRefused(false);
    setContinuing(true);
    try {
      // The order matters: the initialization starts only after the consent has been stored. If
      // storing fails, it is skipped.
      await saveIsNeedShowProtocol4Local(false);
      await initializeAfterConsent(dispatch);
    } catch (failure) {
      console.warn('The consent could not be stored, or the third-party SDKs could not be started.', failure);
    }
    // Stands after the `try` block, so a failure is logged but does not keep the user on this
    // page.
    navigateByMerge(navigation, 'LoginPage');
  };

  return (
    <>
      <AgreementView
        navigation={navigation}
        isBusy={isContinuing}
        onAgree={agree}
        onRefuse={() => setRefused(true)}
      />
      {hasRefused && <ModalProtocolConfirmation onAgree={agree} />}
    </>
  );
}
