/** Ends a registration, finished or not, at the sign-in page. */
import type {AppAction} from '@/store/rootReducer';
import {useAppDispatch} from '@/store/hooks';
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {clearTokens} from '@/foundation/storage/tokens';
import {resetRegisterInfo} from './actions';

export function useRegistrationEnd(ending: () => AppAction = resetRegisterInfo) {
  const dispatch = useAppDispatch();
  return async () => {
    await clearTokens();
    dispatch(ending());
    popToAndPushActionByRoot('Root', 'LoginPage');
  };
}
