/** The region of the position, and the list that the region picker shows. */
import type {AreaInfo, Country} from '@/foundation/location/areaInfo';
import {RESET_DATA_AFTER_LOG_IN, UPDATE_REGION, UPDATE_REGION_LIST} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

export type RegionState = {
  /** The areas around the position: a chain, or the country alone when only the address was known. */
  locationRegion: Country | AreaInfo[] | null;
  /** Their top area, or the default region of a new organisation. */
  region: Country | null;
  regionList: AreaInfo[];
};

const initial: RegionState = {locationRegion: null, region: null, regionList: []};

export const region = createSlice(initial, ({merge, set}) => ({
  [UPDATE_REGION]: merge,
  [UPDATE_REGION_LIST]: set('regionList'),
  [RESET_DATA_AFTER_LOG_IN]: state => ({...state, regionList: []}),
}));
