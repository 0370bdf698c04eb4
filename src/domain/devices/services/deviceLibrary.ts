/**
 * Requests for the device library of an organisation. It contains the organisation's devices, whether or not they are
 * in a plant.
 */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, post, postWithParams} from '@/foundation/http/client';
import {expectList, expectRecord} from '@/foundation/http/expectations';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {DeviceId} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';

const {DEVICE} = ApiConfig.NGINX;

type LibraryFilter = {
  deviceType?: string | number;
  deviceSn?: string;
  deviceState?: number | string;
  activationState?: number | string;
  associatedStatus?: number | string;
  timezone?: string;
  isStateTwoInOne?: boolean;
  version?: number;
  language?: string;
};

export const getDeviceList = (
  {page = 1, size = ApiConfig.DEFAULT_LIST_PAGE_SIZE}: {page?: number; size?: number},
  {
    deviceType = '',
    timezone = '',
    isStateTwoInOne = true,
    version = 3,
    language = getLanguageCode4API(),
    ...filter
  }: LibraryFilter,
) =>
  postWithParams(
    `${DEVICE}/device/list`,
    {page, size},
    {...filter, deviceType, timezone, isStateTwoInOne, version, language},
  );

export type DeviceLibraryCounts = Partial<{
  statusOverview: Partial<Record<'allNumber' | 'onlineNumber' | 'offlineNumber' | 'alertNumber', number>>;
  associationOverview: Partial<Record<'associatedNumber' | 'notAssociatedNumber', number>>;
  activeOverview: Partial<Record<'dayNumber' | 'monthNumber' | 'yearNumber', number>>;
}>;

export const getDeviceLibraryCardData = ({
  deviceType,
  timezone,
}: {
  deviceType?: string | number;
  timezone?: string;
}) =>
  post(
    `${DEVICE}/device/device-lib-home`,
    {deviceType, timezone},
    {expect: expectRecord<DeviceLibraryCounts>},
  );

type LibraryDevice = {deviceType: string | number; deviceSn: string};

export const addDeviceToLibrary = ({deviceType, deviceSn}: LibraryDevice) =>
  post(`${DEVICE}/device/add-device`, {deviceType, language: getLanguageCode4API(), snList: [deviceSn]});

export const removeDeviceInLibrary = ({deviceType, deviceSn}: LibraryDevice) =>
  post(`${DEVICE}/device/delete-device`, {
    delList: [{deviceType, sn: deviceSn}],
    deviceType,
    language: getLanguageCode4API(),
  });

export type DeviceInLibrary = {
  activationState?: number | string;
  deviceId: DeviceId;
  deviceSn: string;
  deviceType?: string | number;
  parDeviceId?: DeviceId | null;
};

export type DevicePlant = {siteId: PlantId; siteName?: string; createOrgId?: number | null};

/** Returns the plants that contain the device. */
export const getDeviceBelongPlant = (device: DeviceInLibrary) =>
  post(`${DEVICE}/device/get-stations-by-deviceId`, device, {expect: expectList<DevicePlant>});

/** Succeeds if the account may see the plant that contains the device. */
export const checkViewBelongPlantRight = (
  body: DevicePlant & {deviceId: DeviceId; deviceSn: string},
  errorHandler?: ErrorHandlers['errorHandler'],
) => post(`${DEVICE}/device/auto-associate-station`, body, {errorHandler});
