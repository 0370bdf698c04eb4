/** Requests for lists of alerts, for a single alert, and for the times at which an alert was active. */
import {buildPageParams, type PageRequest} from '@/domain/parties/services/buildPageParams';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {AlarmStatusType} from '@/foundation/enums';
import {type ErrorHandlers, get, post, postWithParams} from '@/foundation/http/client';
import {
  expectList,
  expectNumbers,
  expectPageWith,
  expectRecord,
  expectTexts,
} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {DeviceId, RawDeviceType} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';

export type AlertId = number | string;
export type RuleId = number | string;
/** Epoch seconds. */
type EpochSeconds = number | null;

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
  deviceType?: RawDeviceType;
  alertTime?: EpochSeconds;
  /** Missing while the alert is active. */
  endTime?: EpochSeconds;
  /** The time zone in which these times are shown. */
  timezone?: string | null;
};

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

/** Builds the query parameters of a page. By default, the newest alerts come first. */
const buildNewestFirstPage = ({
  direction = SORT_DIRECTION.DESC,
  property = SORT_PROPERTY.ALERT_TIME,
  ...page
}: PageRequest) => buildPageParams({direction, property, ...page});

const buildFilterBody = ({
  language = getLanguageCode4API(),
  timeZone = 'PRC',
  alertQueryName = '',
  status = AlarmStatusType.ALL.key,
  levelList,
  startDay,
  endDay,
}: AlertFilter) => ({language, timeZone, alertQueryName, status, levelList, startDay, endDay});

/** Returns the alerts of all plants that the account can see, or of those in the filter. */
export const getPlantAlertList2 = ({
  needReason = false,
  startTime,
  endTime,
  stationId,
  plantIdList,
  groupIdList,
  ...filter
}: PlantAlertFilter & PageRequest) =>
  postWithParams(
    `${MAINTAIN}/operating/station/alert`,
    buildNewestFirstPage(filter),
    {...buildFilterBody(filter), needReason, startTime, endTime, stationId, plantIdList, groupIdList},
    {expect: expectPageWith<AlertRecord>('id')},
  );

export const getDeviceAlertList2 = ({
  deviceId,
  errorHandler,
  ...filter
}: DeviceAlertFilter & PageRequest & Pick<ErrorHandlers, 'errorHandler'>) =>
  postWithParams(
    `${DEVICE}/device-alert/list`,
    buildNewestFirstPage(filter),
    {...buildFilterBody(filter), deviceId},
    {errorHandler, expect: expectPageWith<AlertRecord>('id')},
  );

export type AlertDetail = {
  stationName?: string | null;
  alertHistoryDto?: {
    alertName?: string | null;
    stationId?: PlantId | null;
    ruleId?: RuleId | null;
    level?: number;
    status?: number;
    alertStartTime?: EpochSeconds;
    alertEndTime?: EpochSeconds;
    /**
     * For alert rules that organisations have created. If `ruleId` is missing, `solution` of the first entry is the
     * key of the alert's explanation.
     */
    customAlertConfigDisplayReason?: {solution?: RuleId | null}[] | null;
  } | null;
  deviceDetailDto?: {
    deviceId?: DeviceId | null;
    /** The device model. */
    productId?: number | string | null;
    siteId?: PlantId | null;
    name?: string | null;
    type?: RawDeviceType;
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
  get(
    DEVICE + path`/device-alert/detail/${alertId}`,
    {language, timeZone},
    {expect: expectRecord<AlertDetail>},
  );

/** `alertDay` has the format "YYYYMMDD". */
export type AlertDayRequest = {ruleId: RuleId; deviceId: DeviceId; alertDay: string};

/**
 * Creates a request for the times at which a device reported an alert on one day. They are sorted, in epoch seconds.
 */
const createTimelineRequest =
  (endpoint: string) =>
  ({ruleId, deviceId, alertDay}: AlertDayRequest) =>
    post(endpoint, {ruleId, deviceId, alertDay}, {expect: expectNumbers});

export const getPlantAlertDistribution = createTimelineRequest(`${MAINTAIN}/operating/alert/timeline`);
export const getDeviceAlertDistribution = createTimelineRequest(`${DEVICE}/device/alert/timeline`);

/** The alert rules that currently have an active alert in a plant. */
export type PlantAlertRules = {stationId: PlantId; ruleIdList: RuleId[]};

export const getStationAlertRuleIdList = ({stationIds}: {stationIds: PlantId[]}) =>
  post(
    `${MAINTAIN}/operating/station/alerting/rule-id-list`,
    {stationIds},
    {expect: expectList<PlantAlertRules>},
  );

/** Returns the rules whose alerts only the manufacturer of the device can resolve. */
export const getOspraAlertRuleIdList = () =>
  get(`${MAINTAIN}/operating/ospra/alerting/rule-id-list`, null, {expect: expectTexts});
