/*
 * Sends one request for all the plants, and gives `sendingOnce` a second function that asks the
 * service whether the change has taken effect.
 */
import {dataOf} from '@/common/effects/answer';
import {sendingOnce} from '@/common/effects/sendingOnce';
import {silently} from '@/foundation/http/silently';
import {all, call} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import {addAttentionPlant, deleteAttentionPlant} from './plantLists';
import {checkIsAttentionPlant} from './plantRecords';

/** Adds plants to those that the user follows, or removes them. */
export const followPlants = sendingOnce(
  ({plantIds, isFollowed}: {plantIds: PlantId[]; isFollowed: boolean}, handlers) =>
    (isFollowed ? addAttentionPlant : deleteAttentionPlant)({plantIds, ...handlers}),
  function* ({plantIds, isFollowed}) {
    // Asks about the plants in parallel. One result that is not exactly `isFollowed` makes the
    // whole check false, while an empty list counts as done.
    const results = yield* all(plantIds.map(plantId => call(checkIsAttentionPlant, {plantId, ...silently})));
    return results.every(result => dataOf(result) === isFollowed);
  },
);
