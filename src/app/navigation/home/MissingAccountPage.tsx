/** Takes the place of a tab that would be empty while the account or its rights could not be loaded. */
import {REQUEST_MISSING_ACCOUNT} from '@/account/accountActions';
import {useSave} from '@/store/useSave';
import {OnItsWay} from '@/ui/lists/OnItsWay';

export function MissingAccountPage() {
  const {save, isSaving} = useSave(REQUEST_MISSING_ACCOUNT);
  return <OnItsWay hasFailed={!isSaving} reload={() => save({})} />;
}
