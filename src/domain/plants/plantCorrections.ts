/** The corrections of plants that are on their way: whoever reads a record to correct it again waits for them. */
import type {SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

const underWay = new Map<string, Promise<void>>();

export function* correctPlant(plantId: PlantId, correct: () => SagaGenerator<void>): SagaGenerator<void> {
  let end = () => {};
  underWay.set(String(plantId), new Promise(resolve => (end = resolve)));
  try {
    yield* correct();
  } finally {
    underWay.delete(String(plantId));
    end();
  }
}

/** Resolves once the record is as the last correction leaves it. */
export const whenCorrected = async (plantId: PlantId) => underWay.get(String(plantId));
