/** Orders that put a plant on record or correct it. When no answer comes, its record says whether they were carried out. */
import {dataOf} from '@/common/effects/answer';
import {sendingOnce, type Outcome} from '@/common/effects/sendingOnce';
import {normalizePlantName} from '@/domain/plants/plantNames';
import {
  addPlant,
  editPlant,
  getPlantDetailInfo,
  requestPlantList,
  type PlantBody,
} from '@/domain/plants/plantService';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {getPlantEnergyFilterList} from '@/foundation/enums';
import {silently} from '@/foundation/http/silently';
import {onAccountChange} from '@/foundation/storage/tokens';
import {createEditPlantFormInitValueByPlantInfo} from '@/plantForm/model/plantFormValues';
import {call, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import type {PlantDetailInfo} from '@/store/records/plantRecord';

/** Said as it goes out, so that the same form is the same order however often it is saved. */
const dated = (body: PlantBody) => ({
  ...body,
  station: {...body.station, createdDate: new Date().toISOString()},
});

/** The plants of this name, the newest first. */
export async function findNamesakes(name = '') {
  const answer = await requestPlantList(
    {
      page: 1,
      size: ApiConfig.PLANT_LIST_PAGE_SIZE,
      'order.direction': 'DESC',
      'order.property': ApiConfig.SORT_PROPERTY.CREATED_DATE_NEW,
    },
    {station: {name, powerTypeList: getPlantEnergyFilterList()}},
    silently,
  );
  const wanted = normalizePlantName(name);
  return dataOf(answer)?.data.flatMap(({station}) =>
    station && normalizePlantName(station.name) === wanted ? {id: station.id, name: station.name} : [],
  );
}

type Namesakes = Awaited<ReturnType<typeof findNamesakes>>;
export type AddedPlant = Partial<{id: PlantId; name: string}>;

/** With the plants that had its name before the first try. Undefined when the service did not say. */
type NewPlant = {body: PlantBody; before: Namesakes};

const sendPlant = sendingOnce(
  ({body}: NewPlant, handlers) => addPlant({body: dated(body), ...handlers}),
  function* ({body, before}) {
    const found = yield* call(findNamesakes, body.station.name);
    return before && found?.find(({id}) => !before.some(known => String(known.id) === String(id)));
  },
);

/**
 * The additions without an answer, by what they put on record. Another try repeats the first one, unless nobody knows
 * what there was before that.
 */
const unanswered = new Map<string, NewPlant>();
onAccountChange(() => unanswered.clear());

export function* putOnRecord(body: PlantBody, before: Namesakes): SagaGenerator<Outcome<AddedPlant>> {
  const text = JSON.stringify(body);
  const first = unanswered.get(text);
  const order = first?.before ? first : {body, before};
  const outcome = yield* sendPlant(order);
  if (outcome.status || !outcome.mayBeDone) unanswered.delete(text);
  else unanswered.set(text, order);
  return outcome;
}

/** The service takes some numbers and times in another form than it gives them. Nothing can be written in three ways. */
function comparable(name: string, value: unknown) {
  if (Array.isArray(value)) return value.map(({id}) => String(id));
  if (value === null || value === '') return undefined;
  if (name === 'startOperatingTime' && typeof value === 'string') return Math.floor(Date.parse(value) / 1000);
  return Number.isNaN(Number(value)) ? value : Number(value);
}

/** All that the form shows of a record. */
const shownOf = (record: object) =>
  JSON.stringify(createEditPlantFormInitValueByPlantInfo(record as PlantDetailInfo), comparable);

export const correct = sendingOnce(
  ({plantId, body}: {plantId: PlantId; body: PlantBody}, handlers) =>
    editPlant({plantId, body: dated(body), ...handlers}),
  function* ({plantId, body}) {
    const stored = dataOf(yield* call(getPlantDetailInfo, {plantId, ...silently}));
    return stored && shownOf(stored) === shownOf(body);
  },
);
