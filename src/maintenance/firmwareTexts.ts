/** What the cards and the log say of an upgrade. */
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nComposed, i18nt} from '@/foundation/i18n/i18n';
import {lastUpdateInZone} from '@/foundation/units/dateTime';
import type {FirmwareOrder, UpgradeMode} from './services/firmwareService';

const {NO_DATA_SHOW} = Constant;

/** The order service counts milliseconds. */
export const formatOrderTime = (zone?: string | null, time?: number | string | null): string =>
  zone && time ? lastUpdateInZone(Number(time) / 1000, zone) : NO_DATA_SHOW;

/** The latest order has the name of its package in a text that holds JSON. */
export function packageNameOf({extend}: FirmwareOrder): string {
  try {
    return JSON.parse(extend ?? '').firmwareName || NO_DATA_SHOW;
  } catch {
    return NO_DATA_SHOW;
  }
}

/** Why an upgrade failed. */
export function parseeFirmwareUpdateErrorReason(error: FirmwareOrder['error']): string {
  const key = `firmware_update_error_${error}`;
  const text = i18nComposed(key);
  return text === key ? NO_DATA_SHOW : text;
}

const upgradeModes: Partial<Record<string, MessageKey>> = {
  UPGRADE_MODE_REMOTE: 'firmware_upgrade_remote_mode',
  UPGRADE_MODE_LOCAL: 'firmware_upgrade_local_mode',
};

/** Empty for a way that is new. */
export function upgradeModeTitle({code}: UpgradeMode): string {
  const title = upgradeModes[code];
  return title ? i18nt(title) : '';
}
