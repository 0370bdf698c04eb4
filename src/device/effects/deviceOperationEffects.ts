/** Changes devices: their names, the plant that they are in, and whether new firmware may be sent to them. */
import type {FromScreen, GoNext} from '@/common/effects/answer';
import {
  addGateway2Plant,
  checkGatewayIsCanAdd,
  getDeviceUpdateRigth,
  modifyPlantDeviceName,
  removeDevice2Plant,
  type NewGateway,
} from '@/domain/devices/services/deviceService';
import {showToast} from '@/foundation/feedback/toast';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {i18nt} from '@/foundation/i18n/i18n';
import type {Action} from '@/store/action';
import {
  EVENT_UPDATE_PLANT_DEVICE,
  P_HANDLE_EDIT_DEVICE,
  REQUEST_ADD_GATEWAY,
  REQUEST_DEVICE_UPGRADE_RIGHT,
  REQUEST_REMOVE_DEVICE_OF_PLANT,
} from '@/store/actionTypes';
import type {DeviceId, DeviceKind} from '@/store/records/deviceRecord';
import {every, saving} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {call, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

export type NewName = {plantId: PlantId; systemId: PlantId; deviceId: DeviceId; name: string};

/** Whatever lists devices loads them anew. */
export function* doEditDeviceInfo({payload}: Action<NewName & FromScreen<string>>) {
  const {goNextCallback, isShowLoading = true, ...change} = payload;
  const {status = false} = yield* withLoading(isShowLoading, () => call(modifyPlantDeviceName, change));
  goNextCallback?.(status, change.name);
  if (!status) return;
  showToast(i18nt('editdevicepage1_3'));
  appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE);
}

type Removal = {plantId: PlantId; deviceIds: DeviceId[]; deviceType?: DeviceKind} & FromScreen;

/** Without a screen that waits the answer is a notice of the action's name. */
export function* requestUnbindDeviceOfPlant({payload}: Action<Removal>) {
  const {plantId, deviceIds, isShowLoading, goNextCallback} = payload;
  const {status = false, data} = yield* withLoading(isShowLoading, () =>
    call(removeDevice2Plant, {plantId, deviceIds}),
  );
  if (goNextCallback) goNextCallback(status, data);
  else appEventEmitter.emit(REQUEST_REMOVE_DEVICE_OF_PLANT, {status, data});
  // Also after a failure: somebody else may have removed it.
  appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE);
}

type UpgradeRequest = {
  deviceId: DeviceId;
  /** Hears 1 for a device that may be upgraded, else the reason against it. */
  goNextCallback: GoNext<number | string>;
};

export function* requestDeviceUpgradeRight({payload}: Action<UpgradeRequest>) {
  const {deviceId, goNextCallback} = payload;
  const {status, data} = yield* withLoading(true, () => call(getDeviceUpdateRigth, {deviceId}));
  goNextCallback(status === true, status ? data.data?.[deviceId] : undefined);
}

/** `deviceId` is null when the service has added the logger without naming it. */
export type AddedGateway = {deviceSn: string | null; deviceId: DeviceId | null};

type GatewayRequest = {
  plantId: PlantId;
  deviceSn: string;
  /** Hears the serial number alone when the logger was refused. */
  goNextCallback: GoNext<AddedGateway | string>;
};

export function* requestAddGateway({payload: {plantId, deviceSn, goNextCallback}}: Action<GatewayRequest>) {
  const [isAdded, answer] = yield* withLoading(true, () => addGateway(plantId, deviceSn));
  goNextCallback(isAdded, answer);
  if (isAdded) appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE, {plantId});
}

type Addition = [isAdded: boolean, answer: AddedGateway | string];

function* addGateway(plantId: PlantId, deviceSn: string): SagaGenerator<Addition> {
  // Whoever has signed in meanwhile adds nothing.
  const {status, data: place} = yield* call(() => checkGatewayIsCanAdd({plantId, gatewaySn: deviceSn}));
  if (!status) return [false, deviceSn];
  if (place.addedByOther || place.existed) {
    showToast(i18nt(place.addedByOther ? 'creat_plant118' : 'plant348'));
    return [false, deviceSn];
  }
  const gateway: NewGateway = {autoDiscovery: true, sn: deviceSn, replaceId: null, subDeviceIds: []};
  const result = yield* call(() => addGateway2Plant({plantId}, [gateway]));
  if (!result.status) return [false, {deviceSn, deviceId: null}];
  const [added] = result.data;
  return [true, {deviceSn: added?.sn ?? null, deviceId: added?.id ?? null}];
}

export const deviceOperationEffects = {
  [P_HANDLE_EDIT_DEVICE]: every(doEditDeviceInfo),
  [REQUEST_REMOVE_DEVICE_OF_PLANT]: every(requestUnbindDeviceOfPlant),
  [REQUEST_DEVICE_UPGRADE_RIGHT]: requestDeviceUpgradeRight,
  // Asked twice, the service would refuse the second time, and the screen would hear only that.
  [REQUEST_ADD_GATEWAY]: saving(requestAddGateway, ({deviceSn}) => deviceSn),
};
