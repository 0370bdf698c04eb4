/** The data of the card that shows a data logger after the user has added it to a plant. */
import {parseGatewayCommMode} from '@/domain/devices/dataLoggers';
import {Constant} from '@/foundation/config/constant';
import {DeviceStatus, GatewayCommMode, GatewayCommModeType, SimCardStatus} from '@/foundation/enums';
import {findItem} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';
import {isRegionInChina} from '@/foundation/location/locality';
import {formatInZone} from '@/foundation/units/dateTime';
import type {DeviceId, PlantDeviceRecord, RawDeviceType} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';

export type CommModeType = (typeof GatewayCommModeType)[keyof typeof GatewayCommModeType];

export type GatewayInfo = {
  sn: string;
  plantId: PlantId;
  systemId?: PlantId;
  deviceId?: DeviceId;
  deviceType?: RawDeviceType;
  /**
   * The key of `DeviceStatus.NORMAL` or `DeviceStatus.OFFLINE`. Missing until the logger is in the plant's device
   * list.
   */
  status?: number;
  /** The connection types of the logger, such as "WiFi" or "GPRS/4G". */
  commMode: string;
  commModeType: CommModeType;
  signal: number;
  updateTime: string;
  /** Usually a key of `SimCardStatus`. Missing if the service returned no status. */
  simCardStatus?: number | string;
  /**
   * The first of the devices that send their data through the logger, and the number of these devices. Missing if
   * there are none.
   */
  subDevice?: {sn: string; count: number};
};

const {WIFI, GPRS, G_4, CDMA, WCDMA, NB_IOT} = GatewayCommMode;
const cellularModes = [GPRS, G_4, CDMA, WCDMA, NB_IOT].map(({key}) => key);

const getCommModeType = (mode: number): CommModeType =>
  mode === WIFI.key
    ? GatewayCommModeType.WIFI
    : cellularModes.includes(mode)
      ? GatewayCommModeType.CELLULAR
      : GatewayCommModeType.OTHER;

/**
 * Returns the names and the type of a data logger's connections. `communicationMode` lists their keys, such as "1,4".
 * If they have different types, the result is "Other", because there are no instructions for such a logger.
 */
export function parseCommModes(
  communicationMode?: string | null,
): Pick<GatewayInfo, 'commMode' | 'commModeType'> {
  const modes = (communicationMode ?? '').split(',').filter(Boolean).map(Number);
  const [commModeType = GatewayCommModeType.OTHER, ...others] = new Set(modes.map(getCommModeType));
  return commModeType === GatewayCommModeType.OTHER || others.length > 0
    ? {commMode: i18nt('plant_detail249'), commModeType: GatewayCommModeType.OTHER}
    : {commMode: modes.map(parseGatewayCommMode).join('/'), commModeType};
}

/** Returns the key of a SIM card status, which the service sends as text. An unknown status is returned unchanged. */
export const getSimCardStatusKey = (
  status: number | string | null | undefined,
): number | string | undefined => findItem(SimCardStatus, status)?.key ?? status ?? undefined;

export const parseSignalStrength = (strength: number | string | null | undefined): number =>
  Math.trunc(Number(strength)) || 0;

export const formatUpdateTime = (
  seconds: number | null | undefined,
  zone: string | null | undefined,
): string =>
  seconds && zone
    ? formatInZone(seconds, zone, Constant.DATE_FOMRATER.lastUpdateTimeShort)
    : Constant.NO_DATA_SHOW;

const normalizeSerialNumber = (sn: string | null | undefined) => (sn ?? '').replace(/\s/g, '').toLowerCase();

/**
 * Finds a data logger by its serial number or ID, or returns the first one if neither is given. Never returns a
 * different logger, because the user could delete it by mistake.
 */
export function findGateway(
  rows: PlantDeviceRecord[],
  {sn, deviceId}: {sn?: string | null; deviceId?: DeviceId | null},
): PlantDeviceRecord | undefined {
  if (!sn && deviceId == null) return rows[0];
  return (
    rows.find(row => Boolean(sn) && normalizeSerialNumber(row.deviceSn) === normalizeSerialNumber(sn)) ??
    rows.find(row => deviceId != null && String(row.deviceId) === String(deviceId))
  );
}

/** Returns the data of a logger that has been added, but is not in the plant's device list yet. */
export const createInitialGatewayInfo = (
  plantId: PlantId,
  sn: string,
  deviceId: DeviceId | null | undefined,
): GatewayInfo => ({
  sn,
  plantId,
  deviceId: deviceId ?? undefined,
  commMode: Constant.NO_DATA_SHOW,
  commModeType: GatewayCommModeType.OTHER,
  signal: 0,
  updateTime: Constant.NO_DATA_SHOW,
});

export const getGatewayStatusKey = (isReporting: boolean): number =>
  isReporting ? DeviceStatus.NORMAL.key : DeviceStatus.OFFLINE.key;

const MAX_WEAK_SIGNAL = 15;

/** The card shows the signal strength only if it is weak. */
export const isSignalVisible = (
  status: number | undefined,
  commModeType: CommModeType,
  signal: number,
): boolean =>
  status === DeviceStatus.NORMAL.key &&
  commModeType !== GatewayCommModeType.OTHER &&
  signal <= MAX_WEAK_SIGNAL;

const blockedSimCardStatuses: unknown[] = [
  SimCardStatus.NOT_ACTIVE,
  SimCardStatus.OVERDUE,
  SimCardStatus.WRITE_OFF,
].map(({key}) => key);

/**
 * The card shows the status of the SIM card only if this status explains why the data logger is offline. The service
 * provides SIM cards only in China.
 */
export const isSimCardStatusVisible = (
  orgRegionId: number | string | null | undefined,
  isPlantInChina: boolean,
  status: number | undefined,
  commModeType: CommModeType,
  simCardStatus: GatewayInfo['simCardStatus'],
): boolean =>
  isRegionInChina(orgRegionId) &&
  isPlantInChina &&
  status === DeviceStatus.OFFLINE.key &&
  commModeType === GatewayCommModeType.CELLULAR &&
  blockedSimCardStatuses.includes(simCardStatus);
