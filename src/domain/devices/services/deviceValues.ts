/** Requests for a single device: its current and earlier values, and the devices connected to it. */
import {buildPageParams, type PageRequest} from '@/domain/parties/services/buildPageParams';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {DataQueryType, ParamsQueryType} from '@/foundation/enums';
import {type ErrorHandlers, get, post} from '@/foundation/http/client';
import {
  expectList,
  expectListWith,
  expectPage,
  expectRecord,
  expectRecordWithLists,
} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {
  DeviceCommRecord,
  DeviceDaySeries,
  DeviceDetail,
  DeviceFieldCategory,
  DeviceId,
  PlantDeviceRecord,
} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';

const {DEVICE} = ApiConfig.NGINX;
const {SORT_DIRECTION, SORT_PROPERTY} = ApiConfig;

type Reading = number | string | null;
type OfDevice<More = unknown> = ErrorHandlers & {deviceId: DeviceId} & More;

/** Leaves out invalid values, so that the others are still shown. */
function expectDeviceDetail(response: unknown): DeviceDetail {
  const device = expectRecordWithLists<DeviceDetail>('paramCategoryList')(response);
  const expectCategory = expectRecordWithLists<DeviceFieldCategory>('fieldList');
  return {...device, paramCategoryList: device.paramCategoryList?.map(expectCategory)};
}

const expectDaySeries = (response: unknown) =>
  expectList<DeviceDaySeries>(response).map(expectRecordWithLists<DeviceDaySeries>('detailList'));

const expectDeviceTree = (response: unknown): DeviceCommRecord[] =>
  expectListWith<DeviceCommRecord>('deviceId')(response).map(device => ({
    ...device,
    childList: expectDeviceTree(device.childList),
  }));

const createDetailRequest =
  (version: '' | '/v2' | '/v3') =>
  ({
    deviceId,
    siteId,
    language = getLanguageCode4API(),
    needRealTimeDataFlag = true,
    ...handlers
  }: OfDevice<{siteId?: PlantId; language?: string; needRealTimeDataFlag?: boolean}>) =>
    post(
      `${DEVICE}/device${version}/detail`,
      {deviceId, siteId, language, needRealTimeDataFlag},
      {...handlers, expect: expectDeviceDetail},
    );

export const getDeviceDetailInfo = createDetailRequest('');
export const getDeviceDetailInfoV2 = createDetailRequest('/v2');
export const getDeviceDetailInfoV3 = createDetailRequest('/v3');

/** A type of value that a device records. */
export type DeviceParameter = {name?: string; storageName: string; unit?: string | null};

export const getDeviceParams = ({
  productId,
  queryType = ParamsQueryType.DAY,
  language = getLanguageCode4API(),
  ...handlers
}: ErrorHandlers & {productId?: number | string; queryType?: number; language?: string}) =>
  get(
    `${DEVICE}/device/params`,
    {productId, queryType, lan: language},
    {...handlers, expect: expectList<DeviceParameter>},
  );

export const getDeviceHistoryData = ({
  deviceId,
  startDay,
  endDay,
  showParams = [],
  language = getLanguageCode4API(),
}: {
  deviceId: DeviceId;
  startDay: string;
  endDay: string;
  showParams?: string[];
  language?: string;
}) => post(`${DEVICE}/device-monitor/history-data`, {deviceId, startDay, endDay, showParams, language});

/** The values of one day, month or year, by their `storageName`. */
export type DeviceStatisticRecord = {
  /** Such as "20240501". */
  day?: string;
  month?: string | number;
  year?: string | number;
  [storageName: string]: Reading | undefined;
};

const expectStatistics = expectRecordWithLists<{records: DeviceStatisticRecord[]}>('records');

export const getDeviceStatisticsData = ({
  showParams = [],
  language = getLanguageCode4API(),
  ...dates
}: {
  deviceId: DeviceId;
  day?: number | string;
  month?: number | string;
  year?: number | string;
  queryType: (typeof DataQueryType)[keyof typeof DataQueryType];
  showParams?: string[];
  language?: string;
}) =>
  post(
    `${DEVICE}/device-monitor/statistics-data`,
    {...dates, showParams, language},
    {expect: expectStatistics},
  );

/** `day` has the format "YYYY/MM/DD". */
export const getDeviceDayStatistic = ({
  deviceId,
  day,
  lan = getLanguageCode4API(),
  ...handlers
}: OfDevice<{day: string; lan?: string}>) =>
  get(DEVICE + path`/device/${deviceId}/stats/day`, {day, lan}, {...handlers, expect: expectDaySeries});

const createStatisticsRequest =
  (period: 'month' | 'year' | 'total') =>
  ({
    deviceId,
    year,
    month,
    lan = getLanguageCode4API(),
    ...handlers
  }: OfDevice<{year?: number | string; month?: number | string; lan?: string}>) =>
    get(
      DEVICE + path`/device/${deviceId}/stats/${period}`,
      {year, month, lan},
      {...handlers, expect: expectStatistics},
    );

export const getDeviceMonthStatistic = createStatisticsRequest('month');
export const getDeviceYearStatistic = createStatisticsRequest('year');
export const getDeviceTotalStatistic = createStatisticsRequest('total');

/**
 * Returns a tree of connected devices. Its root is the device through which this one reports, or the device itself.
 */
export const getDeviceCommInfo = ({deviceId, ...handlers}: OfDevice) =>
  get(DEVICE + path`/device/get-communication/${deviceId}`, null, {...handlers, expect: expectDeviceTree});

type DeviceInPlant = {siteId: PlantId; deviceId: DeviceId};

export const getParentDevice = ({siteId, deviceId}: DeviceInPlant) =>
  get(DEVICE + path`/device/${siteId}/${deviceId}/parent`, null, {expect: expectRecord<DeviceCommRecord>});

export const getChildDeviceList = ({siteId, deviceId, ...page}: DeviceInPlant & PageRequest) =>
  get(
    DEVICE + path`/device/${siteId}/${deviceId}/child`,
    buildPageParams({direction: SORT_DIRECTION.DESC, property: SORT_PROPERTY.UPDATE_TIME, ...page}),
    {expect: expectPage<PlantDeviceRecord>},
  );
