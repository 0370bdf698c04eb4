/**
 * Device lists send a separate request to find out which device models support remote control. If its response is slow,
 * the devices are shown without remote control, which is added later.
 */
import {useEffect, useState} from 'react';
import {withTimeout} from '@/common/effects/optionalData';
import {getData} from '@/common/effects/results';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {getDeviceRemoteControlStatus} from './services/deviceCapabilities';

type ModelSupport = Record<number | string, number | string>;
type OfModel = {productId?: number | string; isRemoteControlEnable?: boolean};

const EVENT_SUPPORT_LOADED = 'DEVICE_CONTROL_SUPPORT';

const isControllable = (support: ModelSupport, {productId = ''}: OfModel) =>
  String(support[productId]) === '1';

/** Sets `isRemoteControlEnable` for the devices of a list. After a timeout, the devices are returned without it. */
export async function loadRemoteControlSupport<Device extends OfModel>(devices: Device[]): Promise<Device[]> {
  const productIdList = [...new Set(devices.flatMap(({productId}) => productId || []))];
  const request = getDeviceRemoteControlStatus({productIdList}).then(getData);
  const support = await withTimeout(request);
  if (support) {
    return devices.map(device => ({...device, isRemoteControlEnable: isControllable(support, device)}));
  }
  void request.then(lateSupport => lateSupport && appEventEmitter.emit(EVENT_SUPPORT_LOADED, lateSupport));
  return devices;
}

/**
 * Returns a function that adds `isRemoteControlEnable` to a device without this field. The value is false until the
 * slow response has arrived.
 */
export function useDelayedRemoteControlSupport() {
  const [support, setSupport] = useState<ModelSupport>({});
  useEffect(
    () =>
      appEventEmitter.addListener(EVENT_SUPPORT_LOADED, (late: ModelSupport) =>
        setSupport(before => ({...before, ...late})),
      ),
    [],
  );
  return <Device extends OfModel>(device: Device): Device =>
    device.isRemoteControlEnable === undefined
      ? {...device, isRemoteControlEnable: isControllable(support, device)}
      : device;
}
