import {loadDataAsync, Storage} from '@/foundation/storage/storage';
import {isiOS} from '@/theme/screen';
import {Constant} from './constant';
import {DataCenter} from './dataCenters';
import {deployment} from './deployment';
import {ApiEnvConfig, type ApiHostTable} from './environments';

/** Returns the base URLs for the environment in use and the data centre of the account. Never rejects. */
export async function initApi(): Promise<ApiHostTable> {
  const environment = ApiEnvConfig.IS_NEED_CHANGE_API
    ? await loadSelectedEnvironment()
    : ApiEnvConfig.API_ENV_DEFAULT_RELEASE;
  // An unreadable value in the storage must not reject this promise. Otherwise, all requests would fail until the next
  // start.
  const dataCenter = await loadDataAsync<string>(Storage.LOGIN_INFO_DATA_CENTER).catch(() => null);
  return dataCenter === DataCenter.OVERSEA.key ? environment.OVERSEA : environment.CHINA;
}

async function loadSelectedEnvironment() {
  const selected = await loadDataAsync<string>(Storage.API).catch(() => null);
  return ApiEnvConfig.API_LIST.find(({key}) => key === selected)?.env ?? ApiEnvConfig.API_ENV_DEFAULT_RELEASE;
}

const {outside} = deployment;

/** Base URLs, path prefixes and constants of the service's API. */
export const ApiConfig = {
  /**
   * The base URLs of the current data centre. They are a promise until the data centre changes, and a plain object
   * afterwards. Always `await` them.
   */
  API_URL: initApi() as Promise<ApiHostTable> | ApiHostTable,

  /** How the application identifies itself to the service. */
  SYSTEM: {
    SYSTEM_NAME: 'Vantrelo',
    PLATFORM_CODE: 'Vantrelo_Business',
    PLATFORM_NAME: 'Vantrelo',
    CLIENT_TYPE: 'APP',
    CHANNEL_TYPE: isiOS() ? 'IOS' : 'Android',
    APP_VERSION_UPGRADE_TYPE: 1,
  },

  /** The first part of each path. It selects one of the services behind the gateway. */
  NGINX: {
    DICT: '/dict-s',
    STATION: '/station-s',
    OAUTH: '/oauth-s',
    OAUTH2: '/oauth2-s',
    REGION: '/region-s',
    WEATHER: '/weather-s',
    USER: '/user-s',
    MAINTAIN: '/maintain-s',
    GROUP: '/group-s',
    WORKORDER: '/workOrder-s',
    STORE: '/store-s',
    DEVICE: '/device-s',
    DEVICE_CONFIG: '/deviceConfig-s',
    AUTH: '/auth-s',
    MESSAGE: '/message-s',
    ANNOUNCEMENT: '/announcement-s',
    PLAN: '/plan-s',
    PRODUCT: '/product-s',
    TAG: '/tag-s',
    CTRL: '/order-s',
    BACKYARD: '/backyard-s',
    BACKYARD_API: '/backyard-api-s',
  },

  OAUTH: {
    GRANT_TYPE: 'password',
    GRANT_TYPE_ORG: 'switch_org',
    GRANT_TYPE_MDC: 'mdc_password',
    PASSWORD_TYPE_CAPTCHA: 'captcha',
    CLIENT_ID: 'test',
    IDENTITY_TYPE_PHONE: 1,
    IDENTITY_TYPE_EMAIL: 2,
    IDENTITY_TYPE_USERNAME: 3,
    CAPTCHA_TYPE_PHONE: 'sms',
    CAPTCHA_TYPE_EMAIL: 'mail',
    CAPTCHA_PURPOSE_REG: 'reg',
    CAPTCHA_PURPOSE_RESET: 'reset_pwd',
    CAPTCHA_PURPOSE_BIND: 'bind',
    CAPTCHA_PURPOSE_CONFIRM_CODE: 'confirm_code',
    RECORD_FLAG_NEED: 1,
    RECORD_FLAG_NOT: 0,
    RECORD_FLAG_DEFAULT: Constant.ACCOUNT.IS_USE_LAST_LOGIN_IFNO ? 1 : 0,
  },

  /** How the user receives the verification code for deleting the account: by text message or by e-mail. */
  CANCEL_IDENTITY_TYPE: {PHONE: 1, EMAIL: 2},

  SORT_DIRECTION: {ASC: 'ASC', DESC: 'DESC'},

  /** Fields by which the service can sort lists. */
  SORT_PROPERTY: {
    NAME: 'name',
    GEN_POWER: 'generation_power',
    FULL_HOUR_YESTERDAY: 'full_power_yesterday_hours',
    GEN_DAY: 'generation_value',
    GEN_TOTAL: 'generation_upload_total_offset',
    LAST_UPDATE_TIME: 'last_update_time',
    COLLECT_TIME: 'collectionTime',
    UPDATE_TIME: 'update_time',
    ALERT_TIME: 'alertTime',
    ID: 'id',
    CREATED_DATE: 'createdDate',
    CREATED_DATE_NEW: 'created_date',
    FULL_HOUR: 'full_power_hours_day',
    GEN_CAPACITY: 'generation_capacity',
    DEVICE_SN: 'device_sn',
    FULL_HOUR_DAY: 'fullPowerHoursDay',
    LAST_MODIFY_DATE: 'lastModifiedDate',
    PR: 'pr',
    OVER_TIME: 'overTime',
    EXECUTE_OFFSET: 'executeOffset',
    TOTALITY: 'totality',
  },

  DEFAULT_LIST_PAGE_SIZE: 20,
  RANK_LIST_PAGE_SIZE: 10,
  PLANT_LIST_PAGE_SIZE: 20,

  PUBLIC_SERVICE: {
    AMAP_API_V3: `${outside.amap}/v3`,
    GOOGLE_API: `${outside.googleMap}/maps/api`,
    MAPBOX_API: `${outside.mapbox}/geocoding`,
  },
};
