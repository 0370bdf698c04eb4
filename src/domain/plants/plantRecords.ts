/** The record of one plant, how it is metered, and who may do what with it. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, post, postWithParams, remove, type ErrorHandlers} from '@/foundation/http/client';
import {anything, flag, recordOf} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {PlantId} from '@/store/records/plantListRecord';
import type {PlantBasicInfo, PlantDetailInfo} from '@/store/records/plantRecord';

export type {PlantBasicInfo};

/** What the plant form sends and gets back. */
export type PlantBody = {station: {name?: string}; finance: object; metering: object};

type ForPlant<More = unknown> = ErrorHandlers & {plantId: PlantId} & More;

const {MAINTAIN, STATION} = ApiConfig.NGINX;
const PLANT = `${MAINTAIN}/station`;

export const getPlantBasicInfo = ({
  plantId,
  language = getLanguageCode4API(),
  ...handlers
}: ForPlant<{language?: string}>) =>
  get(PLANT + path`/${plantId}`, {language}, {...handlers, expect: recordOf<PlantBasicInfo>});

/** Whoever edited an empty record would replace the plant's own by it. */
function plantDetail(answer: unknown): PlantDetailInfo {
  const {station, ...more} = recordOf<PlantDetailInfo>(answer);
  return {station: recordOf<PlantBasicInfo>(station), ...more};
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
      expect: plantDetail,
    },
  );

export const getPlantInfo = ({plantId, ...handlers}: ForPlant) =>
  get(STATION + path`/station/manage/${plantId}`, undefined, {...handlers, expect: recordOf<PlantBasicInfo>});

export const checkIsAttentionPlant = ({plantId, ...handlers}: ForPlant) =>
  get(PLANT + path`/${plantId}/follow`, undefined, {...handlers, expect: flag});

/** Once the service has answered there is a plant, whatever it says of it. Another try would make a second one. */
function newPlant(answer: unknown): Partial<{id: PlantId; name: string}> {
  const plant = anything(answer);
  return typeof plant === 'object' && plant ? plant : {};
}

export const addPlant = ({body, ...handlers}: ErrorHandlers & {body: PlantBody}) =>
  post(PLANT, body, {...handlers, expect: newPlant});

export const editPlant = ({plantId, body, ...handlers}: ForPlant<{body: PlantBody}>) =>
  post(PLANT + path`/${plantId}`, body, handlers);

export const deletePlant = ({plantIds, ...handlers}: ErrorHandlers & {plantIds: PlantId[]}) =>
  remove(PLANT, plantIds, handlers);

/** How the service comes by the total of each flow; "TOTAL_FROM_DEVICE_UPLOAD" leaves it to the devices. */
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
  get(PLANT + path`/${plantId}/metering`, undefined, {...handlers, expect: recordOf<PlantMetering>});

export const modifyPlantMetering = ({plantId, body, ...handlers}: ForPlant<{body: PlantMetering}>) =>
  post(PLANT + path`/${plantId}/meteringMethod`, body, handlers);

export const getPlantFinance = ({plantId, ...handlers}: ForPlant) =>
  get(PLANT + path`/${plantId}/finance`, undefined, {...handlers, expect: recordOf<Record<string, unknown>>});

export const getPlantOutPermissionInfo = ({plantId, ...handlers}: ForPlant) =>
  get(PLANT + path`/${plantId}/outRole`, undefined, handlers);

/** The organisation, or the user, gives up what was granted by this relation. */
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
  // As text, because a query leaves out what is false.
  postWithParams(PLANT + path`/${plantId}/auth/config`, {authOpen: String(authOpen)}, {}, handlers);
