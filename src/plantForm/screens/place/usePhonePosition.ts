import {useEffect, useEffectEvent, useState} from 'react';
import {checkAndRequestPermissionForLocation} from '@/common/phone/permissions';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {hasPosition, type Position} from '@/foundation/location/position';
import {REQUEST_LOCATION} from '@/store/actionTypes';
import {useRequest} from '@/store/useRequest';
import type {SelectedLocation} from './selectedLocation';

const isSamePoint = (one: SelectedLocation, other: SelectedLocation) =>
  one.longitude === other.longitude && one.latitude === other.latitude;

/**
 * Returns `locate`, which requests the permission and finds the position of the phone. `onFound` is not called if the
 * user selects another location in the meantime.
 */
export function usePhonePosition(place: SelectedLocation, onFound: (position: Position) => void) {
  const request = useRequest();
  /** The selected location when the search for the position began. Undefined if there is no search. */
  const [locationAtStart, setLocationAtStart] = useState<SelectedLocation>();

  const handlePosition = useEffectEvent((position: Partial<Position> = {}) => {
    setLocationAtStart(undefined);
    if (!hasPosition(position)) showToast(i18nt('plant603'));
    else if (locationAtStart && isSamePoint(locationAtStart, place))
      onFound({latitude: position.latitude, longitude: position.longitude});
  });
  const locate = useEffectEvent(() =>
    request(REQUEST_LOCATION, {isShowLoading: true}, (_ok, position) => handlePosition(position)),
  );
  useEffect(() => {
    if (!locationAtStart) return;
    let isOpen = true;
    void checkAndRequestPermissionForLocation().then(isAllowed => {
      if (!isOpen) return;
      if (isAllowed) locate();
      else setLocationAtStart(undefined);
    });
    return () => {
      isOpen = false;
    };
  }, [locationAtStart]);

  return {isLocating: locationAtStart !== undefined, locate: () => setLocationAtStart(place)};
}
