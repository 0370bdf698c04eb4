/** Requests for the measured values of a plant, and for the devices that it consists of. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {getPlantEnergyFilterList} from '@/foundation/enums';
import {type ErrorHandlers, get, post} from '@/foundation/http/client';
import {expectList, expectRecord, expectTexts} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import type {PlantEnergySavedInfo, PlantRealTimeInfo, PlantValue} from '@/store/records/plantEnergy';
import type {PlantId} from '@/store/records/plantListRecord';
import {anyRegionFilter, type PlantRegion} from './plantRegion';

type ForPlant<More = unknown> = ErrorHandlers & {plantId: PlantId} & More;
/** Some endpoints call the ID of the plant `systemId`. */
type ForSystem<More = unknown> = ErrorHandlers & {systemId: PlantId} & More;

const {MAINTAIN, STATION} = ApiConfig.NGINX;

export const getPlantRealTimeInfo = ({systemId, ...handlers}: ForSystem) =>
  get(MAINTAIN + path`/operating/system/${systemId}`, undefined, {
    ...handlers,
    expect: expectRecord<PlantRealTimeInfo>,
  });

/** Responds faster than `getPlantRealTimeInfo`, but with fewer values. */
export const getPlantRealTimeInfoFast = ({systemId, ...handlers}: ForSystem) =>
  get(MAINTAIN + path`/fast/system/${systemId}`, undefined, {
    ...handlers,
    expect: expectRecord<PlantRealTimeInfo>,
  });

export const getPlantRealTimeData = ({
  plantId,
  year,
  month,
  day,
  ...handlers
}: ForPlant<{year?: number; month?: number; day?: number}>) =>
  get(
    STATION + path`/station/statistic/current/flow/${plantId}`,
    {year, month, day},
    {
      ...handlers,
      expect: expectRecord<{
        installedCapacity?: PlantValue;
        stationCurrentDto?: PlantRealTimeInfo | null;
        /** Such as `generationValueDay`. */
        stationStatisticValueDto?: {[name: string]: PlantValue} | null;
      }>,
    },
  );

export const getPlantEnergySaving = ({
  region = anyRegionFilter,
  powerTypeList = getPlantEnergyFilterList(),
  systemId = '',
  tagId,
  year,
  ...handlers
}: ErrorHandlers & {
  region?: PlantRegion;
  powerTypeList?: string[];
  systemId?: PlantId;
  tagId?: number | string;
  year?: number;
}) =>
  post(
    `${MAINTAIN}/operating/station/generation/energy-saved`,
    {region, powerTypeList, systemId, tagId, year},
    {...handlers, expect: expectRecord<PlantEnergySavedInfo>},
  );

/** Returns the keys of the device types in the plant, such as "INVERTER". */
export const getPlantDeviceTypeFast = ({plantId, systemId, ...handlers}: ForPlant<{systemId?: PlantId}>) =>
  get(MAINTAIN + path`/fast/device/${plantId}/device-types`, {systemId}, {...handlers, expect: expectTexts});

export const getSubsystemStructure = ({plantId, ...handlers}: ForPlant) =>
  get(MAINTAIN + path`/operating/system/${plantId}/tree`, undefined, handlers);

export const getSubsystemBasicInfo = ({systemId, ...handlers}: ForSystem) =>
  get(MAINTAIN + path`/system/${systemId}`, undefined, handlers);

export const getPlantSummaryInfo = ({plantId, systemId, ...handlers}: ForPlant<{systemId?: PlantId}>) =>
  get(MAINTAIN + path`/operating/system/${plantId}/summary`, {systemId}, handlers);

/** Returns the micro-inverters, generators and switched loads of a plant, for its energy-flow diagram. */
export const getStoragePlantFlowInfo = ({plantId, ...handlers}: ForPlant) =>
  get(MAINTAIN + path`/power/system/${plantId}/micro/display`, undefined, handlers);

/** Returns the position of each solar module on the roof. */
export const getPlantLayoutInfo = ({plantId, systemId, ...handlers}: ForPlant<{systemId?: PlantId}>) =>
  get(MAINTAIN + path`/layout/${plantId}/layoutItem`, {systemId}, {...handlers, expect: expectList<object>});
