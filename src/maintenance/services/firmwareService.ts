/** New firmware for devices: what they run, the packages that there are, and the orders to install one. */
import {pageFields, type PageRequest} from '@/domain/parties/services/pageFields';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, post, postWithParams, type ErrorHandlers} from '@/foundation/http/client';
import {listWith, number, pageOf, pageWith, recordOf, recordWithLists} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import {osName} from '@/foundation/platform/deviceInfo';
import type {DeviceId} from '@/store/records/deviceRecord';

type ProductId = number | string;
type Count = number | string;

const {CTRL, PRODUCT} = ApiConfig.NGINX;
const ACTION = `${CTRL}/order/action`;

/** One upgrade of one device. */
export type FirmwareOrder = {
  /** The key of a `FirmwareUpdateStatus`. */
  status?: Count | null;
  /** JSON text with the name of the package. */
  extend?: string | null;
  /** The same in the log. */
  firmwareName?: string | null;
  versionKeyName?: string | null;
  /** Seconds. */
  orderTimeout?: Count | null;
  /** When it was ordered, and when the device last answered, in milliseconds. */
  createTime?: Count | null;
  updateTime?: Count | null;
  /** Whose clocks the times are shown on. */
  deviceTimezone?: string | null;
  /** Percent. */
  currentProgress?: Count | null;
  /** 1 where the progress says which step is reached. */
  supportProgressDisplay?: Count | null;
  /** Why it failed. */
  error?: string | null;
  createByName?: string | null;
};

/** One part of a device. */
export type FirmwareVersion = {name: string; version?: string | null};

/** They come as a text that holds JSON, and is empty where there are none. */
const versions = (answer: unknown) =>
  listWith<FirmwareVersion>('name')(typeof answer === 'string' ? JSON.parse(answer || '[]') : answer);

export const getDeviceVersionInfo = ({deviceId, productKey}: {deviceId: DeviceId; productKey: ProductId}) =>
  get(
    `${ACTION}${path`/device/${deviceId}/version`}`,
    {productKey, language: getLanguageCode4API()},
    {expect: versions},
  );

export type UpgradeMode = {id: Count; /** Of a `FirmwareUpgradeMode`. */ code: string; modeStatus: boolean};

export type UpgradeModes = {
  /** Only if both are set there is a choice. */
  upgradeModesStatus?: boolean;
  upgradeModeEnable?: boolean;
  upgradeModes: UpgradeMode[];
};

export const getProductUpgradeModeList = ({
  productId,
  deviceId,
}: {
  productId: ProductId;
  deviceId: DeviceId;
}) =>
  get(
    `${PRODUCT}/upgrade-mode/list`,
    {productId, deviceId, modeStatus: true},
    {expect: recordWithLists<UpgradeModes>('upgradeModes')},
  );

/** How many minutes an upgrade of the device may take, unless the user says otherwise. */
export const getDeviceUpdateTimeoutData = ({deviceId}: {deviceId: DeviceId}) =>
  get(`${ACTION}${path`/default/timeout/upgrade/${deviceId}`}`, null, {expect: number});

/** The order service knows upgrades by these numbers. */
const UPGRADE = {orderType: 2};

/** The answer is empty for a device that has never been upgraded. */
const orderOrNone = (answer: unknown) =>
  (answer ?? '') === '' ? undefined : recordOf<FirmwareOrder>(answer);

export const lastVersionInfo = ({deviceId, ...handlers}: {deviceId: DeviceId} & ErrorHandlers) =>
  get(
    `${ACTION}/last`,
    {deviceId, ...UPGRADE, language: getLanguageCode4API()},
    {...handlers, expect: orderOrNone},
  );

export type UpgradeOrder = {
  deviceId: DeviceId;
  deviceSn: string;
  firmwareId: Count;
  /** The data logger behind which the device is. */
  gatewayId?: DeviceId | null;
  gatewaySn?: string | null;
  upgradeModeCode?: string;
  /** Seconds, as text. */
  orderTimeout: string;
  product: ProductId;
};

export const sendUpgadeAction = (order: UpgradeOrder, handlers?: ErrorHandlers) =>
  post(`${ACTION}/upgrade/send`, {termType: osName, ...order}, handlers);

type LogQuestion = {
  deviceId: DeviceId;
  deviceSn: string;
  page?: number;
  size?: number;
  /** The value of a `FirmwareUpdateFilterStatus`. */
  status?: string;
};

export const getFirmwareUpgradeRecords = ({
  deviceId,
  deviceSn,
  page = 1,
  size = 50,
  status = '',
}: LogQuestion) =>
  post(
    `${ACTION}/upgradeRecords`,
    {
      deviceId,
      deviceSn,
      page,
      size,
      status,
      ...UPGRADE,
      operationType: 12,
      orderBy: 2,
      ascDesc: 2,
      isGetVersionInfo: true,
      language: getLanguageCode4API(),
    },
    {expect: pageOf<FirmwareOrder>},
  );

export type FirmwarePackage = {
  id: Count;
  name: string;
  /** Milliseconds. */
  lastModifiedDate?: Count | null;
  versionDescribe?: string | null;
};

type PackageQuestion = PageRequest & {productKey: ProductId; name?: string};

export const getFirmwarePackageList = ({productKey, name = '', ...page}: PackageQuestion) =>
  postWithParams(
    `${CTRL}/order/firmware/v2/ref-list`,
    {
      ...pageFields({direction: ApiConfig.SORT_DIRECTION.DESC, property: 'lastModifiedDate', ...page}),
      language: getLanguageCode4API(),
    },
    {productKey, name, releaseStates: [], firmwareTypes: [], productModel: null, deviceClassification: null},
    {expect: pageWith<FirmwarePackage>('id')},
  );
