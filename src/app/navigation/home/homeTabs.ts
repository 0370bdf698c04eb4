/*
 * Defines the tabs of the home screen and decides which of them an account gets. The table holds a
 * permission check for the tabs that need one, and `getAllowedHomeTabs` runs these checks with the
 * account type and the permission codes. `getFirstHomeTab` chooses from that filtered list, so it
 * never names a tab that the same rights would hide.
 */
import type {BottomTab} from '@/common/navigation/BottomTabs';
import {lazyScreen} from '@/common/navigation/lazyScreen';
import {parseHomeInitialRouteName} from '@/foundation/enums/accountType';
import {MonitorListPage} from '@/home/screens/MonitorListPage';
import {MyAccountPage} from '@/profile/screens/MyAccountPage';
import {checkIsCanViewAlertList} from '@/rights/alertRights';
import type {PermissionCheck} from '@/rights/permissions';
import type {PermissionInfoState} from '@/store/slices/permissionInfo';
import {
  checkIsCanViewDevicePage,
  checkIsCanViewMonitorPage,
  checkIsCanViewOverviewPage,
} from './tabPermissions';

type HomeTab = BottomTab & {
  /** If missing, all accounts have the tab. */
  isAllowed?: PermissionCheck;
};

/** The tabs of the home screen, from left to right. */
export const homeTabs = {
  Overview: {
    screen: lazyScreen(() => import('@/home/screens/overview/OverviewPage').then(m => m.OverviewPage)),
    title: 'home_tab_3',
    icon: 'case4-gray',
    selectedIcon: 'case4-blue',
    isAllowed: checkIsCanViewOverviewPage,
  },
  Monitor: {
    // Imported statically, so the page is loaded together with this module, unlike the tabs that
    // use `lazyScreen`.
    screen: () => MonitorListPage,
    title: 'home_tab_1',
    icon: 'case-gray',
    selectedIcon: 'case1-blue',
    isAllowed: checkIsCanViewMonitorPage,
  },
  Device: {
    screen: lazyScreen(() => import('@/device/screens/DeviceListPage').then(m => m.DeviceListPage)),
    title: 'business_plate_2',
    icon: 'Device',
    selectedIcon: 'Device-p',
    isAllowed: checkIsCanViewDevicePage,
  },
  Alarm: {
    screen: lazyScreen(() => import('@/alert/screens/AlertListPage').then(m => m.AlertListPage)),
    title: 'home_tab_2',
    icon: 'case2-gray',
    selectedIcon: 'case2-blue',
    isAllowed: checkIsCanViewAlertList,
  },
  Mine: {
    // This tab has no `isAllowed`, so it passes the filter for all rights, and the list of allowed
    // tabs is never empty.
    screen: () => MyAccountPage,
    title: 'home_tab_5',
    icon: 'case3-gray',
    selectedIcon: 'case3-blue',
  },
} satisfies Record<string, HomeTab>;

type Rights = Pick<PermissionInfoState, 'accountType' | 'codeList'>;

/**
 * The result keeps the order of the table, because `Object.entries` returns such string keys in
 * the order in which they were written.
 */
export const getAllowedHomeTabs = ({accountType, codeList}: Rights) =>
  Object.entries<HomeTab>(homeTabs)
    .map(([name, tab]) => ({name, ...tab}))
    .filter(({isAllowed}) => !isAllowed || isAllowed(accountType, codeList));

/** Returns the tab that the home screen opens first. Only on this tab, the back button exits the application. */
export function getFirstHomeTab(rights: Rights): string | undefined {
  const tabs = getAllowedHomeTabs(rights);
  const defaultName = parseHomeInitialRouteName(rights.accountType);
  // The default tab of the account type counts only if it is allowed. If it were 'Overview' while
  // only Monitor and Mine are allowed, the result would be 'Monitor'.
  return (tabs.find(({name}) => name === defaultName) ?? tabs[0])?.name;
}
