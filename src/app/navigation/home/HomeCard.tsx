/** The home of whoever is signed in: the tabs at the foot of the screen, as the account's rights allow. */
import {useEffect, useEffectEvent} from 'react';
import {BottomTabs} from '@/common/navigation/BottomTabs';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {initThirdSDK} from '@/common/phone/thirdSDK';
import {getLastViewPlantId} from '@/foundation/storage/signedInUser';
import {checkIsCanViewPlantList} from '@/rights/plantRights';
import {REQUEST_PUBLIC_SERVICES, UPDATE_LAST_VIEW_PLANT_ID, UPDATE_PUSH_INFO} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {findFirstHomeTab, findHomeTabs} from './homeTabs';
import {MissingAccountPage} from './MissingAccountPage';
import {reloadForView} from './reloadForView';
import {useMissingAccount} from './useMissingAccount';

/** `screen` names the tab to open. */
export function HomeCard(_: ScreenProps<{screen?: string} | undefined>) {
  const rights = useAppSelector(state => state.permissionInfo);
  const isMissing = useMissingAccount();
  const mayViewPlants = checkIsCanViewPlantList(rights.accountType, rights.codeList);
  useArrival();

  const tabs = findHomeTabs(rights).map(tab =>
    // The other tabs show what they can. This one would be empty.
    isMissing && tab.name === 'Monitor' && !mayViewPlants ? {...tab, screen: () => MissingAccountPage} : tab,
  );
  return <BottomTabs tabs={tabs} initialRouteName={findFirstHomeTab(rights)} />;
}

/** What follows every sign-in, once. */
function useArrival() {
  const dispatch = useAppDispatch();

  const arrive = useEffectEvent(() => {
    dispatch({type: REQUEST_PUBLIC_SERVICES, payload: {isNeedCheckArea: false}});
    void initThirdSDK().then(() => dispatch({type: UPDATE_PUSH_INFO}));
    void getLastViewPlantId().then(payload => dispatch({type: UPDATE_LAST_VIEW_PLANT_ID, payload}));
  });
  useEffect(() => {
    arrive();
    return reloadForView();
  }, []);
}
