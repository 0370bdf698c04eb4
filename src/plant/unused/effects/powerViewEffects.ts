/**
 * Loads the current values of the open plant, and stores them as texts in the power views of the `plantDetail` slice.
 */
import {getPlantRealTimeInfo} from '@/domain/plants/plantService';
import {Constant} from '@/foundation/config/constant';
import {convert, format, type ValueKind, VarType} from '@/foundation/units/units';
import {hasBattery} from '@/plant/effects/historyRequests';
import {requestData, updateOpenPlant} from '@/plant/effects/openPlantHelpers';
import {requestStoragePlantFlowInfo} from '@/plant/effects/plantRealTimeEffects';
import {
  getPlantBatteryStatusDirection,
  getPlantGridStatusDirection,
  parsePlantBatteryStatus,
  parsePlantGridStatus,
} from '@/plant/gridAndBatteryStatus';
import {REQUEST_PLANT_STORAGE_PLANT_FLOW_INFO} from '@/store/actionTypes';
import {put, select} from '@/store/effects/saga';
import type {EnergyFlow, PlantRealTimeInfo} from '@/store/records/plantEnergy';

type Field = keyof PlantRealTimeInfo;

/**
 * The kind defaults to energy, so callers with a power field must pass `VarType.POWER`. The
 * placeholder stands in if the conversion gives no text.
 */
const formatValue = (record: PlantRealTimeInfo, field: Field, kind: ValueKind = VarType.ENERGY) =>
  convert(record[field], kind).toString() ?? Constant.NO_DATA_SHOW;

/** Creates the energy texts of a flow, under names such as `dayUsePower` and `monthUsePower`. */
const createEnergyTexts = (record: PlantRealTimeInfo, flow: EnergyFlow, name: string) => ({
  [`day${name}Power`]: formatValue(record, `${flow}Value`),
  [`month${name}Power`]: formatValue(record, `${flow}Month`),
  [`year${name}Power`]: formatValue(record, `${flow}Year`),
  [`amass${name}Power`]: formatValue(record, `${flow}Total`),
  [`amass${name}Offset`]: formatValue(record, flow === 'use' ? 'useUploadTotalOffset' : `${flow}UploadTotal`),
});

/** Creates the texts of the production. Values and units are separate, because they have different font sizes. */
function createProductionTexts(record: PlantRealTimeInfo) {
  // Each row holds the name for the result, the field of the record and the kind of value. Rows
  // without a kind are energies, except that the default is applied only in the loop below.
  const parts: [name: string, field: Field, kind?: ValueKind][] = [
    ['power', 'generationPower', VarType.POWER],
    ['day', 'generationValue'],
    ['month', 'generationMonth'],
    ['year', 'generationYear'],
    ['amass', 'generationTotal'],
    ['amassOffset', 'generationUploadTotalOffset'],
  ];
  // Each row yields two key and value pairs, which `Object.fromEntries` joins into one object. The
  // row `day` gives `dayPower` and `dayUnit`, while `power` and `amassOffset` keep their names and
  // give `power` with `powerUnit` and `amassOffset` with `amassOffsetUnit`. A missing value gets
  // the placeholder and an empty unit.
  const values = parts.flatMap(([name, field, kind = VarType.ENERGY]) => {
    const {value, unit} = convert(record[field], kind);
    const isPeriod = !['power', 'amassOffset'].includes(name);
    return [
      [isPeriod ? `${name}Power` : name, value ?? Constant.NO_DATA_SHOW],
      [`${name}Unit`, value === null ? '' : unit],
    ];
  });
  const {generationCapacity, generationTotal, generationUploadTotalOffset, incomeUploadOffset, currency} =
    record;
  // The capacity is a fraction, so 0.25 becomes 25 before formatting. The check for null comes
  // first because `Number(null)` is 0, which would show a missing value as zero percent. The two
  // totals are also passed on unconverted, next to their texts.
  return {
    ...Object.fromEntries(values),
    percent: format({value: generationCapacity == null ? null : Number(generationCapacity) * 100}),
    generationTotal: generationTotal ?? '',
    generationUploadTotalOffset: generationUploadTotalOffset ?? '',
    incomeUploadOffset,
    currency,
  };
}

/** Unlike other actions, this one has no payload: `gridInterconnectionType` is a field of the action itself. */
export function* getPlantSystem({gridInterconnectionType}: {type: string; gridInterconnectionType?: string}) {
  const plantId = yield* select(state => state.plantDetail.plantId);
  // Without an open plant no request is sent. In that case, and if no record arrives, the handler
  // ends before the first update, so the power views keep their previous texts.
  const record = plantId && (yield* requestData(() => getPlantRealTimeInfo({systemId: plantId})));
  if (!record) return;

  const {lastUpdateTime, batterySoc} = record;
  const wireStatus = parsePlantGridStatus(record.wireStatus);
  const batteryStatus = parsePlantBatteryStatus(record.batteryStatus);
  // `lastUpdateTime` is in seconds and `Date` expects milliseconds, hence the factor 1000. If the
  // time is missing or 0, the current time becomes the latest date.
  yield* updateOpenPlant(plantId, {
    originalRealTimeData: record,
    maxDate: lastUpdateTime ? new Date(lastUpdateTime * 1000) : new Date(),
  });
  // `plantId` stands next to the payload in this action and the following ones, as a field of the
  // action itself.
  yield* put({type: 'plantDetailRealTime', plantId, payload: createProductionTexts(record)});
  yield* put({
    type: 'plantDetailUse',
    plantId,
    payload: {
      usePower: formatValue(record, 'usePower', VarType.POWER),
      ...createEnergyTexts(record, 'use', 'Use'),
    },
  });
  // The power shown for the grid comes from `wirePower`, but the energies come from the grid
  // fields. The direction is derived from the parsed status, not from the raw one.
  yield* put({
    type: 'plantDetailGrid',
    plantId,
    payload: {
      gridPower: formatValue(record, 'wirePower', VarType.POWER),
      ...createEnergyTexts(record, 'grid', 'Grid'),
      wireStatus,
      direction: getPlantGridStatusDirection(wireStatus),
    },
  });
  yield* put({type: 'plantDetailBuy', plantId, payload: createEnergyTexts(record, 'buy', 'Buy')});
  // This view holds the battery's power, status, direction and charge level. The discharge view
  // below gets energies only, so its state has to be read from here.
  yield* put({
    type: 'plantDetailCharge',
    plantId,
    payload: {
      chargePower: formatValue(record, 'batteryPower', VarType.POWER),
      ...createEnergyTexts(record, 'charge', 'Charge'),
      batteryStatus,
      direction: getPlantBatteryStatusDirection(batteryStatus),
      batterySoc,
    },
  });
  yield* put({
    type: 'plantDetailDischarge',
    plantId,
    payload: createEnergyTexts(record, 'discharge', 'Discharge'),
  });
  // Runs last, so the views are already filled while this further request is under way. The
  // handler ends only when it is done.
  if (hasBattery(gridInterconnectionType)) {
    yield* requestStoragePlantFlowInfo({type: REQUEST_PLANT_STORAGE_PLANT_FLOW_INFO, payload: {plantId}});
  }
}

export const powerViewEffects = {'EFFECT/PLANT_DETAIL_TIME': getPlantSystem};
