/** Effect handlers that load and save the configuration of a meter. */
import {dataOf, type GoNext} from '@/common/effects/answer';
import {sendingOnce} from '@/common/effects/sendingOnce';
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
  type MeterConfigRecord,
} from '@/domain/devices/services/deviceService';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {silently} from '@/foundation/http/silently';
import type {Action} from '@/store/action';
import {
  EVENT_UPDATE_PLANT_DEVICE,
  REQUEST_METER_CONFIG_INFO,
  UPLOAD_METER_CONFIG_DATA,
} from '@/store/actionTypes';
import type {DeviceId} from '@/store/records/deviceRecord';
import {saving} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {whenSaved} from '@/store/effects/registry';
import {all, call} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

type Meter = {plantId: PlantId; deviceId: DeviceId};

/** HTTP statuses that do not depend on the stored configuration: invalid token, timeout and too many requests. */
const temporaryErrors = [401, 408, 429];

export function* requestMeterSpecificationData({
  payload: {callback, plantId, deviceId},
}: Action<Meter & {callback: GoNext<MeterModel>}>) {
  const meter = {plantId, deviceId};
  let hasNoRecord = false;
  const errorHandler = (status: number) => {
    hasNoRecord = status >= 400 && status < 500 && !temporaryErrors.includes(status);
  };
  const {stored, spec} = yield* withLoading(true, function* () {
    // The service replaces the whole configuration. If the form opened with outdated values, the next save would undo
    // the one that is still pending.
    yield* whenSaved(UPLOAD_METER_CONFIG_DATA, deviceId);
    return yield* all({
      stored: call(getPlantMeterConfigData, {...meter, errorHandler}),
      spec: call(getMeterSpecification, meter),
    });
  });
  // If the stored configuration cannot be loaded, the form must not open with default values, because saving would
  // overwrite the stored ones.
  if (spec.status && (stored.status || hasNoRecord)) {
    callback(true, meterModelOf(spec.data, stored.status ? stored.data : undefined));
  } else callback(false);
}

/** Returns whether the stored configuration contains everything that was sent. Numbers may have become texts. */
const containsAll = (stored: any, sent: any): boolean =>
  sent !== null && typeof sent === 'object'
    ? Object.keys(sent).every(name => containsAll(stored?.[name], sent[name]))
    : String(stored ?? '') === String(sent ?? '');

const saveConfigurationOnce = sendingOnce(
  ({record, ...meter}: Meter & {record: MeterConfigRecord}, handlers) =>
    saveConfigMeter({...meter, ...handlers}, record),
  function* ({record, ...meter}) {
    const stored = dataOf(yield* call(getPlantMeterConfigData, {...meter, ...silently}));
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
  if (!isPhaseSystem(systemType)) return callback(false);
  const outcome = yield* withLoading(true, () =>
    saveConfigurationOnce({plantId, deviceId, record: meterRecordOf(systemType, ctDataList)}),
  );
  if (outcome.status || outcome.mayBeDone) appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE);
  callback(outcome.status);
}

export const meterEffects = {
  [REQUEST_METER_CONFIG_INFO]: requestMeterSpecificationData,
  [UPLOAD_METER_CONFIG_DATA]: saving(uploadMeterConfigData, ({deviceId}) => deviceId),
};
