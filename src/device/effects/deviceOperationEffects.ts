/** Changes devices: their names, the plant that they are in, and whether new firmware may be sent to them. */
import type {GoNext} from '@/common/effects/answer';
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
  REQUEST_EDIT_DEVICE,
  REQUEST_REMOVE_DEVICE_OF_PLANT,
  UPDATE_DEVICE_NAME,
} from '@/store/actionTypes';
import type {DeviceId, DeviceKind} from '@/store/deviceRecord';
import {every, leading} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {call, put, select, spawn, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/plantListRecord';
import {loadDeviceDetail, type DeviceQuestion} from './deviceDetailEffects';

type NewName = {plantId: PlantId; systemId: PlantId; deviceId: DeviceId; name: string};

function* rename({plantId, systemId, deviceId, name}: NewName): SagaGenerator<boolean> {
  const {status} = yield* call(modifyPlantDeviceName, {plantId, systemId, deviceId, name});
  if (status) appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE);
  return status === true;
}

export function* requestEditDeviceInfo({payload}: Action<NewName>) {
  yield* rename(payload);
}

type Renaming = NewName & {goNextCallback?: GoNext<string>; isShowLoading?: boolean};

/** The same for the page that renames a device, which shows how it went. */
export function* doEditDeviceInfo({payload}: Action<Renaming>) {
  const {plantId, deviceId, name, goNextCallback, isShowLoading = true} = payload;
  const isDone = yield* withLoading(isShowLoading, () => rename(payload));
  goNextCallback?.(isDone, name);
  if (isDone) {
    showToast(i18nt('editdevicepage1_3'));
    // The next renaming does not wait for it.
    yield* spawn(showNewName, {deviceId, siteId: plantId}, name);
  }
}

function* showNewName(device: DeviceQuestion, deviceName: string): SagaGenerator<void> {
  // The user may have gone on to another device.
  const shownId = yield* select(({deviceModule}) => deviceModule.detailDeviceId);
  if (String(shownId) !== String(device.deviceId)) return;
  const {status} = yield* loadDeviceDetail(device);
  if (status) yield* put({type: UPDATE_DEVICE_NAME, payload: {deviceName}});
}

type Removal = {
  plantId: PlantId;
  deviceIds: DeviceId[];
  deviceType?: DeviceKind;
  /** Without it the answer is a notice of the action's name. */
  callback?: (answer: {status: boolean; data?: unknown}) => void;
};

export function* requestUnbindDeviceOfPlant({payload: {plantId, deviceIds, callback}}: Action<Removal>) {
  const {status = false, data} = yield* call(removeDevice2Plant, {plantId, deviceIds});
  if (callback) callback({status, data});
  else appEventEmitter.emit(REQUEST_REMOVE_DEVICE_OF_PLANT, {status, data});
  if (status) appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE);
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
}

type Addition = [isAdded: boolean, answer: AddedGateway | string];

function* addGateway(plantId: PlantId, deviceSn: string): SagaGenerator<Addition> {
  const {status, data: place} = yield* call(checkGatewayIsCanAdd, {plantId, gatewaySn: deviceSn});
  if (!status) return [false, deviceSn];
  if (place.addedByOther || place.existed) {
    showToast(i18nt(place.addedByOther ? 'creat_plant118' : 'plant348'));
    return [false, deviceSn];
  }
  const gateway: NewGateway = {autoDiscovery: true, sn: deviceSn, replaceId: null, subDeviceIds: []};
  const result = yield* call(addGateway2Plant, {plantId}, [gateway]);
  if (!result.status) return [false, {deviceSn, deviceId: null}];
  const [added] = result.data;
  return [true, {deviceSn: added?.sn ?? null, deviceId: added?.id ?? null}];
}

export const deviceOperationEffects = {
  [REQUEST_EDIT_DEVICE]: requestEditDeviceInfo,
  [P_HANDLE_EDIT_DEVICE]: leading(doEditDeviceInfo),
  [REQUEST_REMOVE_DEVICE_OF_PLANT]: every(requestUnbindDeviceOfPlant),
  [REQUEST_DEVICE_UPGRADE_RIGHT]: requestDeviceUpgradeRight,
  // Asked twice, the service would refuse the second time, and the screen would hear only that.
  [REQUEST_ADD_GATEWAY]: leading(requestAddGateway),
};
