/** What can be done with a device from afar: remote control and new firmware. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, post} from '@/foundation/http/client';
import {recordOf} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import type {DeviceCode, DeviceId} from '@/store/records/deviceRecord';

type ProductId = number | string;

const {CTRL} = ApiConfig.NGINX;

/** By model: "1" for those that can be controlled. */
export const getDeviceRemoteControlStatus = ({productIdList}: {productIdList: ProductId[]}) =>
  post(`${CTRL}/order/manager/check-product-support`, productIdList, {
    expect: recordOf<Record<ProductId, string | number>>,
  });

export const getDeviceCode = ({productKey, deviceId}: {productKey: ProductId; deviceId: DeviceId}) =>
  get(CTRL + path`/order/manager/get-device-code/${productKey}/${deviceId}`, null, {
    expect: recordOf<DeviceCode>,
  });

/** By device: 1 for those that may be upgraded, else the reason against it. */
export const getDeviceUpdateRigth = ({deviceId}: {deviceId: DeviceId}) =>
  post(
    `${CTRL}/order/action/upgrade/check-auth`,
    {deviceIds: [deviceId]},
    {expect: recordOf<{data?: Record<DeviceId, number | string> | null}>},
  );
