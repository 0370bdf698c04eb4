/** Ends a registration, finished or not: the temporary sign-in goes, and what was typed with it. */
import {useAppDispatch} from '@/core/store/hooks';
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {clearTokens} from '../screens/recovery/clearTokens';
import {resetRegisterInfo} from './actions';

type Navigation = {isFocused(): boolean; goBack(): void};

export function useRegistrationEnd(ending = resetRegisterInfo) {
  const dispatch = useAppDispatch();

  const end = async () => {
    await clearTokens();
    dispatch(ending());
  };
  return {
    goBack: async (navigation: Navigation) => {
      await end();
      // A second press in the meantime must not go back one screen too far.
      if (navigation.isFocused()) navigation.goBack();
    },
    signIn: async () => {
      await end();
      popToAndPushActionByRoot('Root', 'LoginPage');
    },
  };
}
