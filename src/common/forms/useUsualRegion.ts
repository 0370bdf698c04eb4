import {hasChosenChina} from '@/common/effects/region/usualCountry';
import {getDefaultBusinessAreaCode} from '@/foundation/location/locality';
import {useAppSelector} from '@/store/hooks';

/**
 * Returns the preselected region of a new organisation: the country of the phone. If it cannot be detected, returns
 * China for users who have selected the Chinese data centre.
 */
export function useUsualRegion() {
  const found = useAppSelector(state => state.start.regionInfo);
  const isInChina = useAppSelector(hasChosenChina);
  if (found) return found;
  // `found` is undefined until the detection has ended.
  return found === null && isInChina ? getDefaultBusinessAreaCode() : undefined;
}
