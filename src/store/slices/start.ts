/** Where the user seems to be: country, phone prefix and region, found at start-up. */
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import {UPDATED_LOCATION_IP} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

export type StartState = {
  /** The region that a new organisation starts with. */
  regionInfo?: AreaInfo;
  countryCodeList: PhonePrefixBean[];
  countryCodeInfo: Partial<PhonePrefixBean>;
  countryList: AreaInfo[];
  /** Mainland or abroad, found with the public address. */
  local?: number;
  /** The phone's public address. */
  ip?: string;
};

const initial: StartState = {
  countryCodeList: [],
  countryCodeInfo: {},
  countryList: [],
  ip: '',
};

export const start = createSlice(initial, ({set}) => ({
  saveRegionInfo: set('regionInfo'),
  saveCountryCodeList: set('countryCodeList', []),
  saveCountryCodeInfo: set('countryCodeInfo', {}),
  saveCountryList: set('countryList', []),
  // A new address without a locality makes the old locality void.
  [UPDATED_LOCATION_IP]: (state, payload?: Pick<StartState, 'ip' | 'local'>) => ({
    ...state,
    ip: payload?.ip,
    local: payload?.local,
  }),
}));
