/*
 * Turns an error code of the service into a text for the user in two steps: `getMessageKey` maps
 * the code to a message key, and `parseErrorCode` translates that key. Each step can fail, and
 * both then fall back to `UNKNOWN`, so an unexpected code never throws here or shows up raw. One
 * code has no fixed key: its key depends on the shared list of data centres, which is read anew on
 * each call.
 */
import {supportDataCenterKeyListRef} from '@/foundation/holders/supportDataCenters';
import {translateDynamicKey} from '@/foundation/i18n/i18n';

/**
 * The fallback for two different cases: a code that is absent from `messages`, and a key that has
 * no text. It therefore needs a text of its own in the catalogue.
 */
const UNKNOWN = 'errorutils_0';
/**
 * The same key as for `AUTH_INVALID_USERNAME_OR_PASSWORD` in `messages`, so with one data centre a
 * migrated account reads exactly like a wrong password. Change both together.
 */
const WRONG_PASSWORD = 'errorutils_1';
/**
 * No entry of `messages` uses this key. It is reached only through the special case in
 * `getMessageKey`.
 */
const OTHER_DATA_CENTER = 'errorutils_72';

/** Error codes that other modules check for. */
export const ErrorCodeType = {
  AUTH_USER_ALREADY_MIGRATED: {key: 'AUTH_USER_ALREADY_MIGRATED'},
} as const;

/** Message keys by error code. The codes are case-sensitive. */
const messages: Readonly<Record<string, string>> = {
  AUTH_INVALID_USERNAME_OR_PASSWORD: 'errorutils_1',
  DEVICE_SN_CODE_CAN_NOT_EMPTY: 'errorutils_2',
  AUTO_DISCOVERY_GATEWAY_EXISTED: 'errorutils_3',
  DEVICE_HAS_EXISTED: 'errorutils_3',
  AU_NO_OPERATION_PERMISSION: 'errorutils_4',
  AU_NO_READ_PERMISSION: 'errorutils_4',
  GATEWAY_CAN_NOT_BE_AUTO_DISCOVERY: 'errorutils_7',
  OLD_PASSWORD_WRONG: 'errorutils_8',
  ACCOUNT_ALREADY_BINDED: 'errorutils_9',
  CAPTCHA_EXPIRE: 'errorutils_10',
  ACCOUNT_NOT_EXIST: 'errorutils_11',
  PARAM_ERROR: 'errorutils_12',
  PARAMETER_ERROR: 'errorutils_12',
  argument_validation_failed: 'errorutils_12',
  CAPTCHA_TOO_FREQUENTLY: 'errorutils_13',
  CAPTCHA_WRONG: 'errorutils_14',
  PARAM_IS_NULL: 'errorutils_15',
  RESULT_IS_NULL: 'errorutils_41',
  NO_PERMISSION_RELATED: 'errorutils_16',
  AU_NO_OUT_OPERATION_PERMISSION: 'errorutils_16',
  AUTH_INVALID_CAPTCHA: 'errorutils_17',
  GATEWAY_EXISTED: 'errorutils_18',
  PHONE_NUMBER_ALREADY_REGISTED: 'errorutils_19',
  EMAIL_ALREADY_REGISTED: 'errorutils_20',
  USERNAME_FORMAT_ERROR: 'errorutils_21',
  EMAIL_FORMAT_ERROR: 'errorutils_22',
  ACCOUNT_ALREADY_REGISTED: 'errorutils_44',
  USER_ALREADY_IN_ORGANIZATION: 'errorutils_45',
  ACCOUNT_NOT_NULL: 'errorutils_43',
  WECHAT_GET_TOKEN_FAILED: 'servicesutils_5',
  QQ_GET_TOKEN_FAILED: 'servicesutils_5',
  QQ_GET_USER_INFO_FAILED: 'servicesutils_5',
  WECHAT_GET_USER_INFO_FAILED: 'servicesutils_5',
  sorry_for_server_exception: 'servicesutils_5',
  ALERT_SPECIAL_RULE_ALREADY_EXISTS: 'android_2_63',
  ALERT_SPECIAL_RULE_NUM_OVERFLOW: 'android_2_64',
  INVALID_THEORETICAL_METHOD: 'android_2_66',
  CANCEL_ACCOUNT_NOT_ALLOWED: 'logout_failed_tip',
  CANCEL_ACCOUNT_TASK_PROCESSING: 'PlantListCell_331_1_7',
  DEVICE_NOT_FOUND: 'android_3_141',
  NO_DEVICE_EXISTS: 'android_3_142',
  MA_SN_NOT_EXIST: 'android_3_142',
  quorvane_token_invalid: 'errorutils_23',
  DEVICE_SENSOR_CODE_CAN_NOT_EMPTY: 'errorutils_25',
  USERNAME_ALREADY_REGISTED: 'errorutils_26',
  ORG_NAME_DUPLICATE: 'errorutils_29',
  PHONE_FORMAT_ERROR: 'errorutils_30',
  TAG_NAME_DUPLICATE: 'errorutils_31',
  TAG_COUNT_EXCEED: 'errorutils_32',
  NO_SYSTEM: 'errorutils_33',
  NO_STATION_EXISTS: 'errorutils_34',
  STATION_NEED_AUTH: 'errorutils_35',
  resource_not_exist_or_deleted: 'errorutils_36',
  REPLATE_GATEWAY_TYPE_INCONSISTENT: 'errorutils_37',
  MA_FILE_OVER_MAX_SIZE_ERROR: 'errorutils_38',
  OR_FILE_OVER_MAX_SIZE_ERROR: 'errorutils_38',
  DEVICE_EXISTED: 'errorutils_39',
  NETWORK_NOT_SUPPORT: 'errorutils_40',
  DB_EXCEPTION: 'errorutils_42',
  AU_INVALID_ANNOTATION: 'errorutils_46',
  AU_PERMISSION_CHECK_PARAM_ERROR: 'errorutils_46',
  ACC_SCOPE_NOT_VALID: 'errorutils_46',
  ACC_DATA_NOT_VISIBLE: 'errorutils_46',
  PARAM_ERROR_NO_INPUT_VALUE: 'errorutils_46',
  OR_ILLEGAL_OPERATION_ERROR: 'errorutils_46',
  OR_PARAM_ERROR: 'errorutils_46',
  COMPANY_ID_IS_NULL: 'errorutils_46',
  ACTION_NOT_EXIST: 'errorutils_46',
  OR_CALL_THRIFT_ERROR: 'errorutils_46',
  ADD_ENTITY_REL_TO_SELF_NOT_ALLOWED: 'errorutils_47',
  COLLECTOR_FORBIDDEN_MOVE: 'errorutils_48',
  GROUP_MOVE_DOWN_NOT_ALLOWED: 'errorutils_49',
  TOP_GROUP_NOT_ALLOW_DELETE: 'errorutils_50',
  TOP_GROUP_MUST_BE_UNIQUE: 'errorutils_51',
  SN_ALREADY_EXISTS: 'errorutils_52',
  DEVICE_TYPE_NOT_MATCH: 'errorutils_53',
  OR_PRODUCT_NOT_BELONG_TO_COMPANY: 'errorutils_54',
  NOT_EXIST: 'errorutils_55',
  GROUP_LEVEL_EXCEED: 'errorutils_56',
  USER_NOT_EXIST_IN_ORGANIZATION: 'errorutils_57',
  ROLE_OR_FUNCTION_NOT_ALLOW_SELECTED: 'errorutils_58',
  SUPER_ADMIN_NOT_ALLOW_DELETE: 'errorutils_59',
  GROUP_MOVE_NOT_ALLOWED: 'errorutils_60',
  ADMIN_DEFAULT_NOT_ALLOW_UPDATE: 'errorutils_61',
  ADMIN_ROLE_NOT_ALLOW_DELETE: 'errorutils_62',
  PRESET_ROLE_NOT_ALLOW_DELETE: 'errorutils_63',
  ROLE_HAD_USER_NOT_ALLOW_DELETE: 'errorutils_64',
  USER_HAD_IN_ROLE: 'errorutils_65',
  USER_NOT_IN_ANY_ROLE: 'errorutils_66',
  ROLE_EXIST_IN_COMPANY: 'errorutils_67',
  FUCNTION_CODE_HAD_EXIST: 'errorutils_68',
  LINK_PERMISSION_NOT_EXIST: 'errorutils_69',
  DUPLICATION_DATA_SOURCES: 'errorutils_70',
  NOT_PERMITTED: 'errorutils_71',
  DEVICE_IS_NOT_EVER_ONLINE_OR_NOT_UNDER_THIS_STATION: 'errorutils_73',
  STATION_AREA_NOT_MATCH_CURRENT_CENTER: 'create_plant_area_tips',
  ACC_ORG_AREA_NOT_MATCH_CURRENT_CENTER: 'create_business_area_tips',
  INVALID_FILE_TYPE: 'plant_detail502',
  INVALID_FILE_SIZE: 'plant_detail503',
  AUTH_SLIDE_ERROR: 'awsc_button_3',
  PASSWORD_MATCH_IN_HISTORY: 'password_strength_tips_1',
  WEAK_PASSWORD: 'password_strength_tips_2',
  ORG_NAME_EXISTS_SENSITIVE_INFO: 'business_name_improve_1',
  TARGET_ORG_DAY_LIMIT: 'auth_limit_tips_1',
  TARGET_USER_DAY_LIMIT: 'auth_limit_tips_2',
  TARGET_ORG_TOTAL_LIMIT: 'auth_limit_tips_3',
  TARGET_USER_TOTAL_LIMIT: 'auth_limit_tips_4',
};

/**
 * Handles the migrated account before the table, because its key depends on state at the time of
 * the call. That code has no entry in `messages`, so without this branch it would end as
 * `UNKNOWN`. The comparison is with exactly one data centre: a list of one gives `WRONG_PASSWORD`,
 * while a list of two, or an empty one, gives `OTHER_DATA_CENTER`.
 */
function getMessageKey(code: string | undefined): string {
  if (code === ErrorCodeType.AUTH_USER_ALREADY_MIGRATED.key) {
    // `OTHER_DATA_CENTER` suggests changing the data centre, which is impossible if there is only one.
    return supportDataCenterKeyListRef.current.length === 1 ? WRONG_PASSWORD : OTHER_DATA_CENTER;
  }
  // `Object.hasOwn` ignores inherited members. With a plain `messages[code]`, the code `toString`
  // would yield a function instead of a key. The check of `code` sends undefined and the empty
  // text to `UNKNOWN`.
  return code && Object.hasOwn(messages, code) ? messages[code]! : UNKNOWN;
}

/** Returns the message for an error code of the service. */
export function parseErrorCode(code?: string): string {
  // For example, `CAPTCHA_WRONG` gives `errorutils_14`, while `captcha_wrong` is not in the table
  // and gives `errorutils_0`.
  const key = getMessageKey(code);
  // The comparison below relies on `translateDynamicKey` returning the key itself when it finds no
  // text. `ALERT_SPECIAL_RULE_ALREADY_EXISTS`, for instance, gives `android_2_63`, which comes
  // back unchanged and is replaced by the text of `UNKNOWN`.
  const text = translateDynamicKey(key);
  // Some of the message keys have no text in the catalogue.
  return text === key ? translateDynamicKey(UNKNOWN) : text;
}
