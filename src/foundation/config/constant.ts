/** The settings of the application that are fixed when it is built: limits, patterns and feature switches. */
import type {ImageRequireSource} from 'react-native';
import {LoginMethodType} from '@/foundation/enums/app';
import {scaleSize} from '@/theme/screen';
import {deployment} from './deployment';

const {maps, demoAccount} = deployment;

/** Nobody writes a setting; its type stays as wide as another build of the application may need. */
type Fixed<T> = {readonly [Key in keyof T]: T[Key] extends object ? Fixed<T[Key]> : T[Key]};

const settings = {
  /** Shown in place of any missing value. */
  NO_DATA_SHOW: '--',
  DEFAULT_IMAGE: {
    USER_AVATAR: require('@/resources/assets/ic_user_portrait_default.png') as ImageRequireSource,
    BUSINESS_LOGO: require('@/resources/assets/ic_org_logo_default.png') as ImageRequireSource,
  },
  DEFAULT_LANGUAGE: 'en',
  DEFAULT_LOGIN_TYPE: LoginMethodType.email,
  MODAL_LIST_CHECKER_ITEM_HEIGHT: scaleSize(56),

  /** The most characters that a field takes. */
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
    /** Passwords chosen under the older rule are still accepted at sign-in. */
    LENGTH_MIN: 6,
    LENGTH_MIN_NEW: 8,
    LENGTH_MAX: 50,
  },
  ACCOUNT_PWD_MAX_LENGTH: 50,
  ACCOUNT_EMAIL_MAX_LENGTH: 50,
  ACCOUNT_MOBILE_MAX_LENGTH: 50,
  ACCOUNT_USERNAME_MAX_LENGTH: 50,
  /** Offered on the sign-in page for a look around; without an e-mail address there is no demonstration. */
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
  /** The default currency, in the Chinese interface and in every other. */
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
    /** Sent with chart and statistics requests, never shown. */
    CHART_STATISTICS_DATE: 'YYYYMMDD',
    TIME: 'HH:mm:ss',
  },

  /** What a scanned serial number starts. */
  SCAN_CODE_ACTION: {
    WIFI_CONFIG: 1,
    LOCAL_MODE: 2,
    COMM_CHECK: 3,
    CREATE_PLANT_2_ADD: 4,
    ADD_COLLECTOR_2_PLANT: 5,
    ADD_COLLECTOR_2_DEVICE_LIBRARY: 6,
  } as const,
  /** The documents asked for as instructions of the Wi-Fi configuration. */
  ONLINE_DOC_SCENE: {WIFI_CONFIG: 'wifiAP,bluetoothManual'},

  LOCAL: {MAINLAND: {key: 1}, ABROAD: {key: 2}} as const,
  LOCATION: {
    /** Find the user's region from the public IP address instead of a position fix. */
    USE_IP_GET_REGION: true,
    /** Ask for the IP address again although one is known. */
    IS_RELOCATE_IP: false,
    /** Use AMap's location provider on Android instead of the system's. */
    IS_USE_AMAP: false,
    IS_AUTO_CONVERT_SYSTEM: true,
    /** Milliseconds. */
    TIME_OUT: 5000,
    /** Milliseconds between two fixes. */
    MIN_TIME: 2000,
    /** Metres between two fixes. */
    MIN_DISTANCE_M: 10,
    IS_NEED_ADDRESS: false,
  },
  /** A provider without a search key finds no places and no addresses. */
  MAP: {
    /** In mainland China. */
    IS_USE_AMAP: true,
    /** Elsewhere; Mapbox otherwise. */
    IS_USE_GOOGLE_MAP: false,
    AMAP: {TYPE: 'amap', MAP_KEY: maps.amap.mapKey, SERACH_KEY: maps.amap.searchKey},
    MAPBOX: {TYPE: 'mapbox', MAP_KEY: maps.mapbox.mapKey, SERACH_KEY: maps.mapbox.searchKey},
    GOOGLE_MAP: {TYPE: 'google', MAP_KEY: maps.google.mapKey, SERACH_KEY: maps.google.searchKey},
  },
  /** Without a key there are no push messages. */
  JPUSH: {APP_KEY: deployment.push.appKey},

  /** Accounts with a phone number, and messages to it. */
  IS_NEED_PHONE: true,
  /** The meter identifier of plants in Australia. */
  IS_NEED_NMI: true,
  /** The launch picture, shown for three seconds or until it is skipped. */
  IS_NEED_LAUNCH_COUNTDOWN: true,
  IS_USE_STATIC_LAUNCH_BG: true,
  IS_NEED_LOCAL_MODE: true,
  IS_NEED_ITALY_CHECK: true,
  IS_NEED_OPERATING_MANUAL: false,
  /** The newer detail request and layout for inverters and micro-inverters. */
  IS_USE_DEVICE_DETAIL_V3: true,
  ACCOUNT: {
    /** The organisations of a user decide which one the sign-in goes to. */
    IS_NEED_LOGIN_B: true,
    /** Return to the organisation of the last sign-in without asking. */
    IS_USE_LAST_LOGIN_IFNO: false,
    /** Refuse users without an organisation. */
    IS_MUST_NEED_LOGIN_B: false,
  },
};

export const Constant: Fixed<typeof settings> = settings;
