/** Finds where the phone is, for those who allow it. What was chosen while they made up their mind stays. */
import {useEffect, useEffectEvent, useState} from 'react';
import {checkAndRequestPermissionForLocation} from '@/common/phone/permissions';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {hasPosition, type Position} from '@/foundation/location/position';
import {REQUEST_LOCATION} from '@/store/actionTypes';
import {useAsk} from '@/store/useAsk';
import type {ChosenPlace} from './chosenPlace';

/**
 * Ignores the address. Two places without coordinates count as the same point, so a position is
 * also accepted if nothing was chosen before or since.
 */
const isSamePoint = (one: ChosenPlace, other: ChosenPlace) =>
  one.longitude === other.longitude && one.latitude === other.latitude;

/**
 * `before` drives the search: `locate` sets it, the effect then asks for the permission and the
 * position, and `take` or a refusal clears it.
 */
export function useOwnPosition(place: ChosenPlace, onFound: (position: Position) => void) {
  const ask = useAsk();
  /** The place that was chosen when somebody asked. */
  const [before, setBefore] = useState<ChosenPlace>();

  const take = useEffectEvent((fix: Partial<Position> = {}) => {
    // Changes the state for the next render only. `before` keeps its value in this run, so the
    // comparison below still works.
    setBefore(undefined);
    if (!hasPosition(fix)) showToast(i18nt('plant603'));
    else if (before && isSamePoint(before, place))
      onFound({latitude: fix.latitude, longitude: fix.longitude});
  });
  const locate = useEffectEvent(() => ask(REQUEST_LOCATION, {isShowLoading: true}, (_ok, fix) => take(fix)));
  useEffect(() => {
    if (!before) return;
    let isOpen = true;
    void checkAndRequestPermissionForLocation().then(isAllowed => {
      // The cleanup has run if the component is gone or `before` has changed. A late reply about
      // the permission must not start a search then.
      if (!isOpen) return;
      if (isAllowed) locate();
      else setBefore(undefined);
    });
    return () => {
      isOpen = false;
    };
  }, [before]);

  return {isLocating: before !== undefined, locate: () => setBefore(place)};
}
