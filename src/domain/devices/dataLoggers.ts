/** Converts the service's values for data loggers, and the codes on their labels. */
import type {MessageKey} from '@/catalogue';
import {
  GatewayCommMode,
  GatewayNetConfigMode,
  type GatewayNetConfigModeItem,
  SimCardStatus,
} from '@/foundation/enums';
import {findItem} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';

type Value = number | string | null | undefined;

/** Returns whether a data logger has Wi-Fi. `communicationMode` lists the keys of its connections, such as "1,2". */
export const checkGatewayIsCanConfig = (communicationMode: unknown): boolean =>
  typeof communicationMode === 'string' &&
  communicationMode.split(',').some(mode => mode.trim() === String(GatewayCommMode.WIFI.key));

/** Returns the name of a connection, or "Other" for Ethernet and unknown connections. */
export function parseGatewayCommMode(mode: unknown): string {
  const item = Object.values(GatewayCommMode).find(({key}) => key === mode);
  return item && item !== GatewayCommMode.ETHERNET ? item.title : i18nt('plant_detail249');
}

export const parseSimCardStatus = (status: Value): string =>
  i18nt((findItem(SimCardStatus, status)?.title ?? 'device207') as MessageKey);

export const parseGatewayNetConfigMode = (mode: Value): GatewayNetConfigModeItem =>
  findItem(GatewayNetConfigMode, mode) ?? GatewayNetConfigMode.AP;

export const convertNetworkingConfig2ConfigType = (mode: Value): string =>
  parseGatewayNetConfigMode(mode).value;

/**
 * Splits the code on a data logger's label into serial number and password, which are separated by a comma. Some
 * labels have no password. Spaces and Chinese characters are removed from the serial number.
 */
export function parseGatewaySnAndPwdFromScanResult(label: string) {
  const [sn = '', loggerPwd = ''] = label.split(',');
  return {loggerSn: sn.replace(/[\u4E00-\u9FA5\s]/g, ''), loggerPwd};
}
