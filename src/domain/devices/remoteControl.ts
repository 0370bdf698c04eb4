/**
 * Which devices can be controlled from afar goes by their model. A list can do without it: it waits a moment, and
 * hears of it later when it comes later.
 */
import {useEffect, useState} from 'react';
import {dataOf} from '@/common/effects/answer';
import {inGoodTime} from '@/common/effects/patience';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {getDeviceRemoteControlStatus} from './services/deviceOrders';

type ModelSupport = Record<number | string, number | string>;
type OfModel = {productId?: number | string; isRemoteControlEnable?: boolean};

const SUPPORT_IS_KNOWN = 'DEVICE_CONTROL_SUPPORT';

const isControllable = (support: ModelSupport, {productId = ''}: OfModel) =>
  String(support[productId]) === '1';

/** Marks the devices of a list. Where nobody knows in time they stay unmarked. */
export async function withRemoteControl<Device extends OfModel>(devices: Device[]): Promise<Device[]> {
  const productIdList = [...new Set(devices.flatMap(({productId}) => productId || []))];
  const asked = getDeviceRemoteControlStatus({productIdList}).then(dataOf);
  const support = await inGoodTime(asked);
  if (support) {
    return devices.map(device => ({...device, isRemoteControlEnable: isControllable(support, device)}));
  }
  void asked.then(late => late && appEventEmitter.emit(SUPPORT_IS_KNOWN, late));
  return devices;
}

/** Marks what has stayed unmarked, as soon as it is known. */
export function useLateRemoteControl() {
  const [support, setSupport] = useState<ModelSupport>({});
  useEffect(
    () =>
      appEventEmitter.addListener(SUPPORT_IS_KNOWN, (late: ModelSupport) =>
        setSupport(before => ({...before, ...late})),
      ),
    [],
  );
  return <Device extends OfModel>(device: Device): Device =>
    device.isRemoteControlEnable === undefined
      ? {...device, isRemoteControlEnable: isControllable(support, device)}
      : device;
}
