/**
 * Functions for device statuses, which the service sends as a number or as a word, and for their texts, icons and
 * colours.
 */
import {Constant} from '@/foundation/config/constant';
import {
  type DeviceAssociationStatusItem,
  DeviceStatus,
  type DeviceStatusItem,
  getDeviceStatusList,
} from '@/foundation/enums';
import {findItem} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';
import type {RawDeviceState} from '@/store/records/deviceRecord';
import {ColorPalette} from '@/theme/palette';

type States = readonly DeviceStatusItem[];

const DEFAULT_COLOR = '#CBCCD0';

/**
 * The parsers below share this lookup; `field` decides whether the state is compared with the keys
 * or the values of the items. An empty text matches nothing and never reaches `findItem`. An empty
 * `list` stands for the full list, so leaving it out does not mean that no status is allowed.
 */
const findStatus = (state: RawDeviceState, list: States, field: 'key' | 'value') =>
  state === '' ? undefined : findItem(list.length > 0 ? list : getDeviceStatusList(true), state, field);

/**
 * A status that is missing from a non-empty `list` becomes `INACTIVATED`, even if the full list
 * contains it.
 */
export const parseDeviceStatusByKey = (key: RawDeviceState, list: States = []): DeviceStatusItem =>
  findStatus(key, list, 'key') ?? DeviceStatus.INACTIVATED;

export const parseDeviceStatusByValue = (value: RawDeviceState, list: States = []): DeviceStatusItem =>
  findStatus(value, list, 'value') ?? DeviceStatus.INACTIVATED;

/**
 * Tries the keys first, then the values. The first step uses `findStatus` because
 * `parseDeviceStatusByKey` would already answer `INACTIVATED`, and the values would never be
 * tried.
 */
export const parseDeviceStatus = (state: RawDeviceState, list: States = []): DeviceStatusItem =>
  findStatus(state, list, 'key') ?? parseDeviceStatusByValue(state, list);

export const parseDeviceStatusDesc = (state: RawDeviceState): string => i18nt(parseDeviceStatus(state).title);
export const parseDeviceStatusIcon = (state: RawDeviceState): string => parseDeviceStatus(state).icon;
/**
 * With `||`, an empty colour is replaced as well as a missing one.
 */
export const parseDeviceStatusIconColor = (state: RawDeviceState): string =>
  parseDeviceStatus(state).iconColor || DEFAULT_COLOR;
export const parseDeviceStatusDotColor = (state: RawDeviceState): string =>
  parseDeviceStatus(state).dotColor || DEFAULT_COLOR;
export const parseDeviceStatusBgColor = (state: RawDeviceState): string =>
  parseDeviceStatus(state).bgColor || ColorPalette.deviceInactivatedBgColor;
export const parseGatewayStatusColor = (state: RawDeviceState): string =>
  parseDeviceStatus(state).gatewayColor || ColorPalette.offlineColor;

export const getAssociationStatusLabel = (item?: DeviceAssociationStatusItem | null): string =>
  item ? i18nt(item.title) : Constant.NO_DATA_SHOW;
