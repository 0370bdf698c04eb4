/** Effect handlers that rename, add and remove devices, and check whether their firmware can be updated. */
import {getData, type ResultCallback, type WithCallback} from '@/common/effects/results';
import {makeIdempotent} from '@/common/effects/makeIdempotent';
import {
  addGateway2Plant,
  checkGatewayIsCanAdd,
  getDeviceDetailInfoV3,
  getDeviceUpdateRigth,
  getPlantDeviceListFast,
  modifyPlantDeviceName,
  type NewGateway,
  removeDevice2Plant,
} from '@/domain/devices/services/deviceService';
import {showToast} from '@/foundation/feedback/toast';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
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
import type {DeviceId, PlantDeviceRecord, RawDeviceType} from '@/store/records/deviceRecord';
import {inParallel, oneAtATime} from '@/store/effects/bindings';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {call, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

export type DeviceRenameRequest = {plantId: PlantId; systemId: PlantId; deviceId: DeviceId; name: string};

const renameOnce = makeIdempotent(
  (change: DeviceRenameRequest, handlers) => modifyPlantDeviceName({...change, ...handlers}),
  function* ({plantId, deviceId, name}) {
    const query = {deviceId, siteId: plantId, ...withoutErrorMessages};
    const device = getData(yield* call(getDeviceDetailInfoV3, query));
    return device && (device.name ?? '') === name.trim();
  },
);

/**
 * Renames a device. Afterwards all device lists are reloaded, also if it is unknown whether the name has been saved.
 */
export function* doEditDeviceInfo({payload}: Action<DeviceRenameRequest & WithCallback<string>>) {
  const {goNextCallback, isShowLoading = true, ...change} = payload;
  const outcome = yield* withLoadingOverlay(isShowLoading, () => renameOnce(change));
  goNextCallback?.(outcome.status, change.name);
  if (outcome.status) showToast(i18nt('editdevicepage1_3'));
  if (outcome.status || outcome.mayHaveSucceeded) appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE);
}

function* loadDevices(plantId: PlantId): SagaGenerator<PlantDeviceRecord[] | undefined> {
  return getData(yield* call(getPlantDeviceListFast, {plantId, ...withoutErrorMessages}));
}

const removeDevicesOnce = makeIdempotent(
  (removal: {plantId: PlantId; deviceIds: DeviceId[]}, handlers) =>
    removeDevice2Plant({...removal, ...handlers}),
  function* ({plantId, deviceIds}) {
    const removedIds = deviceIds.map(String);
    const devices = yield* loadDevices(plantId);
    return devices?.every(({deviceId}) => !removedIds.includes(String(deviceId)));
  },
);

type Removal = {plantId: PlantId; deviceIds: DeviceId[]; deviceType?: RawDeviceType} & WithCallback;

/**
 * Removes devices from a plant. Without `goNextCallback`, the result is emitted as an event named after the action
 * type.
 */
export function* requestUnbindDeviceOfPlant({payload}: Action<Removal>) {
  const {plantId, deviceIds, isShowLoading, goNextCallback} = payload;
  const {status, data} = yield* withLoadingOverlay(isShowLoading, () =>
    removeDevicesOnce({plantId, deviceIds}),
  );
  if (goNextCallback) goNextCallback(status, data);
  else appEventEmitter.emit(REQUEST_REMOVE_DEVICE_OF_PLANT, {status, data});
  // Reload the device lists also after a failure, because another user may have removed the device.
  appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE);
  // The plant list shows totals over all devices, so reload it, too.
  appEventEmitter.emit(EVENT_UPDATE_PLANT_LIST);
}

type UpgradeRequest = {
  deviceId: DeviceId;
  /** Receives 1 if the firmware can be updated, otherwise the code of the reason. */
  goNextCallback: ResultCallback<number | string>;
};

export function* requestDeviceUpgradeRight({payload}: Action<UpgradeRequest>) {
  const {deviceId, goNextCallback} = payload;
  const {status, data} = yield* withLoadingOverlay(true, () => call(getDeviceUpdateRigth, {deviceId}));
  goNextCallback(status === true, status ? data.data?.[deviceId] : undefined);
}

/** `deviceId` is null if the service did not return an ID for the logger. */
export type AddedGateway = {deviceSn: string | null; deviceId: DeviceId | null};

type GatewayRequest = {
  plantId: PlantId;
  deviceSn: string;
  /** If the check before adding the logger fails, the data is just its serial number as text. */
  goNextCallback: ResultCallback<AddedGateway | string>;
};

export function* requestAddGateway({payload: {plantId, deviceSn, goNextCallback}}: Action<GatewayRequest>) {
  const {status, data, mayHaveSucceeded} = yield* withLoadingOverlay(true, () =>
    addGateway(plantId, deviceSn),
  );
  goNextCallback(status, data);
  if (!status && !mayHaveSucceeded) return;
  appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE, {plantId});
  appEventEmitter.emit(EVENT_UPDATE_PLANT_LIST);
}

const addGatewayOnce = makeIdempotent(
  ({plantId, deviceSn}: {plantId: PlantId; deviceSn: string}, handlers) => {
    const gateway: NewGateway = {autoDiscovery: true, sn: deviceSn, replaceId: null, subDeviceIds: []};
    return addGateway2Plant({plantId, ...handlers}, [gateway]);
  },
  function* ({plantId, deviceSn}) {
    const found = (yield* loadDevices(plantId))?.find(device => device.deviceSn === deviceSn);
    return found && [{sn: deviceSn, id: found.deviceId}];
  },
);

type AdditionResult = {status: boolean; data: AddedGateway | string; mayHaveSucceeded?: boolean};

function* addGateway(plantId: PlantId, deviceSn: string): SagaGenerator<AdditionResult> {
  const request = {plantId, deviceSn};
  const {status, data: availability} = yield* call(() =>
    checkGatewayIsCanAdd({plantId, gatewaySn: deviceSn}),
  );
  if (!status) return {status: false, data: deviceSn};
  // The logger may be in the plant because of an earlier request that got no response.
  const earlierResult = availability.existed ? yield* addGatewayOnce.findEarlierResult(request) : undefined;
  if (earlierResult) return {status: true, data: toAddedGateway(earlierResult.data)};
  if (availability.addedByOther || availability.existed) {
    showToast(i18nt(availability.addedByOther ? 'creat_plant118' : 'plant348'));
    return {status: false, data: deviceSn};
  }
  const outcome = yield* addGatewayOnce(request);
  return outcome.status
    ? {status: true, data: toAddedGateway(outcome.data)}
    : {...outcome, data: {deviceSn, deviceId: null}};
}

const toAddedGateway = ([added]: {sn?: string; id?: DeviceId}[] = []): AddedGateway => ({
  deviceSn: added?.sn ?? null,
  deviceId: added?.id ?? null,
});

export const deviceOperationEffects = {
  [P_HANDLE_EDIT_DEVICE]: oneAtATime(doEditDeviceInfo, ({deviceId}) => deviceId),
  [REQUEST_REMOVE_DEVICE_OF_PLANT]: inParallel(requestUnbindDeviceOfPlant),
  [REQUEST_DEVICE_UPGRADE_RIGHT]: requestDeviceUpgradeRight,
  // The service rejects a second request for a logger that is being added. `oneAtATime` passes on the result of the
  // first one instead.
  [REQUEST_ADD_GATEWAY]: oneAtATime(requestAddGateway, ({deviceSn}) => deviceSn),
};
