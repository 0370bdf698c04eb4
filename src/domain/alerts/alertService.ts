/** Alerts: lists of them, one whole, and the moments at which it was active. */
import {pageFields, type PageRequest} from '@/domain/parties/services/pageFields';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {AlarmStatusType} from '@/foundation/enums';
import {get, post, postWithParams, type ErrorHandlers} from '@/foundation/http/client';
import {listOf, numbers, pageWith, recordOf, texts} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {DeviceId, DeviceKind} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';

export type AlertId = number | string;
export type RuleId = number | string;
type Seconds = number | null;

/** An alert in a list. */
export type AlertRecord = {
  id: AlertId;
  alertName?: string | null;
  level?: number;
  status?: number;
  stationId?: PlantId | null;
  stationName?: string | null;
  ruleId?: RuleId | null;
  deviceId?: DeviceId | null;
  deviceSn?: string | null;
  deviceType?: DeviceKind;
  alertTime?: Seconds;
  /** None while it goes on. */
  endTime?: Seconds;
  /** On whose clocks these times are shown. */
  timezone?: string | null;
};

/** What a list of alerts is narrowed down to. */
type AlertFilter = {
  language?: string;
  timeZone?: string;
  /** Part of the alert's name. */
  alertQueryName?: string;
  /** The key of an `AlarmStatusType`. */
  status?: number;
  levelList?: number[];
  startDay?: string;
  endDay?: string;
};

export type PlantAlertFilter = AlertFilter & {
  needReason?: boolean;
  startTime?: number;
  endTime?: number;
  stationId?: PlantId;
  plantIdList?: PlantId[];
  groupIdList?: (number | string)[];
};

export type DeviceAlertFilter = AlertFilter & {deviceId?: DeviceId};

const {MAINTAIN, DEVICE} = ApiConfig.NGINX;
const {SORT_DIRECTION, SORT_PROPERTY} = ApiConfig;

/** The newest first, unless asked otherwise. */
const newestFirst = ({
  direction = SORT_DIRECTION.DESC,
  property = SORT_PROPERTY.ALERT_TIME,
  ...page
}: PageRequest) => pageFields({direction, property, ...page});

const filterBody = ({
  language = getLanguageCode4API(),
  timeZone = 'PRC',
  alertQueryName = '',
  status = AlarmStatusType.ALL.key,
  levelList,
  startDay,
  endDay,
}: AlertFilter) => ({language, timeZone, alertQueryName, status, levelList, startDay, endDay});

/** Of all plants that the account sees. */
export const getPlantAlertList2 = ({
  needReason = false,
  startTime,
  endTime,
  stationId,
  plantIdList,
  groupIdList,
  ...question
}: PlantAlertFilter & PageRequest) =>
  postWithParams(
    `${MAINTAIN}/operating/station/alert`,
    newestFirst(question),
    {...filterBody(question), needReason, startTime, endTime, stationId, plantIdList, groupIdList},
    {expect: pageWith<AlertRecord>('id')},
  );

export const getDeviceAlertList2 = ({
  deviceId,
  errorHandler,
  ...question
}: DeviceAlertFilter & PageRequest & Pick<ErrorHandlers, 'errorHandler'>) =>
  postWithParams(
    `${DEVICE}/device-alert/list`,
    newestFirst(question),
    {...filterBody(question), deviceId},
    {errorHandler, expect: pageWith<AlertRecord>('id')},
  );

export type AlertDetail = {
  stationName?: string | null;
  alertHistoryDto?: {
    alertName?: string | null;
    stationId?: PlantId | null;
    ruleId?: RuleId | null;
    level?: number;
    status?: number;
    alertStartTime?: Seconds;
    alertEndTime?: Seconds;
    /** Of a rule that an organisation has made itself: the first one names what explains the alert. */
    customAlertConfigDisplayReason?: {solution?: RuleId | null}[] | null;
  } | null;
  deviceDetailDto?: {
    deviceId?: DeviceId | null;
    /** The model. */
    productId?: number | string | null;
    siteId?: PlantId | null;
    name?: string | null;
    type?: DeviceKind;
    deviceSn?: string | null;
  } | null;
};

export const getDeviceAlertDetail2 = ({
  alertId,
  language = getLanguageCode4API(),
  timeZone,
}: {
  alertId: AlertId;
  language?: string;
  timeZone?: string | null;
}) =>
  get(DEVICE + path`/device-alert/detail/${alertId}`, {language, timeZone}, {expect: recordOf<AlertDetail>});

/** `alertDay` as "YYYYMMDD". */
export type AlertDayQuestion = {ruleId: RuleId; deviceId: DeviceId; alertDay: string};

/** Epoch seconds in their order, one for every report of the rule on that day. */
const distribution =
  (address: string) =>
  ({ruleId, deviceId, alertDay}: AlertDayQuestion) =>
    post(address, {ruleId, deviceId, alertDay}, {expect: numbers});

export const getPlantAlertDistribution = distribution(`${MAINTAIN}/operating/alert/timeline`);
export const getDeviceAlertDistribution = distribution(`${DEVICE}/device/alert/timeline`);

/** The rules that are active at a plant. */
export type PlantAlertRules = {stationId: PlantId; ruleIdList: RuleId[]};

export const getStationAlertRuleIdList = ({stationIds}: {stationIds: PlantId[]}) =>
  post(
    `${MAINTAIN}/operating/station/alerting/rule-id-list`,
    {stationIds},
    {expect: listOf<PlantAlertRules>},
  );

/** The rules whose alerts only the maker of the device can deal with. */
export const getOspraAlertRuleIdList = () =>
  get(`${MAINTAIN}/operating/ospra/alerting/rule-id-list`, null, {expect: texts});
