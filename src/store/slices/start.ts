/** Where the user seems to be: country, phone prefix and region, found at start-up. */
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import {RESET_DATA_AFTER_LOG_IN, UPDATED_LOCATION_IP} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

export type StartState = {
  /** The country; null when it could not be found. */
  regionInfo?: AreaInfo | null;
  countryCodeList: PhonePrefixBean[];
  /** The calling code of mobile numbers: that of the country, until the user picks another. */
  countryCodeInfo: Partial<PhonePrefixBean>;
  isCountryCodePicked: boolean;
  countryList: AreaInfo[];
  /** Mainland or abroad, found with the public address. */
  local?: number;
  /** The phone's public address. */
  ip?: string;
};

const initial: StartState = {
  countryCodeList: [],
  countryCodeInfo: {},
  isCountryCodePicked: false,
  countryList: [],
  ip: '',
};

export const start = createSlice(initial, ({set}) => ({
  saveRegionInfo: (state, found: AreaInfo | null) => ({
    ...state,
    regionInfo: found ?? state.regionInfo ?? null,
  }),
  saveCountryCodeList: set('countryCodeList', []),
  // A search may end long after somebody has picked a code, and typed a number behind it.
  saveCountryCodeInfo: (state, found: Partial<PhonePrefixBean>) =>
    state.isCountryCodePicked ? state : {...state, countryCodeInfo: found},
  pickCountryCodeInfo: (state, picked: PhonePrefixBean) => ({
    ...state,
    countryCodeInfo: picked,
    isCountryCodePicked: true,
  }),
  [RESET_DATA_AFTER_LOG_IN]: state => ({...state, countryCodeInfo: {}, isCountryCodePicked: false}),
  saveCountryList: set('countryList', []),
  // A new address without a locality makes the old locality void.
  [UPDATED_LOCATION_IP]: (state, payload?: Pick<StartState, 'ip' | 'local'>) => ({
    ...state,
    ip: payload?.ip,
    local: payload?.local,
  }),
}));
