import {useEffect, useEffectEvent} from 'react';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import {i18nt} from '@/foundation/i18n/i18n';
import {handleBackPress} from '@/foundation/platform/backButton';
import {exitApp} from '@/foundation/platform/exit';
import {listenToBackButton} from '@/foundation/platform/listenToBackButton';
import {useAppStore} from '@/store/hooks';
import {showConfirmDialogOrigin} from '@/ui/dialogs/ConfirmDialog';
import {getFirstHomeTab} from './home/homeTabs';

/** Going back from these pages would repeat or skip a completed step. */
const PAGES_WITHOUT_BACK = [
  'PasswordResultPage',
  'RegisterSuccessPage',
  'PlantAddSucessPage',
  'LoggerAfterAddPage',
  'PrivacyServiceAgreementPage',
];

/**
 * Handles the phone's back button where it must not go back to the previous screen: it closes dialogs, exits the
 * application or does nothing. Use this hook in the parent of the navigator. The effects of a parent run last, and the
 * latest listener is called first.
 */
export function useBackButtonRules() {
  const store = useAppStore();

  const handlePress = useEffectEvent(() => {
    if (handleBackPress()) return true;
    const name = currentRouteNameRef.current ?? '';
    if (name === 'LoginPage') {
      exitApp();
      return true;
    }
    const firstTab = getFirstHomeTab(store.getState().permissionInfo);
    if (['HomeCard', 'Root', firstTab].includes(name)) {
      showExitDialog();
      return true;
    }
    if (PAGES_WITHOUT_BACK.includes(name)) return true;
    LoadingManager.dismissLoadingWhenBack();
    return false;
  });

  useEffect(() => listenToBackButton(handlePress), []);
}

function showExitDialog() {
  showConfirmDialogOrigin({
    title: i18nt('exit_app_1'),
    positiveClickStr: i18nt('exit_app_2'),
    negativeClickStr: i18nt('exit_app_3'),
    positiveClick: exitApp,
    negativeClick: () => undefined,
    canCancelByBackKey: false,
  });
}
