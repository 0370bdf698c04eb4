import type {ImageRequireSource} from 'react-native';
import {LoginMethodType} from '@/foundation/enums/app';
import {scaleSize} from '@/theme/screen';
import {deployment} from './deployment';

const {maps, demoAccount} = deployment;

/**
 * Makes all settings read-only. With `as const`, a feature switch would have the type `true` or `false`, and the
 * compiler would reject code for the other value.
 */
type DeepReadonly<T> = {readonly [Key in keyof T]: T[Key] extends object ? DeepReadonly<T[Key]> : T[Key]};

const settings = {
  /** Shown for missing values. */
  NO_DATA_SHOW: '--',
  DEFAULT_IMAGE: {
    USER_AVATAR: require('@/resources/assets/ic_user_portrait_default.png') as ImageRequireSource,
    BUSINESS_LOGO: require('@/resources/assets/ic_org_logo_default.png') as ImageRequireSource,
  },
  DEFAULT_LANGUAGE: 'en',
  DEFAULT_LOGIN_TYPE: LoginMethodType.email,
  MODAL_LIST_CHECKER_ITEM_HEIGHT: scaleSize(56),

  /** Maximum number of characters in an input field. */
  INPUT: {
    TEXT_LENGTH_MAX: 50,
    TEXT_ADDR_LENGTH_MAX: 200,
    TEXT_DIGITAL_LENGTH_MAX: 12,
    TEXT_KWH_INCOME_LENGTH_MAX: 14,
    TEXT_VER_CODE_LENGTH_MAX: 6,
    TEXT_USER_NAME_LENGTH_MAX: 50,
    TEXT_USER_USERNAME_LENGTH_MAX: 50,
  },

  PASSWROD: {
    /**
     * The minimum length of an existing password, on the sign-in page. Older passwords may be shorter than
     * `LENGTH_MIN_NEW`.
     */
    LENGTH_MIN: 6,
    LENGTH_MIN_NEW: 8,
    LENGTH_MAX: 50,
  },
  ACCOUNT_PWD_MAX_LENGTH: 50,
  ACCOUNT_EMAIL_MAX_LENGTH: 50,
  ACCOUNT_MOBILE_MAX_LENGTH: 50,
  ACCOUNT_USERNAME_MAX_LENGTH: 50,
  /** The sign-in page has a button that opens this account. Without an e-mail address, the button is hidden. */
  DEMO_ACCOUNT: {EMAIL: demoAccount.email, PASSWORD: demoAccount.password},

  PLANT: {
    TAG_MAX: 5,
    PICTURE_MAX: 50,
    PICTURE_RADIUS: scaleSize(4),
    LIST_PARAMETER_NUM_MIN: 1,
    LIST_PARAMETER_NUM_MAX: 3,
  },
  SEARCH_HISTORY_NUM_MAX: 10,
  CHRAT: {PARAMETER_NUM_MAX: 16, AUTO_HIGHLIGHT: false},
  DECIMAL_PLACES: {TEMP: 1},
  /** The default currency: `ZH` in the Chinese interface, `EN` in all other languages. */
  CURRENCY: {
    ZH: {code: 'CNY', displayName: '元', symbol: '￥'},
    EN: {code: 'CNY', displayName: 'CNY', symbol: '￥'},
  },

  DATE_FOMRATER: {
    lastUpdateTime: 'YYYY/MM/DD HH:mm:ss',
    lastUpdateTimeShort: 'YYYY/MM/DD HH:mm',
    DATE_DEFAULT: 'YYYY/MM/DD',
    DATE_DEFAULT_SHORT: 'YY/MM/DD',
    WEATHER_CHART: 'MM/DD',
    ALERT_TIME: 'YYYY/MM/DD HH:mm',
    ALERT_TIMELINE_DATE: 'YYYY/MM/DD',
    /** The format of dates in requests. Screens do not show it. */
    CHART_STATISTICS_DATE: 'YYYYMMDD',
    TIME: 'HH:mm:ss',
  },

  /** What the scan page does with a scanned serial number. */
  SCAN_CODE_ACTION: {
    WIFI_CONFIG: 1,
    LOCAL_MODE: 2,
    COMM_CHECK: 3,
    CREATE_PLANT_2_ADD: 4,
    ADD_COLLECTOR_2_PLANT: 5,
    ADD_COLLECTOR_2_DEVICE_LIBRARY: 6,
  } as const,
  /** Identifies the instructions for connecting a data logger to Wi-Fi. */
  ONLINE_DOC_SCENE: {WIFI_CONFIG: 'wifiAP,bluetoothManual'},

  LOCAL: {MAINLAND: {key: 1}, ABROAD: {key: 2}} as const,
  LOCATION: {
    /** Determine the user's region from the public IP address instead of the phone's position. */
    USE_IP_GET_REGION: true,
    /** Request the IP address again even if the store contains it. */
    IS_RELOCATE_IP: false,
    /** Use AMap's location service on Android instead of the system's. */
    IS_USE_AMAP: false,
    IS_AUTO_CONVERT_SYSTEM: true,
    /** Milliseconds. */
    TIME_OUT: 5000,
    /** Milliseconds between two position updates. */
    MIN_TIME: 2000,
    /** Metres between two position updates. */
    MIN_DISTANCE_M: 10,
    IS_NEED_ADDRESS: false,
  },
  /** The providers of maps, and their keys. Without a search key, a provider cannot search for places or addresses. */
  MAP: {
    /** Use AMap in mainland China. */
    IS_USE_AMAP: true,
    /** Use Google Maps in all other cases. If false, Mapbox is used. */
    IS_USE_GOOGLE_MAP: false,
    AMAP: {TYPE: 'amap', MAP_KEY: maps.amap.mapKey, SERACH_KEY: maps.amap.searchKey},
    MAPBOX: {TYPE: 'mapbox', MAP_KEY: maps.mapbox.mapKey, SERACH_KEY: maps.mapbox.searchKey},
    GOOGLE_MAP: {TYPE: 'google', MAP_KEY: maps.google.mapKey, SERACH_KEY: maps.google.searchKey},
  },
  /** Without a key, push notifications are off. */
  JPUSH: {APP_KEY: deployment.push.appKey},

  /** Accounts can have a phone number, and receive text messages. */
  IS_NEED_PHONE: true,
  /** Plants in Australia have a National Metering Identifier (NMI). */
  IS_NEED_NMI: true,
  /** Show the launch image. Members of an organisation see it for three seconds, or until they skip it. */
  IS_NEED_LAUNCH_COUNTDOWN: true,
  IS_USE_STATIC_LAUNCH_BG: true,
  IS_NEED_LOCAL_MODE: true,
  IS_NEED_ITALY_CHECK: true,
  IS_NEED_OPERATING_MANUAL: false,
  /** Use the newer request and layout for the details of inverters and micro-inverters. */
  IS_USE_DEVICE_DETAIL_V3: true,
  ACCOUNT: {
    /** After signing in, open the view of one of the user's organisations. If false, open the personal view. */
    IS_NEED_LOGIN_B: true,
    /** Open the organisation of the previous session instead of letting the user select one. */
    IS_USE_LAST_LOGIN_IFNO: false,
    /** Reject users who do not belong to an organisation. */
    IS_MUST_NEED_LOGIN_B: false,
  },
};

/** Settings that are fixed when the application is built: limits, formats and feature switches. */
export const Constant: DeepReadonly<typeof settings> = settings;
