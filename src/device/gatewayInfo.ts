/** A data logger as its card shows it after it has been added: whether it reports, how, and what it has found. */
import {parseGatewayCommMode} from '@/domain/devices/dataLoggers';
import {Constant} from '@/foundation/config/constant';
import {DeviceStatus, GatewayCommMode, GatewayCommModeType, SimCardStatus} from '@/foundation/enums';
import {itemOf} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';
import {isRegionInChina} from '@/foundation/location/locality';
import {timeInZone} from '@/foundation/units/dateTime';
import type {DeviceId, DeviceKind, PlantDeviceRecord} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';

export type CommModeType = (typeof GatewayCommModeType)[keyof typeof GatewayCommModeType];

export type GatewayInfo = {
  sn: string;
  plantId: PlantId;
  systemId?: PlantId;
  deviceId?: DeviceId;
  deviceType?: DeviceKind;
  /** The key of "normal" or of "offline". Absent while nobody has reported either. */
  status?: number;
  /** Every link of the logger, as people read it. */
  commMode: string;
  commModeType: CommModeType;
  signal: number;
  updateTime: string;
  /** Absent while the SIM service does not know. */
  simCardStatus?: number | string;
  /** Absent while it has found none. */
  subDevice?: {sn: string; count: number};
};

const {WIFI, GPRS, G_4, CDMA, WCDMA, NB_IOT} = GatewayCommMode;
const cellularModes = [GPRS, G_4, CDMA, WCDMA, NB_IOT].map(({key}) => key);

const classOf = (mode: number): CommModeType =>
  mode === WIFI.key
    ? GatewayCommModeType.WIFI
    : cellularModes.includes(mode)
      ? GatewayCommModeType.CELLULAR
      : GatewayCommModeType.OTHER;

/** Links of more than one class are none that an installer could be guided through. */
export function linksOf(communicationMode?: string | null): Pick<GatewayInfo, 'commMode' | 'commModeType'> {
  const modes = (communicationMode ?? '').split(',').filter(Boolean).map(Number);
  const [commModeType = GatewayCommModeType.OTHER, ...others] = new Set(modes.map(classOf));
  return commModeType === GatewayCommModeType.OTHER || others.length > 0
    ? {commMode: i18nt('plant_detail249'), commModeType: GatewayCommModeType.OTHER}
    : {commMode: modes.map(parseGatewayCommMode).join('/'), commModeType};
}

/** The service writes the states of SIM cards as texts. One that is new stays as it is. */
export const simStatusOf = (status: number | string | null | undefined): number | string | undefined =>
  itemOf(SimCardStatus, status)?.key ?? status ?? undefined;

export const signalOf = (strength: number | string | null | undefined): number =>
  Math.trunc(Number(strength)) || 0;

export const reportedAt = (seconds: number | null | undefined, zone: string | null | undefined): string =>
  seconds && zone
    ? timeInZone(seconds, zone, Constant.DATE_FOMRATER.lastUpdateTimeShort)
    : Constant.NO_DATA_SHOW;

const plainly = (sn: string | null | undefined) => (sn ?? '').replace(/\s/g, '').toLowerCase();

/** The logger that is meant, and never another one in its place. Without a number and an id it is the first. */
export function findGateway(
  rows: PlantDeviceRecord[],
  {sn, deviceId}: {sn?: string | null; deviceId?: DeviceId | null},
): PlantDeviceRecord | undefined {
  if (!sn && deviceId == null) return rows[0];
  return (
    rows.find(row => Boolean(sn) && plainly(row.deviceSn) === plainly(sn)) ??
    rows.find(row => deviceId != null && String(row.deviceId) === String(deviceId))
  );
}

/** A logger that has been added, before the plant's list knows it. */
export const unlistedGateway = (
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

/** A state beside those that report. */
export const gatewayStatusOf = (isReporting: boolean): number =>
  isReporting ? DeviceStatus.NORMAL.key : DeviceStatus.OFFLINE.key;

const WEAK_SIGNAL = 15;

export const isSignalVisible = (
  status: number | undefined,
  commModeType: CommModeType,
  signal: number,
): boolean =>
  status === DeviceStatus.NORMAL.key && commModeType !== GatewayCommModeType.OTHER && signal <= WEAK_SIGNAL;

const blockedCards: unknown[] = [
  SimCardStatus.NOT_ACTIVE,
  SimCardStatus.OVERDUE,
  SimCardStatus.WRITE_OFF,
].map(({key}) => key);

/** The service sells SIM cards in China alone, to organisations there for plants there. */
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
  blockedCards.includes(simCardStatus);
