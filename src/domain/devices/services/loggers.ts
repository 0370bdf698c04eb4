/** Requests for data loggers by serial number: their configuration, their connection and their last message. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get, post} from '@/foundation/http/client';
import {expectRecord} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {GatewayConfigInfo, RawDeviceState} from '@/store/records/deviceRecord';

type Gateway<More = unknown> = ErrorHandlers & {gatewaySn: string} & More;

const {MAINTAIN, DEVICE, DEVICE_CONFIG} = ApiConfig.NGINX;

/** Returns the time of the last message from a data logger. `lastDate` is 0 if it has never sent one. */
export const getGatewayLastInfo = ({gatewaySn, ...handlers}: Gateway) =>
  get(DEVICE + path`/device/deviceMsg/${gatewaySn}`, null, {
    ...handlers,
    expect: expectRecord<{lastDate?: number | string | null}>,
  });

const createConfigurationRequest =
  (endpoint: '/mix/config/device' | '/mix/config/open/device') =>
  ({gatewaySn, isGetSimple = 0, ...handlers}: Gateway<{isGetSimple?: number}>) =>
    get(
      DEVICE_CONFIG + endpoint + path`/${gatewaySn}`,
      {isGetSimple},
      {...handlers, expect: expectRecord<GatewayConfigInfo>},
    );

export const getGatewayConfigInfo = createConfigurationRequest('/mix/config/device');
/** Also returns the configuration of data loggers that are not in a plant of the account. */
export const getGatewayConfigInfoByOpen = createConfigurationRequest('/mix/config/open/device');

export const getBatchGatewayConfigInfoByOpen = ({
  gatewaySnList,
  simple = true,
  bleMeshVersion = 0,
  ...handlers
}: ErrorHandlers & {gatewaySnList: string[]; simple?: boolean; bleMeshVersion?: number}) =>
  post(
    `${DEVICE_CONFIG}/mix/config/open/batch-device`,
    {simple, bleMeshVersion, deviceSns: gatewaySnList},
    handlers,
  );

export type CommQualityRecord = {
  deviceStatus?: RawDeviceState;
  communicateMode?: string | null;
  signalStrength?: string | null;
  simStatus?: string | null;
  /** Epoch seconds. */
  lastUpdateTime?: number | null;
  timeZone?: string | null;
};

export const getCommQualityCheckInfo = ({deviceSn}: {deviceSn: string}) =>
  get(MAINTAIN + path`/communicate/check/${deviceSn}`, null, {expect: expectRecord<CommQualityRecord>});

export const getCommQualityCheckInfoSolution = ({
  resultCode,
  language = getLanguageCode4API(),
}: {
  resultCode: number | string;
  language?: string;
}) => get(MAINTAIN + path`/communicate/getSolution/${resultCode}`, {language});

export const getSimStatus = ({sn, ...handlers}: ErrorHandlers & {sn: string}) =>
  get(
    '/sim/info-by-sn',
    {sn},
    {...handlers, hostKey: 'sim', expect: expectRecord<{showStatus?: string | number}>},
  );
