import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';
import type {PermissionCheck} from './permissions';

/**
 * Returns a function that checks a permission when the user presses a control. If the check fails, the function returns
 * false, and shows that the permission is missing or that the permissions could not be loaded.
 */
export function usePermissionCheck(check: PermissionCheck): () => boolean {
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  const isMissing = useAppSelector(state => state.mine.isMissing);
  return () => {
    const hasRight = check(accountType, codeList);
    if (!hasRight) showToast(i18nt(isMissing ? 'HRefreshListView_88_1_1' : 'no_permission_to_access'));
    return hasRight;
  };
}
