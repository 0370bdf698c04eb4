/** How far the upgrade of a device has come, and what its page shows of that. */
import type {MessageKey} from '@/catalogue';
import {itemOf} from '@/foundation/enums/items';
import {tableOf} from '@/foundation/enums/table';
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

export const FirmwareUpdateStatus = tableOf<FirmwareUpdateStatusItem>()({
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

/** What has begun and is not known to have ended goes on. */
export const parseeFirmwareUpdateStatus = (status: FirmwareOrder['status']): FirmwareUpdateStatusItem =>
  itemOf(FirmwareUpdateStatus, status) ?? UPDATING;

export type FirmwareUpdateFilterItem = {
  /** What the log is asked for. */
  readonly value: string;
  readonly title: MessageKey;
};

/** In the order in which the log offers them. */
export const FirmwareUpdateFilterStatus = tableOf<FirmwareUpdateFilterItem>()({
  ALL: {value: '', title: 'firmware_all'},
  SUCCESS: {value: '666', title: 'firmware_update_status_success'},
  FAIL: {value: '500', title: 'firmware_update_status_fail'},
  UPDATING: {value: '300', title: 'firmware_update_updating'},
  SENDING: {value: '100', title: 'firmware_update_sending'},
  STOP: {value: '400', title: 'firmware_update_stop'},
});

/** The latest upgrade of a device, if it ever had one. */
export type LastUpgrade = {
  order?: FirmwareOrder;
  /** It was started on this phone, and the user has not seen yet how it ended. */
  isAwaited: boolean;
};

/** An upgrade that somebody else has started shows while it runs, but not how it ended. */
export function stageOf({order, isAwaited}: LastUpgrade): 'ready' | 'running' | 'ended' {
  const status = itemOf(FirmwareUpdateStatus, order?.status);
  if (status === WAITING || status === SENDING || status === UPDATING) return 'running';
  return isAwaited && (status === SUCCESS || status === FAIL) ? 'ended' : 'ready';
}
