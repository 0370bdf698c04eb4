/** The tabs of the plant page, in their order. */
import type {BottomTab} from '@/common/navigation/BottomTabs';
import {lazyScreen} from '@/common/navigation/lazyScreen';
import type {PermissionCheck} from '@/rights/permissions';
import {checkPlantIsCanViewAuthInfo, checkPlantIsCanViewDevice} from '@/rights/plantRights';
import type {RootState} from '@/store/rootReducer';
import {PlantSummaryPage} from './summary/PlantSummaryPage';
import {weatherScreen} from './weather/weatherScreen';

type PlantTab = BottomTab & {
  /** Checks the permission for the tab. Without this function, all accounts see the tab. */
  isAllowed?: PermissionCheck;
};

export const plantTabs = {
  PlantSummaryPage: {
    screen: () => PlantSummaryPage,
    title: 'all74',
    icon: 'Overview',
    selectedIcon: 'Overview-p',
  },
  PlantStatisticsDataPage: {
    screen: lazyScreen(() =>
      import('./statistics/PlantStatisticsDataPage').then(m => m.PlantStatisticsDataPage),
    ),
    title: 'all414',
    icon: 'Statistic',
    selectedIcon: 'Statistic-p',
  },
  PlantDevicePage: {
    screen: lazyScreen(() => import('./devices/PlantDevicePage').then(m => m.PlantDevicePage)),
    title: 'm1',
    icon: 'Device',
    selectedIcon: 'Device-p',
    isAllowed: checkPlantIsCanViewDevice,
  },
  PlantAuthorizationPage: {
    screen: lazyScreen(() => import('./access/PlantAuthorizationPage').then(m => m.PlantAuthorizationPage)),
    title: 'all331',
    icon: 'Authorization',
    selectedIcon: 'Authorization-p',
    isAllowed: checkPlantIsCanViewAuthInfo,
  },
} satisfies Record<string, PlantTab>;

/** Preloads the screens that users often open next. */
export function preloadNextScreens() {
  plantTabs.PlantStatisticsDataPage.screen.ahead();
  plantTabs.PlantDevicePage.screen.ahead();
  weatherScreen.ahead();
}

const tabs = Object.entries<PlantTab>(plantTabs).map(([name, tab]) => ({name, ...tab}));

/** Returns the tabs that the account may see for the open plant. */
export const getAllowedPlantTabs = ({
  permissionInfo: {accountType, codeList},
  plantDetail: {
    plantInfo: {roleCode, entityRel},
  },
}: RootState) =>
  tabs.filter(({isAllowed}) => !isAllowed || isAllowed(accountType, codeList, roleCode, entityRel));
