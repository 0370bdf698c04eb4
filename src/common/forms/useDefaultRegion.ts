import {isChineseDataCenterSelected} from '@/common/effects/region/defaultCountry';
import {getDefaultBusinessAreaCode} from '@/foundation/location/locality';
import {useAppSelector} from '@/store/hooks';

/**
 * Returns the preselected region of a new organisation: the country of the phone. If it cannot be detected, returns
 * China for users who have selected the Chinese data centre.
 */
export function useDefaultRegion() {
  const found = useAppSelector(state => state.start.regionInfo);
  const isInChina = useAppSelector(isChineseDataCenterSelected);
  if (found) return found;
  // `found` is undefined until the detection of the country has ended, and null if it has failed.
  return found === null && isInChina ? getDefaultBusinessAreaCode() : undefined;
}
