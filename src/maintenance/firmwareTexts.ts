/** Texts about firmware upgrades. */
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt, translateDynamicKey} from '@/foundation/i18n/i18n';
import {formatLastUpdate} from '@/foundation/units/dateTime';
import type {FirmwareOrder, UpgradeMode} from './services/firmwareService';

const {NO_DATA_SHOW} = Constant;

/** Formats a time in epoch milliseconds. `zone` is the name of a time zone, such as `Europe/Berlin`. */
export const formatOrderTime = (zone?: string | null, time?: number | string | null): string =>
  zone && time ? formatLastUpdate(Number(time) / 1000, zone) : NO_DATA_SHOW;

/** Returns the name of the firmware package. For the latest upgrade of a device, the service sends it as JSON text. */
export function getPackageName({extend}: FirmwareOrder): string {
  try {
    return JSON.parse(extend ?? '').firmwareName || NO_DATA_SHOW;
  } catch {
    return NO_DATA_SHOW;
  }
}

/** Returns the reason for an error code such as `573_FF05`, or "--" for an unknown code. */
export function parseeFirmwareUpdateErrorReason(error: FirmwareOrder['error']): string {
  const key = `firmware_update_error_${error}`;
  const text = translateDynamicKey(key);
  return text === key ? NO_DATA_SHOW : text;
}

const upgradeModes: Partial<Record<string, MessageKey>> = {
  UPGRADE_MODE_REMOTE: 'firmware_upgrade_remote_mode',
  UPGRADE_MODE_LOCAL: 'firmware_upgrade_local_mode',
};

/** Returns the name of an upgrade mode, or an empty text if the mode is unknown. */
export function getUpgradeModeTitle({code}: UpgradeMode): string {
  const title = upgradeModes[code];
  return title ? i18nt(title) : '';
}
