/** Reads how a meter is set up, and writes what its page has made of that. */
import {
  isPhaseSystem,
  meterModelOf,
  meterRecordOf,
  type MeterCtItem,
  type MeterModel,
} from '@/device/meterConfig';
import {
  getMeterSpecification,
  getPlantMeterConfigData,
  saveConfigMeter,
} from '@/domain/devices/services/deviceService';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import type {Action} from '@/store/action';
import {
  EVENT_UPDATE_PLANT_DEVICE,
  REQUEST_METER_CONFIG_INFO,
  UPLOAD_METER_CONFIG_DATA,
} from '@/store/actionTypes';
import type {DeviceId} from '@/store/deviceRecord';
import {leading} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {all, call} from '@/store/effects/saga';
import type {PlantId} from '@/store/plantListRecord';

type Meter = {plantId: PlantId; deviceId: DeviceId};

export function* requestMeterSpecificationData({
  payload: {callback, ...meter},
}: Action<Meter & {callback: (ok: boolean, model?: MeterModel) => void}>) {
  const {stored, spec} = yield* withLoading(true, () =>
    all({stored: call(getPlantMeterConfigData, meter), spec: call(getMeterSpecification, meter)}),
  );
  // Without knowing what is stored, saving would overwrite it.
  if (spec.status && stored.status) callback(true, meterModelOf(spec.data, stored.data));
  else callback(false);
}

type MeterChange = Meter & {
  systemType: string;
  ctDataList: readonly MeterCtItem[];
  callback: (ok: boolean) => void;
};

export function* uploadMeterConfigData({payload}: Action<MeterChange>) {
  const {plantId, deviceId, systemType, ctDataList, callback} = payload;
  // Without a phase system the rest of what the service keeps would be lost.
  if (!isPhaseSystem(systemType)) return callback(false);
  const {status} = yield* withLoading(true, () =>
    call(saveConfigMeter, {plantId, deviceId}, meterRecordOf(systemType, ctDataList)),
  );
  if (status) appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE);
  callback(status === true);
}

export const meterEffects = {
  [REQUEST_METER_CONFIG_INFO]: requestMeterSpecificationData,
  [UPLOAD_METER_CONFIG_DATA]: leading(uploadMeterConfigData),
};
