import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {clearTokens} from '@/foundation/storage/tokens';
import {useAppDispatch} from '@/store/hooks';
import type {AppAction} from '@/store/rootReducer';
import {resetRegisterInfo} from './actions';

/** Returns a function that ends the registration, whether completed or not, and opens the sign-in page. */
export function useEndRegistration(createAction: () => AppAction = resetRegisterInfo) {
  const dispatch = useAppDispatch();
  return async () => {
    await clearTokens();
    dispatch(createAction());
    popToAndPushActionByRoot('Root', 'LoginPage');
  };
}
