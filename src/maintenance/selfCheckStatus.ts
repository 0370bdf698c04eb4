/** The statuses of a self-check, which are also the filters for the list of self-checks. */
import type {MessageKey} from '@/catalogue';
import {createTable} from '@/foundation/enums/table';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import type {IconName} from '@/ui/icons/Icon';

export type SelfCheckStatusItem = {
  /** The number that the service uses. Missing in the filter for all self-checks. */
  readonly statusCode?: number;
  readonly title: MessageKey;
  readonly icon: IconName | '';
  readonly color: string;
};

export const SelfCheckStatus = createTable<SelfCheckStatusItem>()({
  ALL: {title: 'reducer_monitorList_360_1_2', icon: '', color: ''},
  CHECKING: {
    statusCode: 10,
    title: 'italy_check_status_ing',
    icon: 'in-progress',
    color: ThemePalette.themeColor,
  },
  SUCCESS: {
    statusCode: 20,
    title: 'italy_check_status_success',
    icon: 'prosperity',
    color: ColorPalette.f43CF7C,
  },
  FAIL: {statusCode: 30, title: 'italy_check_status_fail', icon: 'delete', color: ColorPalette.fD43030},
});

/** The filters, in the order of their menu. */
export const selfCheckStatuses: readonly SelfCheckStatusItem[] = Object.values(SelfCheckStatus);

/** Returns the status for a number from the service. An unknown number counts as failed. */
export const parseSelfCheckStatus = (statusCode: number | string): SelfCheckStatusItem =>
  selfCheckStatuses.find(one => one.statusCode === Number(statusCode)) ?? SelfCheckStatus.FAIL;
