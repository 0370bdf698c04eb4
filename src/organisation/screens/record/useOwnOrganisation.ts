/** The record of the own organisation, read anew when a page opens. What is known of it already stands there before. */
import {silently} from '@/foundation/http/silently';
import {REQUEST_BUSINESS_INFO} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useAnswer} from '@/store/useAnswer';

export function useOwnOrganisation() {
  const {isLoading, reload} = useAnswer(REQUEST_BUSINESS_INFO, silently);
  const organisation = useAppSelector(({mine}) => mine.organization);
  // Sign-in leaves out the region, and often the names.
  const isWhole = organisation.areaInfo !== undefined;
  return {organisation, isWhole, hasFailed: !isLoading && !isWhole, reload};
}
