/** Changes devices: their names, the plant that they are in, and whether new firmware may be sent to them. */
import {dataOf, type FromScreen, type GoNext} from '@/common/effects/answer';
import {sendingOnce} from '@/common/effects/sendingOnce';
import {
  addGateway2Plant,
  checkGatewayIsCanAdd,
  getDeviceDetailInfoV3,
  getDeviceUpdateRigth,
  getPlantDeviceListFast,
  modifyPlantDeviceName,
  removeDevice2Plant,
  type NewGateway,
} from '@/domain/devices/services/deviceService';
import {showToast} from '@/foundation/feedback/toast';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {silently} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import type {Action} from '@/store/action';
import {
  EVENT_UPDATE_PLANT_DEVICE,
  EVENT_UPDATE_PLANT_LIST,
  P_HANDLE_EDIT_DEVICE,
  REQUEST_ADD_GATEWAY,
  REQUEST_DEVICE_UPGRADE_RIGHT,
  REQUEST_REMOVE_DEVICE_OF_PLANT,
} from '@/store/actionTypes';
import type {DeviceId, DeviceKind, PlantDeviceRecord} from '@/store/records/deviceRecord';
import {every, saving} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {call, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

export type NewName = {plantId: PlantId; systemId: PlantId; deviceId: DeviceId; name: string};

const rename = sendingOnce(
  (change: NewName, handlers) => modifyPlantDeviceName({...change, ...handlers}),
  function* ({plantId, deviceId, name}) {
    const question = {deviceId, siteId: plantId, ...silently};
    const device = dataOf(yield* call(getDeviceDetailInfoV3, question));
    return device && (device.name ?? '') === name.trim();
  },
);

/** Whatever lists devices loads them anew. */
export function* doEditDeviceInfo({payload}: Action<NewName & FromScreen<string>>) {
  const {goNextCallback, isShowLoading = true, ...change} = payload;
  const outcome = yield* withLoading(isShowLoading, () => rename(change));
  goNextCallback?.(outcome.status, change.name);
  if (outcome.status) showToast(i18nt('editdevicepage1_3'));
  if (outcome.status || outcome.mayBeDone) appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE);
}

function* devicesOf(plantId: PlantId): SagaGenerator<PlantDeviceRecord[] | undefined> {
  return dataOf(yield* call(getPlantDeviceListFast, {plantId, ...silently}));
}

const removeDevices = sendingOnce(
  (removal: {plantId: PlantId; deviceIds: DeviceId[]}, handlers) =>
    removeDevice2Plant({...removal, ...handlers}),
  function* ({plantId, deviceIds}) {
    const removed = deviceIds.map(String);
    const devices = yield* devicesOf(plantId);
    return devices?.every(({deviceId}) => !removed.includes(String(deviceId)));
  },
);

type Removal = {plantId: PlantId; deviceIds: DeviceId[]; deviceType?: DeviceKind} & FromScreen;

/** Without a screen that waits the answer is a notice of the action's name. */
export function* requestUnbindDeviceOfPlant({payload}: Action<Removal>) {
  const {plantId, deviceIds, isShowLoading, goNextCallback} = payload;
  const {status, data} = yield* withLoading(isShowLoading, () => removeDevices({plantId, deviceIds}));
  if (goNextCallback) goNextCallback(status, data);
  else appEventEmitter.emit(REQUEST_REMOVE_DEVICE_OF_PLANT, {status, data});
  // Also after a failure: somebody else may have removed it.
  appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE);
  // A plant gives what its devices give.
  appEventEmitter.emit(EVENT_UPDATE_PLANT_LIST);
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
  const [isAdded, answer, mayBeAdded] = yield* withLoading(true, () => addGateway(plantId, deviceSn));
  goNextCallback(isAdded, answer);
  if (!isAdded && !mayBeAdded) return;
  appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE, {plantId});
  appEventEmitter.emit(EVENT_UPDATE_PLANT_LIST);
}

const sendGateway = sendingOnce(
  ({plantId, deviceSn}: {plantId: PlantId; deviceSn: string}, handlers) => {
    const gateway: NewGateway = {autoDiscovery: true, sn: deviceSn, replaceId: null, subDeviceIds: []};
    return addGateway2Plant({plantId, ...handlers}, [gateway]);
  },
  function* ({plantId, deviceSn}) {
    const found = (yield* devicesOf(plantId))?.find(device => device.deviceSn === deviceSn);
    return found && [{sn: deviceSn, id: found.deviceId}];
  },
);

type Addition = [isAdded: boolean, answer: AddedGateway | string, mayBeAdded?: boolean];

function* addGateway(plantId: PlantId, deviceSn: string): SagaGenerator<Addition> {
  const order = {plantId, deviceSn};
  // Whoever has signed in meanwhile adds nothing.
  const {status, data: place} = yield* call(() => checkGatewayIsCanAdd({plantId, gatewaySn: deviceSn}));
  if (!status) return [false, deviceSn];
  const earlier = place.existed ? yield* sendGateway.findEarlier(order) : undefined;
  if (earlier) return addedBy(earlier.data);
  if (place.addedByOther || place.existed) {
    showToast(i18nt(place.addedByOther ? 'creat_plant118' : 'plant348'));
    return [false, deviceSn];
  }
  const outcome = yield* sendGateway(order);
  return outcome.status ? addedBy(outcome.data) : [false, {deviceSn, deviceId: null}, outcome.mayBeDone];
}

const addedBy = ([added]: {sn?: string; id?: DeviceId}[] = []): Addition => [
  true,
  {deviceSn: added?.sn ?? null, deviceId: added?.id ?? null},
];

export const deviceOperationEffects = {
  [P_HANDLE_EDIT_DEVICE]: saving(doEditDeviceInfo, ({deviceId}) => deviceId),
  [REQUEST_REMOVE_DEVICE_OF_PLANT]: every(requestUnbindDeviceOfPlant),
  [REQUEST_DEVICE_UPGRADE_RIGHT]: requestDeviceUpgradeRight,
  // Asked twice, the service would refuse the second time, and the screen would hear only that.
  [REQUEST_ADD_GATEWAY]: saving(requestAddGateway, ({deviceSn}) => deviceSn),
};
