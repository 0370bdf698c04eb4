import type {RootState} from '@/store/rootReducer';

/**
 * True if users have to select their area before they can sign in or register. The area determines the data centre, so
 * there is nothing to select if only one is supported.
 */
export const isAreaSelectionRequired = ({dataCenter: {userArea, supportKeyList}}: RootState): boolean =>
  !userArea?.key && supportKeyList.length > 1;

/** True if the sign-in page has to open the page for selecting the area. False until the data centres are loaded. */
export const shouldPromptForArea = (state: RootState): boolean =>
  state.common.canShowChooseArea && isAreaSelectionRequired(state);
