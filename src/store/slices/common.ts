import {Constant} from '@/foundation/config/constant';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import {
  ACTION_TYPE,
  PREFIX_COMMON_DATA,
  UPDATE_AUTH,
  UPDATE_COMMON,
  UPDATE_FLASH_LIGHT_STATE,
  UPDATE_LAST_VIEW_PLANT_ID,
  UPDATE_STATUS_BAR_HEIGHT,
} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

/** A document that the service provides, in one language. */
export type OnlineDocument = {language: string; [field: string]: unknown};

export type Announcement = {
  /** Missing if there is no announcement. */
  announcementId?: number | string;
  /** Such as "MAINTENANCE" or "UPGRADE". */
  type?: string;
  title?: string;
  content?: string;
  /** HTML, which is shown instead of `content`. */
  richContent?: string;
  buttonName?: string;
  buttonLink?: string;
  subButtonName?: string;
  subButtonLink?: string;
};

/** The latest release of the application. It has an `id` only if it is newer than the installed one. */
export type AppVersionRecord = {
  id?: number | string;
  version: string;
  upgradeType?: string;
  appNoticeContentList?: {language: string; content: string}[];
  downloadLink?: string;
};

/** A time zone or a currency. Plants store the code, and screens show the name. */
export type DictionaryEntry = {code: string; displayName: string};

export type CommonState = {
  language: string;
  phonePrefixs: PhonePrefixBean[];
  canShowPrivacyPolicy: boolean;
  /** True once the list of data centres is loaded. Only then the user is prompted to select an area. */
  canShowChooseArea: boolean;
  canNoticeDialogShow: boolean;
  canAppUpgradeDialogShow: boolean;
  canShowSafetyRiskTips: boolean;
  /** True while the application changes between the personal view and an organisation view. */
  isChangingView: boolean;
  announcement: Partial<Announcement>;
  appNewVersion: Partial<AppVersionRecord>;
  isManuallyCheckUpgrade: boolean;
  isFlashLightOn: boolean;
  wifiConfigInstructions?: OnlineDocument[];
  statusBarHeight: number;
  iosStatusBarHeight: number;
  timezoneList: DictionaryEntry[];
  currencyList: DictionaryEntry[];
  lastViewPlantId: string | number;
};

const initial: CommonState = {
  language: Constant.DEFAULT_LANGUAGE,
  phonePrefixs: [],
  canShowPrivacyPolicy: false,
  canShowChooseArea: false,
  canNoticeDialogShow: false,
  canAppUpgradeDialogShow: false,
  canShowSafetyRiskTips: false,
  isChangingView: false,
  announcement: {},
  appNewVersion: {},
  isManuallyCheckUpgrade: false,
  isFlashLightOn: false,
  statusBarHeight: 0,
  iosStatusBarHeight: 0,
  timezoneList: [],
  currencyList: [],
  lastViewPlantId: '',
};

const reduceByType = createSlice(initial, ({merge, set}) => ({
  [UPDATE_COMMON]: merge,
  // The safety tip concerns the password of the previous account, so hide it for the next one.
  [UPDATE_AUTH]: state => ({...state, canShowSafetyRiskTips: false}),
  [UPDATE_STATUS_BAR_HEIGHT]: (state, height: number) => ({
    ...state,
    statusBarHeight: height,
    iosStatusBarHeight: height,
  }),
  [UPDATE_FLASH_LIGHT_STATE]: (state, payload?: {isFlashLightOn?: boolean}) => ({
    ...state,
    isFlashLightOn: payload?.isFlashLightOn ?? false,
  }),
  [UPDATE_LAST_VIEW_PLANT_ID]: set('lastViewPlantId'),
}));

/** True for actions that write the result of a generic request to this slice. */
const isCommonDataUpdate = (type: string) =>
  type.startsWith(ACTION_TYPE.REDUCER_ACTION) && type.includes(PREFIX_COMMON_DATA);

/** Application-wide state: the language, the dialogs of the start-up, and lists that many pages use. */
export const common: typeof reduceByType = (state = initial, action) =>
  isCommonDataUpdate(action.type)
    ? {...state, ...(action.payload as Partial<CommonState>)}
    : reduceByType(state, action);
