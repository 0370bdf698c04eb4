/** Puts plants among those that the user follows, or takes them from there. */
import {dataOf} from '@/common/effects/answer';
import {sendingOnce} from '@/common/effects/sendingOnce';
import {silently} from '@/foundation/http/silently';
import {all, call} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import {addAttentionPlant, deleteAttentionPlant} from './plantLists';
import {checkIsAttentionPlant} from './plantRecords';

export const followPlants = sendingOnce(
  ({plantIds, isFollowed}: {plantIds: PlantId[]; isFollowed: boolean}, handlers) =>
    (isFollowed ? addAttentionPlant : deleteAttentionPlant)({plantIds, ...handlers}),
  function* ({plantIds, isFollowed}) {
    const answers = yield* all(plantIds.map(plantId => call(checkIsAttentionPlant, {plantId, ...silently})));
    return answers.every(answer => dataOf(answer) === isFollowed);
  },
);
