/** The statuses of a firmware upgrade, and how the firmware pages show them. */
import type {MessageKey} from '@/catalogue';
import {findItem} from '@/foundation/enums/items';
import {createTable} from '@/foundation/enums/table';
import type {FirmwareOrder} from './services/firmwareService';

export type FirmwareUpdateStatusItem = {
  readonly key: number;
  readonly title: MessageKey;
  readonly textColor: string;
  readonly backgroundColor: string;
};

const running = {
  title: 'firmware_update_updating',
  textColor: '#FCA837',
  backgroundColor: '#FFF3E4',
} as const;

export const FirmwareUpdateStatus = createTable<FirmwareUpdateStatusItem>()({
  WAITING: {key: 0, ...running},
  SENDING: {
    key: 100,
    title: 'firmware_update_sending',
    textColor: '#2F72FA',
    backgroundColor: '#E0EAFF',
  },
  UPDATING: {key: 300, ...running},
  SUCCESS: {
    key: 666,
    title: 'firmware_update_success',
    textColor: '#3DC5A5',
    backgroundColor: '#E1F6F1',
  },
  FAIL: {key: 500, title: 'firmware_update_fail', textColor: '#FD5E55', backgroundColor: '#FEE6E5'},
  STOP: {key: 400, title: 'firmware_update_stop', textColor: '#858894', backgroundColor: '#EDEDEF'},
});

const {WAITING, SENDING, UPDATING, SUCCESS, FAIL} = FirmwareUpdateStatus;

/** Returns the status to show. An upgrade with an unknown status is shown as running. */
export const parseeFirmwareUpdateStatus = (status: FirmwareOrder['status']): FirmwareUpdateStatusItem =>
  findItem(FirmwareUpdateStatus, status) ?? UPDATING;

export type FirmwareUpdateFilterItem = {
  /** The `status` parameter of the log request. Empty for all upgrades. */
  readonly value: string;
  readonly title: MessageKey;
};

/** The filters of the upgrade log, in the order of their menu. */
export const FirmwareUpdateFilterStatus = createTable<FirmwareUpdateFilterItem>()({
  ALL: {value: '', title: 'firmware_all'},
  SUCCESS: {value: '666', title: 'firmware_update_status_success'},
  FAIL: {value: '500', title: 'firmware_update_status_fail'},
  UPDATING: {value: '300', title: 'firmware_update_updating'},
  SENDING: {value: '100', title: 'firmware_update_sending'},
  STOP: {value: '400', title: 'firmware_update_stop'},
});

/** The latest upgrade of a device. `order` is missing if the device has never been upgraded. */
export type LastUpgrade = {
  order?: FirmwareOrder;
  /** The upgrade was started on this phone, and the user has not seen its result yet. */
  isTracked: boolean;
};

/**
 * Returns what the firmware page shows: the form for a new upgrade, the progress of the running one, or the result of
 * the last one. Results of upgrades that were started elsewhere are not shown.
 */
export function getUpgradeStage({order, isTracked}: LastUpgrade): 'ready' | 'running' | 'ended' {
  const status = findItem(FirmwareUpdateStatus, order?.status);
  if (status === WAITING || status === SENDING || status === UPDATING) return 'running';
  return isTracked && (status === SUCCESS || status === FAIL) ? 'ended' : 'ready';
}
