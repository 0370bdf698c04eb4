/** How far a self-check has come. The records are filtered by it. */
import type {MessageKey} from '@/catalogue';
import {tableOf} from '@/foundation/enums/table';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import type {IconName} from '@/ui/icons/Icon';

export type SelfCheckStatusItem = {
  /** None asks for all. */
  readonly statusCode?: number;
  readonly title: MessageKey;
  readonly icon: IconName | '';
  readonly color: string;
};

export const SelfCheckStatus = tableOf<SelfCheckStatusItem>()({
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

/** In the order in which they are offered. */
export const selfCheckStatuses: readonly SelfCheckStatusItem[] = Object.values(SelfCheckStatus);

/** What has neither begun nor succeeded has failed, also in a way that is not known here. */
export const parseSelfCheckStatus = (statusCode: number | string): SelfCheckStatusItem =>
  selfCheckStatuses.find(one => one.statusCode === Number(statusCode)) ?? SelfCheckStatus.FAIL;
