/**
 * The corrections of plants that are on their way. Each saves the whole record, so the next one has to start from what
 * the one before has left.
 */
import type {SagaGenerator} from '@/store/effects/saga';
import {openAccount, whileOpen} from '@/store/effects/whileOpen';
import type {PlantId} from '@/store/plantListRecord';

/** The latest of each plant. */
const underWay = new Map<string, Promise<void>>();

export function* correctPlant(plantId: PlantId, correct: () => SagaGenerator<void>): SagaGenerator<void> {
  const key = String(plantId);
  let end = () => {};
  const before = underWay.get(key);
  const ended = new Promise<void>(resolve => (end = resolve));
  underWay.set(key, ended);
  try {
    if (before) yield* whileOpen(openAccount, () => before);
    yield* correct();
  } finally {
    if (underWay.get(key) === ended) underWay.delete(key);
    end();
  }
}

/** Resolves once the record is as the last correction leaves it. */
export const whenCorrected = async (plantId: PlantId) => underWay.get(String(plantId));
