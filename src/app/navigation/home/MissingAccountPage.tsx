import {REQUEST_MISSING_ACCOUNT} from '@/account/accountActions';
import {useSave} from '@/store/useSave';
import {LoadingOrRetry} from '@/ui/lists/LoadingOrRetry';

/**
 * Replaces a tab that would be empty, because the account or its permissions could not be loaded. The user can retry.
 */
export function MissingAccountPage() {
  const {save, isSaving} = useSave(REQUEST_MISSING_ACCOUNT);
  return <LoadingOrRetry hasFailed={!isSaving} reload={() => save({})} />;
}
