import {useEffect, useEffectEvent} from 'react';
import {BottomTabs} from '@/common/navigation/BottomTabs';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {initThirdSDK} from '@/common/phone/thirdSDK';
import {getLastViewPlantId} from '@/foundation/storage/signedInUser';
import {checkIsCanViewPlantList} from '@/rights/plantRights';
import {REQUEST_PUBLIC_SERVICES, UPDATE_LAST_VIEW_PLANT_ID, UPDATE_PUSH_INFO} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {getAllowedHomeTabs, getFirstHomeTab} from './homeTabs';
import {MissingAccountPage} from './MissingAccountPage';
import {reloadListsOnAccountViewChange} from './reloadListsOnAccountViewChange';
import {useIsAccountMissing} from './useIsAccountMissing';

/**
 * The home screen of a signed-in user, with the tabs that the permissions of the account allow. The parameter `screen`
 * is the name of the tab to open.
 */
export function HomeCard(_: ScreenProps<{screen?: string} | undefined>) {
  const rights = useAppSelector(state => state.permissionInfo);
  const isMissing = useIsAccountMissing();
  const mayViewPlants = checkIsCanViewPlantList(rights.accountType, rights.codeList);
  useHomeSetup();

  const tabs = getAllowedHomeTabs(rights).map(tab =>
    // Without permissions, the plant list would be empty. The other tabs show the data that can be loaded.
    isMissing && tab.name === 'Monitor' && !mayViewPlants ? {...tab, screen: () => MissingAccountPage} : tab,
  );
  return <BottomTabs tabs={tabs} initialRouteName={getFirstHomeTab(rights)} />;
}

/**
 * Requests notices, starts the push notifications and loads the plant that was opened last, once after each sign-in.
 */
function useHomeSetup() {
  const dispatch = useAppDispatch();

  const setUp = useEffectEvent(() => {
    dispatch({type: REQUEST_PUBLIC_SERVICES, payload: {isNeedCheckArea: false}});
    void initThirdSDK().then(() => dispatch({type: UPDATE_PUSH_INFO}));
    void getLastViewPlantId().then(payload => dispatch({type: UPDATE_LAST_VIEW_PLANT_ID, payload}));
  });
  useEffect(() => {
    setUp();
    return reloadListsOnAccountViewChange();
  }, []);
}
