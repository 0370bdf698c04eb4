import type {MessageKey} from '@/catalogue';
import type {LogoutConditionResult} from '@/domain/parties/services/accountService';

export type CancellationCondition = {
  title: MessageKey;
  description: MessageKey;
  /** True if the condition only applies to the administrator of an organisation. */
  isAdminOnly: boolean;
  isUnmet: (result: LogoutConditionResult) => boolean;
};

const isFilled = (list: unknown) => Array.isArray(list) && list.length > 0;

/** The conditions that an account has to meet before it can be deleted. */
export const cancellationConditions: readonly CancellationCondition[] = [
  {
    title: 'logout_account_tip_condition_1',
    description: 'logout_account_tip_condition_sub_1',
    isAdminOnly: true,
    isUnmet: ({exisitStationOrgList}) => isFilled(exisitStationOrgList),
  },
  {
    title: 'logout_account_tip_condition_2',
    description: 'logout_account_tip_condition_sub_2',
    isAdminOnly: true,
    isUnmet: ({exisitDeviceOrgList}) => isFilled(exisitDeviceOrgList),
  },
  {
    title: 'logout_account_tip_condition_3',
    description: 'logout_account_tip_condition_sub_3',
    isAdminOnly: true,
    isUnmet: ({exisitGroupAndUserOrgList}) => isFilled(exisitGroupAndUserOrgList),
  },
  {
    title: 'logout_account_tip_condition_4',
    description: 'logout_account_tip_condition_sub_4',
    isAdminOnly: false,
    isUnmet: ({exisitUserStationRel}) => exisitUserStationRel === true,
  },
];
