import {REQUEST_MISSING_ACCOUNT} from '@/account/accountActions';
import {useSave} from '@/store/useSave';
import {OnItsWay} from '@/ui/lists/OnItsWay';

/**
 * Replaces a tab that would be empty, because the account or its permissions could not be loaded. The user can retry.
 */
export function MissingAccountPage() {
  const {save, isSaving} = useSave(REQUEST_MISSING_ACCOUNT);
  return <OnItsWay hasFailed={!isSaving} reload={() => save({})} />;
}
