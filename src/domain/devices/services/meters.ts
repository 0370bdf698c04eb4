/** Requests for the configuration of meters and their current transformers (CTs). */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get, post} from '@/foundation/http/client';
import {expectList, expectRecord} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import type {DeviceId, PlantDeviceRecord} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';

type Meter = {plantId: PlantId; deviceId: DeviceId};

/** The configuration options that a meter supports. */
export type MeterSpecRecord = {ctSpec?: string; meterType?: string[] | null; defaultType?: string};

export type MeterCtRecord = {purpose: string | null; direction: string | null};
type CtName = 'ct1' | 'ct2' | 'ct3' | 'ct4' | 'ct5' | 'ct6';
type RatioName = 'currentRatioIn' | 'currentRatioOut' | 'currentRatioIn2' | 'currentRatioOut2';

/** The configuration of a meter. In a three-phase system, one CT entry and one ratio apply to three CTs each. */
export type MeterConfigRecord = {type?: string} & {[Name in CtName]?: MeterCtRecord | null} & {
  [Name in RatioName]?: string | number | null;
};

const {MAINTAIN} = ApiConfig.NGINX;

/** Returns the meters of a plant that are not configured yet. */
export const checkPlantHasMeterUnconfigured = ({plantId}: {plantId: PlantId}) =>
  get(MAINTAIN + path`/power/system/${plantId}/meter/unconfigured`, null, {
    expect: expectList<PlantDeviceRecord>,
  });

export const getMeterSpecification = ({plantId, deviceId}: Meter) =>
  get(MAINTAIN + path`/power/system/${plantId}/meter/${deviceId}/spec`, null, {
    expect: expectRecord<MeterSpecRecord>,
  });

/** The response can be empty for a meter that is not configured yet. */
export const getPlantMeterConfigData = ({plantId, deviceId, ...handlers}: Meter & ErrorHandlers) =>
  get(MAINTAIN + path`/power/system/${plantId}/meter/${deviceId}/config`, null, {
    ...handlers,
    expect: answer => expectRecord<MeterConfigRecord>(answer ?? {}),
  });

export const saveConfigMeter = (
  {plantId, deviceId, ...handlers}: Meter & ErrorHandlers,
  body: MeterConfigRecord,
) => post(MAINTAIN + path`/power/system/${plantId}/meter/${deviceId}/config`, body, handlers);
