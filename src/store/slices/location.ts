import {LocationStateType, type LocationState as LocationStateName} from '@/foundation/enums';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {RESET_LOCATION, UPDATE_LOCATING_STATUS, UPDATE_LOCATION} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

export type LocationState = {
  locateStatus: LocationStateName;
  latitude?: number;
  longitude?: number;
  /** A key of `Constant.LOCAL`: 1 in mainland China, 2 abroad. */
  local?: number;
  address?: string;
  /** The country, province and further areas that contain the location, in no particular order. */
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

/** The last known location of the phone. */
export const location = createSlice(initial, ({merge}) => ({
  [UPDATE_LOCATION]: merge,
  [UPDATE_LOCATING_STATUS]: merge,
  // Always a new record, so that screens notice when the location is determined again.
  [RESET_LOCATION]: () => ({...initial}),
}));
