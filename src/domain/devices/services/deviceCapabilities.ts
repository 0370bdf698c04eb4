/** Requests that check whether a device supports remote control and firmware updates. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, post} from '@/foundation/http/client';
import {expectRecord} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import type {DeviceCode, DeviceId} from '@/store/records/deviceRecord';

type ProductId = number | string;

const {CTRL} = ApiConfig.NGINX;

/** Returns "1" for each device model that supports remote control. */
export const getDeviceRemoteControlStatus = ({productIdList}: {productIdList: ProductId[]}) =>
  post(`${CTRL}/order/manager/check-product-support`, productIdList, {
    expect: expectRecord<Record<ProductId, string | number>>,
  });

export const getDeviceCode = ({productKey, deviceId}: {productKey: ProductId; deviceId: DeviceId}) =>
  get(CTRL + path`/order/manager/get-device-code/${productKey}/${deviceId}`, null, {
    expect: expectRecord<DeviceCode>,
  });

/**
 * Returns whether new firmware may be installed. For the device's id, `data` contains 1 if it may, otherwise the code
 * of the reason.
 */
export const getDeviceUpdateRigth = ({deviceId}: {deviceId: DeviceId}) =>
  post(
    `${CTRL}/order/action/upgrade/check-auth`,
    {deviceIds: [deviceId]},
    {expect: expectRecord<{data?: Record<DeviceId, number | string> | null}>},
  );
