/** Application-wide state: the language, the dialogs due at start-up, lists that many pages offer. */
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

/** An online document of the service, in one language. */
export type OnlineDocument = {language: string; [field: string]: unknown};

export type Announcement = {
  /** Absent when there is nothing to announce. */
  announcementId?: number | string;
  /** "MAINTENANCE", "UPGRADE" or another kind. */
  type?: string;
  title?: string;
  content?: string;
  /** HTML, which goes before the plain content. */
  richContent?: string;
  buttonName?: string;
  buttonLink?: string;
  subButtonName?: string;
  subButtonLink?: string;
};

/** The latest release. Only a newer one than the installed has an id. */
export type AppVersionRecord = {
  id?: number | string;
  version: string;
  upgradeType?: string;
  appNoticeContentList?: {language: string; content: string}[];
  downloadLink?: string;
};

/** A time zone or a currency: plants store the code, people read the name. */
export type DictionaryEntry = {code: string; displayName: string};

export type CommonState = {
  language: string;
  phonePrefixs: PhonePrefixBean[];
  canShowPrivacyPolicy: boolean;
  /** The service has said which data centres there are. */
  canShowChooseArea: boolean;
  canNoticeDialogShow: boolean;
  canAppUpgradeDialogShow: boolean;
  canShowSafetyRiskTips: boolean;
  /** Raised until the other view is open. */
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

const byType = createSlice(initial, ({merge, set}) => ({
  [UPDATE_COMMON]: merge,
  // It is about the password of the account that was open.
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

/** Generic requests for common data leave their results here, whatever their names. */
const carriesCommonData = (type: string) =>
  type.startsWith(ACTION_TYPE.REDUCER_ACTION) && type.includes(PREFIX_COMMON_DATA);

export const common: typeof byType = (state = initial, action) =>
  carriesCommonData(action.type)
    ? {...state, ...(action.payload as Partial<CommonState>)}
    : byType(state, action);
