import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import {RESET_DATA_AFTER_LOG_IN, UPDATED_LOCATION_IP} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

export type StartState = {
  /** The detected country, or null if it could not be detected. */
  regionInfo?: AreaInfo | null;
  countryCodeList: PhonePrefixBean[];
  /** The calling code for mobile numbers: that of the detected country until the user selects another one. */
  countryCodeInfo: Partial<PhonePrefixBean>;
  isCountryCodePicked: boolean;
  countryList: AreaInfo[];
  /** A key of `Constant.LOCAL`: 1 in mainland China, 2 abroad. */
  local?: number;
  /** The public IP address of the phone. */
  ip?: string;
};

const initial: StartState = {
  countryCodeList: [],
  countryCodeInfo: {},
  isCountryCodePicked: false,
  countryList: [],
  ip: '',
};

/** The country of the user and its calling code, as detected at start-up. */
export const start = createSlice(initial, ({set}) => ({
  saveRegionInfo: (state, found: AreaInfo | null) => ({
    ...state,
    regionInfo: found ?? state.regionInfo ?? null,
  }),
  saveCountryCodeList: set('countryCodeList', []),
  // The country of the user may be detected after the user has selected a calling code. The detected code must not
  // replace the selected one.
  saveCountryCodeInfo: (state, found: Partial<PhonePrefixBean>) =>
    state.isCountryCodePicked ? state : {...state, countryCodeInfo: found},
  pickCountryCodeInfo: (state, picked: PhonePrefixBean) => ({
    ...state,
    countryCodeInfo: picked,
    isCountryCodePicked: true,
  }),
  [RESET_DATA_AFTER_LOG_IN]: state => ({...state, countryCodeInfo: {}, isCountryCodePicked: false}),
  saveCountryList: set('countryList', []),
  // If the payload has no `local`, the previous value is removed, because it belongs to the previous IP address.
  [UPDATED_LOCATION_IP]: (state, payload?: Pick<StartState, 'ip' | 'local'>) => ({
    ...state,
    ip: payload?.ip,
    local: payload?.local,
  }),
}));
