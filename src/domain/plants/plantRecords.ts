/** Requests that read and change the data of one plant, including its metering, its finances and the access to it. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get, post, postWithParams, remove} from '@/foundation/http/client';
import {expectBoolean, expectRecord, expectSuccess} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {PlantId} from '@/store/records/plantListRecord';
import type {PlantBasicInfo, PlantDetailInfo} from '@/store/records/plantRecord';

export type {PlantBasicInfo};

/** The data that the plant form saves. */
export type PlantBody = {station: {name?: string}; finance: object; metering: object};

type ForPlant<More = unknown> = ErrorHandlers & {plantId: PlantId} & More;

const {MAINTAIN, STATION} = ApiConfig.NGINX;
const PLANT = `${MAINTAIN}/station`;

export const getPlantBasicInfo = ({
  plantId,
  language = getLanguageCode4API(),
  ...handlers
}: ForPlant<{language?: string}>) =>
  get(PLANT + path`/${plantId}`, {language}, {...handlers, expect: expectRecord<PlantBasicInfo>});

/**
 * Rejects a response without `station`. The form saves the whole record, so an empty one would overwrite the plant's
 * data.
 */
function expectPlantDetail(response: unknown): PlantDetailInfo {
  const {station, ...more} = expectRecord<PlantDetailInfo>(response);
  return {station: expectRecord<PlantBasicInfo>(station), ...more};
}

export const getPlantDetailInfo = ({
  plantId,
  language = getLanguageCode4API(),
  ...handlers
}: ForPlant<{language?: string}>) =>
  get(
    PLANT + path`/${plantId}/detail`,
    {language},
    {
      ...handlers,
      expect: expectPlantDetail,
    },
  );

export const getPlantInfo = ({plantId, ...handlers}: ForPlant) =>
  get(STATION + path`/station/manage/${plantId}`, undefined, {
    ...handlers,
    expect: expectRecord<PlantBasicInfo>,
  });

export const checkIsAttentionPlant = ({plantId, ...handlers}: ForPlant) =>
  get(PLANT + path`/${plantId}/follow`, undefined, {...handlers, expect: expectBoolean});

/**
 * Accepts a response without data. The plant has been created in any case, and an error would make the user create a
 * duplicate.
 */
function expectNewPlant(response: unknown): Partial<{id: PlantId; name: string}> {
  const plant = expectSuccess(response);
  return typeof plant === 'object' && plant ? plant : {};
}

export const addPlant = ({body, ...handlers}: ErrorHandlers & {body: PlantBody}) =>
  post(PLANT, body, {...handlers, expect: expectNewPlant});

export const editPlant = ({plantId, body, ...handlers}: ForPlant<{body: PlantBody}>) =>
  post(PLANT + path`/${plantId}`, body, handlers);

export const deletePlant = ({plantIds, ...handlers}: ErrorHandlers & {plantIds: PlantId[]}) =>
  remove(PLANT, plantIds, handlers);

/**
 * How the service calculates the total of each energy flow. With "TOTAL_FROM_DEVICE_UPLOAD" it uses the total that
 * the devices report.
 */
export type PlantMetering = Partial<
  Record<
    | 'cumulativeElectricMethod'
    | 'electricityConsumptionMethod'
    | 'electricityPurchaseMethod'
    | 'gridInterconnectionMethod'
    | 'chargingElectricityMethod'
    | 'dischargeElectricityMethod',
    string
  >
>;

export const getPlantMetering = ({plantId, ...handlers}: ForPlant) =>
  get(PLANT + path`/${plantId}/metering`, undefined, {...handlers, expect: expectRecord<PlantMetering>});

export const modifyPlantMetering = ({plantId, body, ...handlers}: ForPlant<{body: PlantMetering}>) =>
  post(PLANT + path`/${plantId}/meteringMethod`, body, handlers);

export const getPlantFinance = ({plantId, ...handlers}: ForPlant) =>
  get(PLANT + path`/${plantId}/finance`, undefined, {
    ...handlers,
    expect: expectRecord<Record<string, unknown>>,
  });

export const getPlantOutPermissionInfo = ({plantId, ...handlers}: ForPlant) =>
  get(PLANT + path`/${plantId}/outRole`, undefined, handlers);

/** `relationId` is the relation that gives the organisation or the user access to the plant. */
type Release = ForPlant<{relationId: number | string}>;

export const releasePlant4B = ({plantId, relationId, ...handlers}: Release) =>
  remove(PLANT + path`/${plantId}/deleteRelated/business/${relationId}`, {}, handlers);

export const releasePlant4C = ({plantId, relationId, ...handlers}: Release) =>
  remove(PLANT + path`/${plantId}/deleteRelated/user/${relationId}`, {}, handlers);

export const updatePlantAuthorizeLimitedState = ({
  plantId,
  authOpen = true,
  ...handlers
}: ForPlant<{authOpen?: boolean}>) =>
  // As text, because the query string omits `false`.
  postWithParams(PLANT + path`/${plantId}/auth/config`, {authOpen: String(authOpen)}, {}, handlers);
