/** What has to be out of the way before an account can be cancelled. */
import type {MessageKey} from '@/catalogue';
import type {LogoutConditionResult} from '@/domain/parties/services/accountService';

export type Condition = {
  title: MessageKey;
  description: MessageKey;
  /** Concerns only who leads an organisation. */
  isOfOrganisation: boolean;
  isUnmet: (result: LogoutConditionResult) => boolean;
};

const isFilled = (list: unknown) => Array.isArray(list) && list.length > 0;

export const conditions: readonly Condition[] = [
  {
    title: 'logout_account_tip_condition_1',
    description: 'logout_account_tip_condition_sub_1',
    isOfOrganisation: true,
    isUnmet: ({exisitStationOrgList}) => isFilled(exisitStationOrgList),
  },
  {
    title: 'logout_account_tip_condition_2',
    description: 'logout_account_tip_condition_sub_2',
    isOfOrganisation: true,
    isUnmet: ({exisitDeviceOrgList}) => isFilled(exisitDeviceOrgList),
  },
  {
    title: 'logout_account_tip_condition_3',
    description: 'logout_account_tip_condition_sub_3',
    isOfOrganisation: true,
    isUnmet: ({exisitGroupAndUserOrgList}) => isFilled(exisitGroupAndUserOrgList),
  },
  {
    title: 'logout_account_tip_condition_4',
    description: 'logout_account_tip_condition_sub_4',
    isOfOrganisation: false,
    isUnmet: ({exisitUserStationRel}) => exisitUserStationRel === true,
  },
];
