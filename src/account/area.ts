/** The area says in which data centre an account lives. Before it has been chosen nobody can sign in or register. */
import type {RootState} from '@/store/rootReducer';

/** One data centre leaves no choice. As long as the service has not said so, there are several. */
export const isAreaMissing = ({dataCenter: {userArea, supportKeyList}}: RootState): boolean =>
  !userArea?.key && supportKeyList.length > 1;

/** The sign-in page asks for it by itself as soon as it is sure that there is a choice. */
export const isAreaDue = (state: RootState): boolean =>
  state.common.canShowChooseArea && isAreaMissing(state);
