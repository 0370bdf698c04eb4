/** Reads how a meter is set up, and writes what its page has made of that. */
import type {GoNext} from '@/common/effects/answer';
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
import type {DeviceId} from '@/store/records/deviceRecord';
import {saving} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {all, call} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

type Meter = {plantId: PlantId; deviceId: DeviceId};

/** Refusals that say nothing about the meter: who asks, how long it took and how often. */
const passing = [401, 408, 429];

export function* requestMeterSpecificationData({
  payload: {callback, plantId, deviceId},
}: Action<Meter & {callback: GoNext<MeterModel>}>) {
  const meter = {plantId, deviceId};
  let hasNoRecord = false;
  const errorHandler = (status: number) => {
    hasNoRecord = status >= 400 && status < 500 && !passing.includes(status);
  };
  const {stored, spec} = yield* withLoading(true, () =>
    all({
      stored: call(getPlantMeterConfigData, {...meter, errorHandler}),
      spec: call(getMeterSpecification, meter),
    }),
  );
  // As long as nobody knows what is stored, saving would overwrite it.
  if (spec.status && (stored.status || hasNoRecord)) {
    callback(true, meterModelOf(spec.data, stored.status ? stored.data : undefined));
  } else callback(false);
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
    call(() => saveConfigMeter({plantId, deviceId}, meterRecordOf(systemType, ctDataList))),
  );
  if (status) appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE);
  callback(status === true);
}

export const meterEffects = {
  [REQUEST_METER_CONFIG_INFO]: requestMeterSpecificationData,
  [UPLOAD_METER_CONFIG_DATA]: saving(uploadMeterConfigData, ({deviceId}) => deviceId),
};
