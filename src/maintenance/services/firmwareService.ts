/** Requests for firmware: the installed versions, the available packages, and upgrades. */
import {buildPageParams, type PageRequest} from '@/domain/parties/services/buildPageParams';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get, post, postWithParams} from '@/foundation/http/client';
import {
  expectListWith,
  expectNumber,
  expectPage,
  expectPageWith,
  expectRecord,
  expectRecordWithLists,
} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import {osName} from '@/foundation/platform/deviceInfo';
import type {DeviceId} from '@/store/records/deviceRecord';

type ProductId = number | string;
type Count = number | string;

const {CTRL, PRODUCT} = ApiConfig.NGINX;
const ACTION = `${CTRL}/order/action`;

/** A firmware upgrade of a device. */
export type FirmwareOrder = {
  /** A `key` of `FirmwareUpdateStatus`. */
  status?: Count | null;
  /** JSON text that contains the package name of the latest upgrade. */
  extend?: string | null;
  /** The package name in the upgrade log. */
  firmwareName?: string | null;
  versionKeyName?: string | null;
  /** Seconds. */
  orderTimeout?: Count | null;
  /** When the upgrade was started, and when the device last responded, in epoch milliseconds. */
  createTime?: Count | null;
  updateTime?: Count | null;
  /** The time zone in which the times are shown, such as `Europe/Berlin`. */
  deviceTimezone?: string | null;
  /** Percent. */
  currentProgress?: Count | null;
  /** 1 if the steps of the upgrade can be derived from `currentProgress`. */
  supportProgressDisplay?: Count | null;
  /** The code of the error, such as `573_FF05`. */
  error?: string | null;
  createByName?: string | null;
};

/** The firmware version of one component of a device, such as its display. */
export type FirmwareVersion = {name: string; version?: string | null};

/** The response is a text that contains JSON. It is empty if there are no versions. */
const expectVersions = (body: unknown) =>
  expectListWith<FirmwareVersion>('name')(typeof body === 'string' ? JSON.parse(body || '[]') : body);

export const getDeviceVersionInfo = ({deviceId, productKey}: {deviceId: DeviceId; productKey: ProductId}) =>
  get(
    `${ACTION}${path`/device/${deviceId}/version`}`,
    {productKey, language: getLanguageCode4API()},
    {expect: expectVersions},
  );

export type UpgradeMode = {
  id: Count;
  /** Such as `UPGRADE_MODE_REMOTE`. */
  code: string;
  modeStatus: boolean;
};

export type UpgradeModes = {
  /** The user can select a mode only if both of these are true. */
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
    {expect: expectRecordWithLists<UpgradeModes>('upgradeModes')},
  );

/** Returns the default timeout for an upgrade of the device, in minutes. */
export const getDeviceUpdateTimeoutData = ({deviceId}: {deviceId: DeviceId}) =>
  get(`${ACTION}${path`/default/timeout/upgrade/${deviceId}`}`, null, {expect: expectNumber});

/** The service handles several types of commands for devices. This is the number for upgrades. */
const UPGRADE = {orderType: 2};

/** The response is empty if the device has never been upgraded. */
const expectOptionalUpgrade = (body: unknown) =>
  (body ?? '') === '' ? undefined : expectRecord<FirmwareOrder>(body);

export const lastVersionInfo = ({deviceId, ...handlers}: {deviceId: DeviceId} & ErrorHandlers) =>
  get(
    `${ACTION}/last`,
    {deviceId, ...UPGRADE, language: getLanguageCode4API()},
    {...handlers, expect: expectOptionalUpgrade},
  );

export type UpgradeParams = {
  deviceId: DeviceId;
  deviceSn: string;
  firmwareId: Count;
  /** The data logger to which the device is connected. */
  gatewayId?: DeviceId | null;
  gatewaySn?: string | null;
  upgradeModeCode?: string;
  /** Seconds. */
  orderTimeout: string;
  product: ProductId;
};

export const sendUpgadeAction = (order: UpgradeParams, handlers?: ErrorHandlers) =>
  post(`${ACTION}/upgrade/send`, {termType: osName, ...order}, handlers);

type LogRequest = {
  deviceId: DeviceId;
  deviceSn: string;
  page?: number;
  size?: number;
  /** A `value` of `FirmwareUpdateFilterStatus`. */
  status?: string;
};

export const getFirmwareUpgradeRecords = ({
  deviceId,
  deviceSn,
  page = 1,
  size = 50,
  status = '',
}: LogRequest) =>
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
    {expect: expectPage<FirmwareOrder>},
  );

export type FirmwarePackage = {
  id: Count;
  name: string;
  /** Epoch milliseconds. */
  lastModifiedDate?: Count | null;
  versionDescribe?: string | null;
};

type PackageRequest = PageRequest & {productKey: ProductId; name?: string};

export const getFirmwarePackageList = ({productKey, name = '', ...page}: PackageRequest) =>
  postWithParams(
    `${CTRL}/order/firmware/v2/ref-list`,
    {
      ...buildPageParams({direction: ApiConfig.SORT_DIRECTION.DESC, property: 'lastModifiedDate', ...page}),
      language: getLanguageCode4API(),
    },
    {productKey, name, releaseStates: [], firmwareTypes: [], productModel: null, deviceClassification: null},
    {expect: expectPageWith<FirmwarePackage>('id')},
  );
