import {silently} from '@/foundation/http/silently';
import {REQUEST_BUSINESS_INFO} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useAnswer} from '@/store/useAnswer';

/** Returns the user's organisation from the store, and reloads it when the page opens. */
export function useOwnOrganisation() {
  const {isLoading, reload} = useAnswer(REQUEST_BUSINESS_INFO, silently);
  const organisation = useAppSelector(({mine}) => mine.organization);
  // The account data that is loaded at the start contains the organisation without its region.
  const isComplete = organisation.areaInfo !== undefined;
  return {organisation, isComplete, hasFailed: !isLoading && !isComplete, reload};
}
