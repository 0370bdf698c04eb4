import type {AreaInfo, Country} from '@/foundation/location/areaInfo';
import {RESET_DATA_AFTER_LOG_IN, UPDATE_REGION, UPDATE_REGION_LIST} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

export type RegionState = {
  /** The areas that contain the location, or only the country if it was found by the IP address. */
  locationRegion: Country | AreaInfo[] | null;
  /** The country of the location, with the smaller areas linked by `child`, or a default if it was not found. */
  region: Country | null;
  regionList: AreaInfo[];
};

const initial: RegionState = {locationRegion: null, region: null, regionList: []};

/** The region in which the phone is located, and the options of the region picker. */
export const region = createSlice(initial, ({merge, set}) => ({
  [UPDATE_REGION]: merge,
  [UPDATE_REGION_LIST]: set('regionList'),
  [RESET_DATA_AFTER_LOG_IN]: state => ({...state, regionList: []}),
}));
