/** The last location fix of the phone. */
import {LocationStateType, type LocationState as LocationStateName} from '@/foundation/enums';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {RESET_LOCATION, UPDATE_LOCATING_STATUS, UPDATE_LOCATION} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

export type LocationState = {
  locateStatus: LocationStateName;
  latitude?: number;
  longitude?: number;
  /** Mainland or abroad. */
  local?: number;
  address?: string;
  /** The areas that contain the position, in no fixed order. */
  locationRegion: AreaInfo[] | null;
  countryCode?: string | null;
  aMapLatitude?: number;
  aMapLongitude?: number;
  gpsLatitude?: number;
  gpsLongitude?: number;
};

const initial: LocationState = {
  locateStatus: LocationStateType.LOCATE_IDLE,
  locationRegion: null,
  countryCode: null,
};

export const location = createSlice(initial, ({merge}) => ({
  [UPDATE_LOCATION]: merge,
  [UPDATE_LOCATING_STATUS]: merge,
  // A new record each time, so that screens notice the start of a second fix.
  [RESET_LOCATION]: () => ({...initial}),
}));
