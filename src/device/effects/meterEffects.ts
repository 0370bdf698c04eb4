/** Reads how a meter is set up, and writes what its page has made of that. */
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
  const {stored, spec} = yield* withLoading(true, function* () {
    // Each save replaces the whole, so one that began with an older record would undo this one.
    yield* whenSaved(UPLOAD_METER_CONFIG_DATA, deviceId);
    return yield* all({
      stored: call(getPlantMeterConfigData, {...meter, errorHandler}),
      spec: call(getMeterSpecification, meter),
    });
  });
  // As long as nobody knows what is stored, saving would overwrite it.
  if (spec.status && (stored.status || hasNoRecord)) {
    callback(true, meterModelOf(spec.data, stored.status ? stored.data : undefined));
  } else callback(false);
}

/** Whether a record has all that was sent, numbers perhaps as texts. */
const holds = (stored: any, sent: any): boolean =>
  sent !== null && typeof sent === 'object'
    ? Object.keys(sent).every(name => holds(stored?.[name], sent[name]))
    : String(stored ?? '') === String(sent ?? '');

const saveConfiguration = sendingOnce(
  ({record, ...meter}: Meter & {record: MeterConfigRecord}, handlers) =>
    saveConfigMeter({...meter, ...handlers}, record),
  function* ({record, ...meter}) {
    const stored = dataOf(yield* call(getPlantMeterConfigData, {...meter, ...silently}));
    return stored && holds(stored, record);
  },
);

type MeterChange = Meter & {
  systemType: string;
  ctDataList: readonly MeterCtItem[];
  callback: (ok: boolean) => void;
};

export function* uploadMeterConfigData({payload}: Action<MeterChange>) {
  const {plantId, deviceId, systemType, ctDataList, callback} = payload;
  // Without a phase system the rest of what the service keeps would be lost.
  if (!isPhaseSystem(systemType)) return callback(false);
  const outcome = yield* withLoading(true, () =>
    saveConfiguration({plantId, deviceId, record: meterRecordOf(systemType, ctDataList)}),
  );
  if (outcome.status || outcome.mayBeDone) appEventEmitter.emit(EVENT_UPDATE_PLANT_DEVICE);
  callback(outcome.status);
}

export const meterEffects = {
  [REQUEST_METER_CONFIG_INFO]: requestMeterSpecificationData,
  [UPLOAD_METER_CONFIG_DATA]: saving(uploadMeterConfigData, ({deviceId}) => deviceId),
};
