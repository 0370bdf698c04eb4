/** The region that a new organisation starts with: the country that the phone is in, as far as it can be told. */
import {hasChosenChina} from '@/common/effects/region/usualCountry';
import {getDefaultBusinessAreaCode} from '@/foundation/location/locality';
import {useAppSelector} from '@/store/hooks';

export function useUsualRegion() {
  const found = useAppSelector(state => state.start.regionInfo);
  const isInChina = useAppSelector(hasChosenChina);
  if (found) return found;
  // Until the search has ended there is nothing to say.
  return found === null && isInChina ? getDefaultBusinessAreaCode() : undefined;
}
