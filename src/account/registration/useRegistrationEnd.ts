/** Ends a registration, finished or not, at the sign-in page. */
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {clearTokens} from '@/foundation/storage/tokens';
import {useAppDispatch} from '@/store/hooks';
import type {AppAction} from '@/store/rootReducer';
import {resetRegisterInfo} from './actions';

export function useRegistrationEnd(ending: () => AppAction = resetRegisterInfo) {
  const dispatch = useAppDispatch();
  // The order matters: the tokens are cleared before the action is dispatched and the sign-in page
  // opens. If clearing them fails, neither of the later steps runs.
  return async () => {
    await clearTokens();
    dispatch(ending());
    popToAndPushActionByRoot('Root', 'LoginPage');
  };
}
