/** The application in its layers, from below: the screens, what is open above them, the loading veil, the toasts. */
import {Provider} from 'react-redux';
import {AppNavigator} from '@/app/navigation/AppNavigator';
import {initTips} from '@/common/phone/permissions';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import {LoadingView} from '@/ui/feedback/LoadingView';
import {ToastHost} from '@/ui/feedback/ToastHost';
import {createAppStore} from './createAppStore';
import {permissionTips} from './permissionTips';
import {beginStart} from './startUp';

// This file is read when the language is known, which all three need.
const store = createAppStore();
initTips(permissionTips());
beginStart(store.dispatch);

export const Application = ({needsConsent}: {needsConsent?: boolean}) => (
  <Provider store={store}>
    <OverlayHost>
      <AppNavigator needsConsent={needsConsent} />
    </OverlayHost>
    <LoadingView />
    <ToastHost />
  </Provider>
);
