/** The tabs of the plant page, in their order. */
import type {BottomTab} from '@/common/navigation/BottomTabs';
import {fetched} from '@/common/navigation/fetched';
import type {RightCheck} from '@/rights/permissions';
import {checkPlantIsCanViewAuthInfo, checkPlantIsCanViewDevice} from '@/rights/plantRights';
import type {RootState} from '@/store/rootReducer';
import {PlantSummaryPage} from './summary/PlantSummaryPage';
import {weatherScreen} from './weather/weatherScreen';

type PlantTab = BottomTab & {
  /** Checks the permission for the tab. Without this function, all accounts see the tab. */
  isAllowed?: RightCheck;
};

export const plantTabs = {
  PlantSummaryPage: {
    screen: () => PlantSummaryPage,
    title: 'all74',
    icon: 'Overview',
    chosenIcon: 'Overview-p',
  },
  PlantStatisticsDataPage: {
    screen: fetched(() =>
      import('./statistics/PlantStatisticsDataPage').then(m => m.PlantStatisticsDataPage),
    ),
    title: 'all414',
    icon: 'Statistic',
    chosenIcon: 'Statistic-p',
  },
  PlantDevicePage: {
    screen: fetched(() => import('./devices/PlantDevicePage').then(m => m.PlantDevicePage)),
    title: 'm1',
    icon: 'Device',
    chosenIcon: 'Device-p',
    isAllowed: checkPlantIsCanViewDevice,
  },
  PlantAuthorizationPage: {
    screen: fetched(() => import('./access/PlantAuthorizationPage').then(m => m.PlantAuthorizationPage)),
    title: 'all331',
    icon: 'Authorization',
    chosenIcon: 'Authorization-p',
    isAllowed: checkPlantIsCanViewAuthInfo,
  },
} satisfies Record<string, PlantTab>;

/** Preloads the screens that users often open next. */
export function fetchAhead() {
  plantTabs.PlantStatisticsDataPage.screen.ahead();
  plantTabs.PlantDevicePage.screen.ahead();
  weatherScreen.ahead();
}

const tabs = Object.entries<PlantTab>(plantTabs).map(([name, tab]) => ({name, ...tab}));

/** Returns the tabs that the account may see for the open plant. */
export const findPlantTabs = ({
  permissionInfo: {accountType, codeList},
  plantDetail: {
    plantInfo: {roleCode, entityRel},
  },
}: RootState) =>
  tabs.filter(({isAllowed}) => !isAllowed || isAllowed(accountType, codeList, roleCode, entityRel));
