/** The first page of all: nobody gets past it without agreeing to the two documents. */
import {useState} from 'react';
import {startAfterConsent} from '@/account/startAfterConsent';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useBackButton} from '@/common/navigation/useBackButton';
import {exitApp} from '@/foundation/platform/exit';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {saveIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {useAppDispatch} from '@/store/hooks';
import {AgreementView} from './AgreementView';
import {ModalProtocolConfirmation} from './ModalProtocolConfirmation';

export function PrivacyServiceAgreementPage({navigation}: ScreenProps) {
  const dispatch = useAppDispatch();
  const [hasRefused, setRefused] = useState(false);
  const [isGoingOn, setGoingOn] = useState(false);
  useBackButton(navigation, exitApp);

  const agree = async () => {
    setRefused(false);
    setGoingOn(true);
    try {
      await saveIsNeedShowProtocol4Local(false);
      await startAfterConsent(dispatch);
    } catch (failure) {
      console.warn('Not everything that waited for the consent could start.', failure);
    }
    navigateByMerge(navigation, 'LoginPage');
  };

  return (
    <>
      <AgreementView
        navigation={navigation}
        isBusy={isGoingOn}
        onAgree={agree}
        onRefuse={() => setRefused(true)}
      />
      {hasRefused && <ModalProtocolConfirmation onAgree={agree} />}
    </>
  );
}
