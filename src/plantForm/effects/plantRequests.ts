/**
 * Creates and edits plants. If a request gets no response, the stored record shows whether the service has executed it,
 * so that saving again does not create a duplicate.
 */
import {makeIdempotent} from '@/common/effects/makeIdempotent';
import {querySilently} from '@/common/effects/querySilently';
import {getData} from '@/common/effects/results';
import {UPDATE_REFUSED, updateCreatedRecord} from '@/common/effects/updateCreatedRecord';
import {normalizePlantName} from '@/domain/plants/plantNames';
import {
  addPlant,
  editPlant,
  getPlantDetailInfo,
  type PlantBody,
  requestPlantList,
} from '@/domain/plants/plantService';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {getPlantEnergyFilterList} from '@/foundation/enums';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {
  createEditPlantFormInitValueByPlantInfo,
  type PlantFormValues,
} from '@/plantForm/model/plantFormValues';
import {call, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import type {PlantDetailInfo} from '@/store/records/plantRecord';

/**
 * Adds the current time immediately before a request is sent. If the form added it, the same edit would have another
 * body each time it is saved, and `makeIdempotent` would not recognise it.
 */
const withCreatedDate = (body: PlantBody) => ({
  ...body,
  station: {...body.station, createdDate: new Date().toISOString()},
});

/** The form sends these values as texts, but the service returns them as numbers. */
const numericFields = new Set<string>([
  'latitude',
  'longitude',
  'installedCapacity',
  'azimuthAngle',
  'tiltAngle',
  'theoryConsumeProportion',
  'mergeElectricPrice',
  'constructionCost',
] satisfies (keyof PlantFormValues | 'latitude' | 'longitude')[]);

/**
 * A replacer for `JSON.stringify`. The service returns some values in another format than it receives them, and this
 * function converts both formats into the same one.
 */
function normalizeValue(name: string, value: unknown) {
  if (Array.isArray(value)) return value.map(({id}) => String(id));
  if (value === null || value === '') return undefined;
  if (name === 'startOperatingTime' && typeof value === 'string') return Math.floor(Date.parse(value) / 1000);
  if (numericFields.has(name)) return Number(value);
  return typeof value === 'string' ? value.trim() : value;
}

/**
 * Converts a record to the values of the plant form, and returns them as a text, so that two records can be compared.
 */
const serializeFormValues = (record: object) =>
  JSON.stringify(createEditPlantFormInitValueByPlantInfo(record as PlantDetailInfo), normalizeValue);

/**
 * Returns whether a stored record contains all values of a request. It may contain more, because the service can fill
 * in missing ones.
 */
function containsValues(record: object, body: PlantBody): boolean {
  const stored = JSON.parse(serializeFormValues(record));
  return Object.entries(JSON.parse(serializeFormValues(body))).every(
    ([name, value]) => JSON.stringify(value) === JSON.stringify(stored[name]),
  );
}

/**
 * Returns the IDs of the plants with this name, the newest first. The list is empty if the user may not search for
 * plants, and undefined if the search fails.
 */
export async function findPlantsByName(name = ''): Promise<PlantId[] | undefined> {
  const result = await querySilently(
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
  return result?.data.flatMap(({station}) =>
    station && normalizePlantName(station.name) === wanted ? station.id : [],
  );
}

export type CreatedPlant = Partial<{id: PlantId; name: string}>;

export type PlantCreation = {
  body: PlantBody;
  /** The key of the form's route. Each form creates one plant, so later saves from the same form edit that plant. */
  formKey: string;
  /** The plants that had this name before the request. Undefined if the search for them failed or took too long. */
  earlierIds?: PlantId[];
  /**
   * The ID of the created plant, set before the first attempt to edit it. From then on, the stored record may no longer
   * match `body`.
   */
  id?: PlantId;
};

/**
 * Finds the plant that was created by a request without a response. Its record has to contain the values of the
 * request, because colleagues may have created plants with the same name. If the user has changed the form since then,
 * `next` contains the new values, and the plant is updated. Returns false if the plant does not exist, and undefined if
 * that is unknown.
 */
function* findCreatedPlant(
  sent: PlantCreation,
  next?: PlantCreation,
): SagaGenerator<CreatedPlant | false | typeof UPDATE_REFUSED | undefined> {
  const candidates =
    sent.id === undefined ? yield* call(findPlantsByName, sent.body.station.name) : [sent.id];
  if (!candidates) return undefined;
  const ids = candidates.filter(id => !sent.earlierIds?.some(known => String(known) === String(id)));
  const records = yield* call(() =>
    Promise.all(
      ids.map(plantId => querySilently(handlers => getPlantDetailInfo({plantId, ...handlers}), null)),
    ),
  );
  const index = records.findIndex(
    record => record && (sent.id !== undefined || containsValues(record, sent.body)),
  );
  const stored = records[index];
  if (!stored) return records.includes(undefined) ? undefined : false;

  const id = ids[index]!;
  const {body} = next ?? sent;
  if (sent.id !== undefined || serializeFormValues(body) !== serializeFormValues(sent.body)) {
    sent.id = id;
    const update = {plantId: id, body: withCreatedDate(mergeIntoRecord(stored, body))};
    const result = yield* call(() => updateCreatedRecord(handlers => editPlant({...update, ...handlers})));
    if (result !== true) return result;
  }
  return {id, name: body.station.name};
}

/** The service replaces the whole record, so the update also contains the stored values that are not in the form. */
const mergeIntoRecord = (stored: PlantDetailInfo, {station, finance, metering}: PlantBody): PlantBody => ({
  ...stored,
  station: {...stored.station, ...station},
  finance: {...stored.finance, ...finance},
  metering: {...stored.metering, ...metering},
});

export const createPlantOnce = makeIdempotent(
  ({body}: PlantCreation, handlers) => addPlant({body: withCreatedDate(body), ...handlers}),
  findCreatedPlant,
  ({formKey}) => formKey,
);

export const editPlantOnce = makeIdempotent(
  ({plantId, body}: {plantId: PlantId; body: PlantBody}, handlers) =>
    editPlant({plantId, body: withCreatedDate(body), ...handlers}),
  function* ({plantId, body}) {
    const stored = getData(yield* call(getPlantDetailInfo, {plantId, ...withoutErrorMessages}));
    return stored && serializeFormValues(stored) === serializeFormValues(body);
  },
);
