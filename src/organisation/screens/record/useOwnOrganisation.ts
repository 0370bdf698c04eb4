import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {REQUEST_BUSINESS_INFO} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useQuery} from '@/store/useQuery';

/** Returns the user's organisation from the store, and reloads it when the page opens. */
export function useOwnOrganisation() {
  const {isLoading, reload} = useQuery(REQUEST_BUSINESS_INFO, withoutErrorMessages);
  const organisation = useAppSelector(({mine}) => mine.organization);
  // `areaInfo` is missing in the account data that is loaded when the app starts.
  const isComplete = organisation.areaInfo !== undefined;
  return {organisation, isComplete, hasFailed: !isLoading && !isComplete, reload};
}
