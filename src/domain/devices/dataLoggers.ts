/** What the service and the labels say of data loggers, in words that people read. */
import type {MessageKey} from '@/catalogue';
import {
  GatewayCommMode,
  GatewayNetConfigMode,
  SimCardStatus,
  type GatewayNetConfigModeItem,
} from '@/foundation/enums';
import {itemOf} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';

type Value = number | string | null | undefined;

/** Whether a logger can be put on a Wi-Fi network; its links are written with commas between them. */
export const checkGatewayIsCanConfig = (communicationMode: unknown): boolean =>
  typeof communicationMode === 'string' &&
  communicationMode.split(',').some(mode => mode.trim() === String(GatewayCommMode.WIFI.key));

/** Ethernet counts among the others. */
export function parseGatewayCommMode(mode: unknown): string {
  const item = Object.values(GatewayCommMode).find(({key}) => key === mode);
  return item && item !== GatewayCommMode.ETHERNET ? item.title : i18nt('plant_detail249');
}

export const parseSimCardStatus = (status: Value): string =>
  i18nt((itemOf(SimCardStatus, status)?.title ?? 'device207') as MessageKey);

export const parseGatewayNetConfigMode = (mode: Value): GatewayNetConfigModeItem =>
  itemOf(GatewayNetConfigMode, mode) ?? GatewayNetConfigMode.AP;

export const convertNetworkingConfig2ConfigType = (mode: Value): string =>
  parseGatewayNetConfigMode(mode).value;

/** A label holds the serial number, on some loggers followed by a comma and the password. */
export function parseGatewaySnAndPwdFromScanResult(label: string) {
  const [sn = '', loggerPwd = ''] = label.split(',');
  return {loggerSn: sn.replace(/[\u4E00-\u9FA5\s]/g, ''), loggerPwd};
}
