/** Asks for a right at the moment of a press. Whoever lacks it is told so, or that his rights could not be loaded. */
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';
import type {RightCheck} from './permissions';

export function useRequiredRight(check: RightCheck): () => boolean {
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  const isMissing = useAppSelector(state => state.mine.isMissing);
  return () => {
    const hasRight = check(accountType, codeList);
    if (!hasRight) showToast(i18nt(isMissing ? 'HRefreshListView_88_1_1' : 'no_permission_to_access'));
    return hasRight;
  };
}
