/** Orders that put a plant on record or correct it. When no answer comes, its record says whether they were carried out. */
import {dataOf} from '@/common/effects/answer';
import {askQuietly} from '@/common/effects/askQuietly';
import {bringUpToDate, REFUSED} from '@/common/effects/bringUpToDate';
import {sendingOnce} from '@/common/effects/sendingOnce';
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
import {
  createEditPlantFormInitValueByPlantInfo,
  type PlantFormValues,
} from '@/plantForm/model/plantFormValues';
import {call, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import type {PlantDetailInfo} from '@/store/records/plantRecord';

/** Said as it goes out, so that the same form is the same order however often it is saved. */
const dated = (body: PlantBody) => ({
  ...body,
  station: {...body.station, createdDate: new Date().toISOString()},
});

/** The service takes these as text, and gives them as numbers. */
const numbers = new Set<string>([
  'latitude',
  'longitude',
  'installedCapacity',
  'azimuthAngle',
  'tiltAngle',
  'theoryConsumeProportion',
  'mergeElectricPrice',
  'constructionCost',
] satisfies (keyof PlantFormValues | 'latitude' | 'longitude')[]);

function comparable(name: string, value: unknown) {
  if (Array.isArray(value)) return value.map(({id}) => String(id));
  if (value === null || value === '') return undefined;
  if (name === 'startOperatingTime' && typeof value === 'string') return Math.floor(Date.parse(value) / 1000);
  if (numbers.has(name)) return Number(value);
  return typeof value === 'string' ? value.trim() : value;
}

/** All that the form shows of a record. */
const shownOf = (record: object) =>
  JSON.stringify(createEditPlantFormInitValueByPlantInfo(record as PlantDetailInfo), comparable);

/** Whether a record says all that a form did. The service may have filled in what was left open. */
function holds(record: object, body: PlantBody): boolean {
  const stored = JSON.parse(shownOf(record));
  return Object.entries(JSON.parse(shownOf(body))).every(
    ([name, value]) => JSON.stringify(value) === JSON.stringify(stored[name]),
  );
}

/** The plants of this name, the newest first. */
export async function findNamesakes(name = ''): Promise<PlantId[] | undefined> {
  const answer = await askQuietly(
    handlers =>
      requestPlantList(
        {
          page: 1,
          size: ApiConfig.PLANT_LIST_PAGE_SIZE,
          'order.direction': 'DESC',
          'order.property': ApiConfig.SORT_PROPERTY.CREATED_DATE_NEW,
        },
        {station: {name, powerTypeList: getPlantEnergyFilterList()}},
        handlers,
      ),
    {total: 0, data: []},
  );
  const wanted = normalizePlantName(name);
  return answer?.data.flatMap(({station}) =>
    station && normalizePlantName(station.name) === wanted ? station.id : [],
  );
}

export type AddedPlant = Partial<{id: PlantId; name: string}>;

export type NewPlant = {
  body: PlantBody;
  /** The key of the form's route. Each form creates one plant, so later saves from the same form edit that plant. */
  form: string;
  /** The plants that had its name before, as far as the service has said so in time. */
  before?: PlantId[];
  /** Known as soon as it is corrected: from then on its record may say something else. */
  id?: PlantId;
};

/** Colleagues may have used the name, too, so the record has to say what was ordered. */
function* findAdded(
  sent: NewPlant,
  next?: NewPlant,
): SagaGenerator<AddedPlant | false | typeof REFUSED | undefined> {
  const candidates = sent.id === undefined ? yield* call(findNamesakes, sent.body.station.name) : [sent.id];
  if (!candidates) return undefined;
  const ids = candidates.filter(id => !sent.before?.some(known => String(known) === String(id)));
  const records = yield* call(() =>
    Promise.all(ids.map(plantId => askQuietly(handlers => getPlantDetailInfo({plantId, ...handlers}), null))),
  );
  const place = records.findIndex(record => record && (sent.id !== undefined || holds(record, sent.body)));
  const stored = records[place];
  if (!stored) return records.includes(undefined) ? undefined : false;

  const id = ids[place]!;
  const {body} = next ?? sent;
  if (sent.id !== undefined || shownOf(body) !== shownOf(sent.body)) {
    sent.id = id;
    const correction = {plantId: id, body: dated(replacing(stored, body))};
    const answer = yield* call(() => bringUpToDate(handlers => editPlant({...correction, ...handlers})));
    if (answer !== true) return answer;
  }
  return {id, name: body.station.name};
}

/** The service replaces the record, so everything that the form does not know goes back with it. */
const replacing = (stored: PlantDetailInfo, {station, finance, metering}: PlantBody): PlantBody => ({
  ...stored,
  station: {...stored.station, ...station},
  finance: {...stored.finance, ...finance},
  metering: {...stored.metering, ...metering},
});

export const putOnRecord = sendingOnce(
  ({body}: NewPlant, handlers) => addPlant({body: dated(body), ...handlers}),
  findAdded,
  ({form}) => form,
);

export const correct = sendingOnce(
  ({plantId, body}: {plantId: PlantId; body: PlantBody}, handlers) =>
    editPlant({plantId, body: dated(body), ...handlers}),
  function* ({plantId, body}) {
    const stored = dataOf(yield* call(getPlantDetailInfo, {plantId, ...silently}));
    return stored && shownOf(stored) === shownOf(body);
  },
);
