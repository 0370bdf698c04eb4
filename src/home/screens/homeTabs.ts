/** The tabs of the home screen, in their order. */
import type {ComponentType} from 'react';
import type {MessageKey} from '@/catalogue';
import {screen} from '@/common/navigation/rootStack';
import type {PermissionInfoState} from '@/store/slices/permissionInfo';
import {parseHomeInitialRouteName} from '@/foundation/enums/accountType';
import type {TabRight} from '@/home/tabRights';
import {MinePage} from '@/profile/screens/MinePage';
import type {IconName} from '@/ui/icons/Icon';

type HomeTab = {
  name: string;
  title: MessageKey;
  icon: IconName;
  chosenIcon: IconName;
  getComponent: () => ComponentType<any>;
  /** Without it the tab is everybody's. */
  isAllowed?: TabRight;
};

const homeTabs: HomeTab[] = [
  {
    name: 'Mine',
    title: 'home_tab_5',
    icon: 'case3-gray',
    chosenIcon: 'case3-blue',
    getComponent: screen(() => MinePage),
  },
];

type Rights = Pick<PermissionInfoState, 'accountType' | 'codeList'>;

export const findHomeTabs = ({accountType, codeList}: Rights): HomeTab[] =>
  homeTabs.filter(({isAllowed}) => !isAllowed || isAllowed(accountType, codeList));

/** The tab on which the home screen opens, and from which the phone's back button leaves the application. */
export function findFirstHomeTab(rights: Rights): string | undefined {
  const tabs = findHomeTabs(rights);
  const usual = parseHomeInitialRouteName(rights.accountType);
  return (tabs.find(({name}) => name === usual) ?? tabs[0])?.name;
}
