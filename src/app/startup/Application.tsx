import {Provider} from 'react-redux';
import {AppNavigator} from '@/app/navigation/AppNavigator';
import {initTips} from '@/common/phone/permissions';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import {LoadingView} from '@/ui/feedback/LoadingView';
import {ToastHost} from '@/ui/feedback/ToastHost';
import {createAppStore} from './createAppStore';
import {getPermissionTips} from './getPermissionTips';
import {beginStartUp} from './startUp';

// These calls need the language. It has been loaded by now, because `prepareApp` runs before this file is imported.
const store = createAppStore();
initTips(getPermissionTips());
beginStartUp(store.dispatch);

/**
 * The layers of the application, from bottom to top: the screens with their dialogs, the loading overlay, the toasts.
 */
export const Application = ({needsConsent}: {needsConsent?: boolean}) => (
  <Provider store={store}>
    <OverlayHost>
      <AppNavigator needsConsent={needsConsent} />
    </OverlayHost>
    <LoadingView />
    <ToastHost />
  </Provider>
);
