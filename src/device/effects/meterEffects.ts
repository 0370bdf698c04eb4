/** Effect handlers that load and save the configuration of a meter. */
import {getData, type ResultCallback} from '@/common/effects/results';
import {makeIdempotent} from '@/common/effects/makeIdempotent';
import {
  isKnownPhaseSystem,
  createMeterFormData,
  buildMeterConfigRecord,
  type MeterCtItem,
  type MeterFormData,
} from '@/device/meterConfig';
import {
  getMeterSpecification,
  getPlantMeterConfigData,
  saveConfigMeter,
  type MeterConfigRecord,
} from '@/domain/devices/services/deviceService';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import type {Action} from '@/store/action';
import {
  EVENT_UPDATE_PLANT_DEVICE,
  REQUEST_METER_CONFIG_INFO,
  UPLOAD_METER_CONFIG_DATA,
} from '@/store/actionTypes';
import type {DeviceId} from '@/store/records/deviceRecord';
import {oneAtATime} from '@/store/effects/bindings';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {waitForPendingSave} from '@/store/effects/registry';
import {all, call} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

type Meter = {plantId: PlantId; deviceId: DeviceId};

/** HTTP statuses that do not mean that the meter has no configuration: invalid token, timeout and too many requests. */
const temporaryErrors = [401, 408, 429];

export function* requestMeterSpecificationData({
  payload: {callback, plantId, deviceId},
}: Action<Meter & {callback: ResultCallback<MeterFormData>}>) {
  const meter = {plantId, deviceId};
  const {stored, spec} = yield* withLoadingOverlay(true, function* () {
    // The service replaces the whole configuration. If the form opened with outdated values, the next save would undo
    // the one that is still pending.
    yield* waitForPendingSave(UPLOAD_METER_CONFIG_DATA, deviceId);
    return yield* all({
      stored: call(getPlantMeterConfigData, meter),
      spec: call(getMeterSpecification, meter),
    });
  });
  const {httpStatus = 0} = stored;
  const hasNoRecord = httpStatus >= 400 && httpStatus < 500 && !temporaryErrors.includes(httpStatus);
  // If the stored configuration cannot be loaded, the form must not open with default values, because saving would
  // overwrite the stored ones.
  if (spec.status && (stored.status || hasNoRecord)) {
    callback(true, createMeterFormData(spec.data, stored.status ? stored.data : undefined));
  } else callback(false);
}

/** Returns whether the stored configuration contains everything that was sent. Numbers may have become texts. */
const containsAll = (stored: any, sent: any): boolean =>
  sent !== null && typeof sent === 'object'
    ? Object.keys(sent).every(name => containsAll(stored?.[name], sent[name]))
    : String(stored ?? '') === String(sent ?? '');

const saveConfigurationOnce = makeIdempotent(
  ({record, ...meter}: Meter & {record: MeterConfigRecord}, handlers) =>
    saveConfigMeter({...meter, ...handlers}, record),
  function* ({record, ...meter}) {
    const stored = getData(yield* call(getPlantMeterConfigData, {...meter, ...withoutErrorMessages}));
    return stored && containsAll(stored, record);
  },
);

type MeterChange = Meter & {
  systemType: string;
  ctDataList: readonly MeterCtItem[];
  callback: (ok: boolean) => void;
};

export function* uploadMeterConfigData({payload}: Action<MeterChange>) {
  const {plantId, deviceId, systemType, ctDataList, callback} = payload;
  // Saving an unknown phase system would delete the stored CT positions.
  if (!isKnownPhaseSystem(systemType)) return callback(false);
  const outcome = yield* withLoadingOverlay(true, () =>
    saveConfigurationOnce({plantId, deviceId, record: buildMeterConfigRecord(systemType, ctDataList)}),
  );
  if (outcome.status || outcome.mayHaveSucceeded) appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE);
  callback(outcome.status);
}

export const meterEffects = {
  [REQUEST_METER_CONFIG_INFO]: requestMeterSpecificationData,
  [UPLOAD_METER_CONFIG_DATA]: oneAtATime(uploadMeterConfigData, ({deviceId}) => deviceId),
};
