/** Loads whether the devices of a plant upload its totals, and selects the cards of its summary page. */
import {getPlantMetering, type PlantMetering} from '@/domain/plants/plantService';
import {type PlantCardConfig, PlantGridType, PlantType} from '@/foundation/enums';
import {findItem} from '@/foundation/enums/items';
import type {Action} from '@/store/action';
import {REQUEST_PLANT_METERING_INFO} from '@/store/actionTypes';
import {put, type SagaGenerator} from '@/store/effects/saga';
import type {TotalsFromDevices} from '@/store/records/plantEnergy';
import type {PlantId} from '@/store/records/plantListRecord';
import {requestData} from './openPlantHelpers';

const UPLOADED_BY_DEVICES = 'TOTAL_FROM_DEVICE_UPLOAD';

const createDataSource = (metering: PlantMetering): TotalsFromDevices => ({
  isGenDataFromDevice: metering.cumulativeElectricMethod === UPLOADED_BY_DEVICES,
  isUsageDataFromDevice: metering.electricityConsumptionMethod === UPLOADED_BY_DEVICES,
  isBuyDataFromDevice: metering.electricityPurchaseMethod === UPLOADED_BY_DEVICES,
  isGridDataFromDevice: metering.gridInterconnectionMethod === UPLOADED_BY_DEVICES,
  isChargeDataFromDevice: metering.chargingElectricityMethod === UPLOADED_BY_DEVICES,
  isDischargeDataFromDeivce: metering.dischargeElectricityMethod === UPLOADED_BY_DEVICES,
});

/** Updates the flags that the card has, such as `isGenDataFromDevice` on the production card. Adds no others. */
const setCardFlags = (dataSource: TotalsFromDevices, card: PlantCardConfig): PlantCardConfig => ({
  ...card,
  ...Object.fromEntries(Object.entries(dataSource).filter(([flag]) => flag in card)),
});

type MeteringRequest = {plantId: PlantId; gridInterconnectionType?: string | null; type?: string | null};

/** Returns for each total whether the devices upload it, or undefined if the request has failed. */
export function* getPlantMeteringInfo({
  payload: {plantId, gridInterconnectionType, type},
}: Action<MeteringRequest>): SagaGenerator<TotalsFromDevices | undefined> {
  const metering = yield* requestData(() => getPlantMetering({plantId}));
  if (!metering) return undefined;

  const dataSource = createDataSource(metering);
  yield* put({type: 'plantDetailRealTime', plantId, payload: dataSource});
  const {carousel, content = []} =
    (gridInterconnectionType && findItem(PlantGridType, gridInterconnectionType)) || PlantGridType.GEN_GRID;
  yield* put({
    type: 'plantDetailContent',
    plantId,
    payload: {
      content,
      carousel: carousel?.map(card => setCardFlags(dataSource, card)),
      isHome: type === PlantType.HOUSE_ROOF.key,
    },
  });
  return dataSource;
}

export const plantMeteringEffects = {[REQUEST_PLANT_METERING_INFO]: getPlantMeteringInfo};
