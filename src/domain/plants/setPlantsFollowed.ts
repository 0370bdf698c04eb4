/*
 * Pairs the request that follows or unfollows plants with a check of their present state at the
 * service. The check asks for each plant separately and compares the answers with `isFollowed`.
 */
import {makeIdempotent} from '@/common/effects/makeIdempotent';
import {getData} from '@/common/effects/results';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {all, call} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import {addAttentionPlant, deleteAttentionPlant} from './plantLists';
import {checkIsAttentionPlant} from './plantRecords';

/** Adds plants to those that the user follows, or removes them. */
export const setPlantsFollowed = makeIdempotent(
  ({plantIds, isFollowed}: {plantIds: PlantId[]; isFollowed: boolean}, handlers) =>
    (isFollowed ? addAttentionPlant : deleteAttentionPlant)({plantIds, ...handlers}),
  function* ({plantIds, isFollowed}) {
    const results = yield* all(
      plantIds.map(plantId => call(checkIsAttentionPlant, {plantId, ...withoutErrorMessages})),
    );
    // One plant in the other state makes this false: answers true and false for `isFollowed: true`
    // give false. An empty `plantIds` gives true.
    return results.every(result => getData(result) === isFollowed);
  },
);
