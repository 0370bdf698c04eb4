/** One device: its values of now and of earlier, and the devices around it. */
import {pageFields, type PageRequest} from '@/domain/parties/services/pageFields';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {DataQueryType, ParamsQueryType} from '@/foundation/enums';
import {get, post, type ErrorHandlers} from '@/foundation/http/client';
import {listOf, listWith, pageOf, recordOf, recordWithLists} from '@/foundation/http/expectations';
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

/** A broken value must not hide the others. */
function deviceDetail(answer: unknown): DeviceDetail {
  const device = recordWithLists<DeviceDetail>('paramCategoryList')(answer);
  const values = recordWithLists<DeviceFieldCategory>('fieldList');
  return {...device, paramCategoryList: device.paramCategoryList?.map(values)};
}

const daySeries = (answer: unknown) =>
  listOf<DeviceDaySeries>(answer).map(recordWithLists<DeviceDaySeries>('detailList'));

const deviceTree = (answer: unknown): DeviceCommRecord[] =>
  listWith<DeviceCommRecord>('deviceId')(answer).map(device => ({
    ...device,
    childList: deviceTree(device.childList),
  }));

const detail =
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
      {...handlers, expect: deviceDetail},
    );

export const getDeviceDetailInfo = detail('');
export const getDeviceDetailInfoV2 = detail('/v2');
export const getDeviceDetailInfoV3 = detail('/v3');

/** A series that a device keeps. */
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
    {...handlers, expect: listOf<DeviceParameter>},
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

/** The values of one day, month or year, by the names of their series. */
export type DeviceStatisticRecord = {
  /** YYYYMMDD */
  day?: string;
  month?: string | number;
  year?: string | number;
  [storageName: string]: Reading | undefined;
};

const records = recordWithLists<{records: DeviceStatisticRecord[]}>('records');

export const getDeviceStatisticsData = ({
  showParams = [],
  language = getLanguageCode4API(),
  ...question
}: {
  deviceId: DeviceId;
  day?: number | string;
  month?: number | string;
  year?: number | string;
  queryType: (typeof DataQueryType)[keyof typeof DataQueryType];
  showParams?: string[];
  language?: string;
}) =>
  post(`${DEVICE}/device-monitor/statistics-data`, {...question, showParams, language}, {expect: records});

/** `day` as "YYYY/MM/DD". */
export const getDeviceDayStatistic = ({
  deviceId,
  day,
  lan = getLanguageCode4API(),
  ...handlers
}: OfDevice<{day: string; lan?: string}>) =>
  get(DEVICE + path`/device/${deviceId}/stats/day`, {day, lan}, {...handlers, expect: daySeries});

const statistics =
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
      {...handlers, expect: records},
    );

export const getDeviceMonthStatistic = statistics('month');
export const getDeviceYearStatistic = statistics('year');
export const getDeviceTotalStatistic = statistics('total');

/** The device with what hangs on it, or else its parent. */
export const getDeviceCommInfo = ({deviceId, ...handlers}: OfDevice) =>
  get(DEVICE + path`/device/get-communication/${deviceId}`, null, {...handlers, expect: deviceTree});

type Relative = {siteId: PlantId; deviceId: DeviceId};

export const getParentDevice = ({siteId, deviceId}: Relative) =>
  get(DEVICE + path`/device/${siteId}/${deviceId}/parent`, null, {expect: recordOf<DeviceCommRecord>});

export const getChildDeviceList = ({siteId, deviceId, ...page}: Relative & PageRequest) =>
  get(
    DEVICE + path`/device/${siteId}/${deviceId}/child`,
    pageFields({direction: SORT_DIRECTION.DESC, property: SORT_PROPERTY.UPDATE_TIME, ...page}),
    {expect: pageOf<PlantDeviceRecord>},
  );
