/** What the phone's back button does where it must not simply go back one screen. */
import {useEffect, useEffectEvent} from 'react';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import {i18nt} from '@/foundation/i18n/i18n';
import {pressBack} from '@/foundation/platform/backButton';
import {exitApp} from '@/foundation/platform/exit';
import {hearBackButton} from '@/foundation/platform/hearBackButton';
import {useAppStore} from '@/store/hooks';
import {showConfirmDialogOrigin} from '@/ui/dialogs/ConfirmDialog';
import {findFirstHomeTab} from './home/homeTabs';

/** Going back from these would repeat or skip a step that is done. */
const NO_WAY_BACK = [
  'PasswordResultPage',
  'RegisterSuccessPage',
  'PlantAddSucessPage',
  'LoggerAfterAddPage',
  'PrivacyServiceAgreementPage',
];

/** For the parent of the navigator, whose effects run after the navigator's own. */
export function useBackButtonRules() {
  const store = useAppStore();

  const goBack = useEffectEvent(() => {
    if (pressBack()) return true;
    const name = currentRouteNameRef.current ?? '';
    if (name === 'LoginPage') {
      exitApp();
      return true;
    }
    const firstTab = findFirstHomeTab(store.getState().permissionInfo);
    if (['HomeCard', 'Root', firstTab].includes(name)) {
      askToExit();
      return true;
    }
    if (NO_WAY_BACK.includes(name)) return true;
    LoadingManager.dismissLoadingWhenBack();
    return false;
  });

  useEffect(() => hearBackButton(goBack), []);
}

function askToExit() {
  showConfirmDialogOrigin({
    title: i18nt('exit_app_1'),
    positiveClickStr: i18nt('exit_app_2'),
    negativeClickStr: i18nt('exit_app_3'),
    positiveClick: exitApp,
    negativeClick: () => undefined,
    canCancelByBackKey: false,
  });
}
