/** How the totals of a plant come about, and what its summary shows for the way it is connected to the grid. */
import {getPlantMetering, type PlantMetering} from '@/domain/plants/plantService';
import {PlantGridType, PlantType, type PlantCard} from '@/foundation/enums';
import {itemOf} from '@/foundation/enums/items';
import type {Action} from '@/store/action';
import {REQUEST_PLANT_METERING_INFO} from '@/store/actionTypes';
import {put, type SagaGenerator} from '@/store/effects/saga';
import type {DataSource} from '@/store/records/plantEnergy';
import type {PlantId} from '@/store/records/plantListRecord';
import {askForPlant} from './openPlant';

/**
 * Only this exact value sets a flag. A method that is missing or has another value gives false.
 */
const UPLOADED = 'TOTAL_FROM_DEVICE_UPLOAD';

/**
 * The keys must keep their exact spelling, `isDischargeDataFromDeivce` included, because cardWith
 * matches them by name with the flags of the card.
 */
const dataSourceOf = (metering: PlantMetering): DataSource => ({
  isGenDataFromDevice: metering.cumulativeElectricMethod === UPLOADED,
  isUsageDataFromDevice: metering.electricityConsumptionMethod === UPLOADED,
  isBuyDataFromDevice: metering.electricityPurchaseMethod === UPLOADED,
  isGridDataFromDevice: metering.gridInterconnectionMethod === UPLOADED,
  isChargeDataFromDevice: metering.chargingElectricityMethod === UPLOADED,
  isDischargeDataFromDeivce: metering.dischargeElectricityMethod === UPLOADED,
});

/** The card with its own flags, and no others. */
const cardWith = (dataSource: DataSource, card: PlantCard): PlantCard => ({
  ...card,
  ...Object.fromEntries(Object.entries(dataSource).filter(([flag]) => flag in card)),
});

type MeteredPlant = {plantId: PlantId; gridInterconnectionType?: string | null; type?: string | null};

export function* getPlantMeteringInfo({
  payload: {plantId, gridInterconnectionType, type},
}: Action<MeteredPlant>): SagaGenerator<DataSource | undefined> {
  const metering = yield* askForPlant(() => getPlantMetering({plantId}));
  // Without metering data nothing is stored here, so the earlier flags and cards are not
  // overwritten, and the caller gets undefined.
  if (!metering) return undefined;

  const dataSource = dataSourceOf(metering);
  yield* put({type: 'plantDetailRealTime', plantId, payload: dataSource});
  // A missing or unknown grid type falls back to GEN_GRID. `content` becomes an empty list if the
  // type defines none, while `carousel` may stay undefined, hence the optional call below.
  const {carousel, content = []} =
    (gridInterconnectionType && itemOf(PlantGridType, gridInterconnectionType)) || PlantGridType.GEN_GRID;
  // cardWith returns a copy of each card, so the shared definitions in PlantGridType are not
  // changed by the flags of one plant.
  yield* put({
    type: 'plantDetailContent',
    plantId,
    payload: {
      content,
      carousel: carousel?.map(card => cardWith(dataSource, card)),
      isHome: type === PlantType.HOUSE_ROOF.key,
    },
  });
  return dataSource;
}

export const plantMeteringEffects = {[REQUEST_PLANT_METERING_INFO]: getPlantMeteringInfo};
