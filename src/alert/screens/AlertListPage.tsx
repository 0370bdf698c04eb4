/*
 * Ties the selected status tab to one alert query: the tab index picks a status, the status goes
 * to the list hook, and the result is spread into the list view. Reloads come from two sources,
 * the hook for stale lists and an app event, and the event also changes the query key. A single
 * permission check controls both the header button and the tip below the active alerts, which lead
 * to the same settings page.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import {HeaderBar} from '@/common/navigation/HeaderBar';
import {HeaderIconButton} from '@/common/navigation/HeaderIconButton';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useReloadStaleList} from '@/common/navigation/useReloadStaleList';
import {checkAndRequestPermissionNotifications} from '@/common/phone/permissions';
import {getAlertStatusTabList, getAlertStatusTabTitleList} from '@/domain/alerts/alertLevelsAndStatuses';
import {AlertList} from '@/domain/alerts/AlertList';
import {useOpenAlert} from '@/domain/alerts/useOpenAlert';
import {Constant} from '@/foundation/config/constant';
import {AlarmStatusType} from '@/foundation/enums';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkAlertIsCanNotifySet} from '@/rights/alertRights';
import {EVENT_UPDATE_PLANT_ALERT} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ScrollTabBar} from '@/ui/widgets/ScrollTabBar';
import {NotificationTip} from './NotificationTip';
import {useAlertList} from './useAlertList';

/**
 * The tab index is a position in this array, so its order must match the titles that the tab bar
 * gets from getAlertStatusTabTitleList.
 */
const statuses = getAlertStatusTabList();

/** The "Alarm" tab: lists the alerts of all plants that the account can see. */
export function AlertListPage({navigation}: ScreenProps) {
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  // Looks up the position of ING instead of using a fixed number, so the initial tab stays the
  // same if the tabs are reordered.
  const [index, setIndex] = useState(statuses.indexOf(AlarmStatusType.ING));
  const {zone, list} = useAlertList({status: statuses[index]});
  const openAlert = useOpenAlert(navigation, {zone});

  const canSetNotifications = checkAlertIsCanNotifySet(accountType, codeList);
  const openSettings = () => navigateByMerge(navigation, 'AlarmNotificationSettingPage');

  useEffect(() => {
    // Asks once per mount, and only where a JPUSH key is configured. Rendering does not wait for
    // the answer.
    if (Constant.JPUSH.APP_KEY) void checkAndRequestPermissionNotifications();
  }, []);
  useReloadStaleList(list.refreshState, list.reload);

  // When the user opens a notification, or switches between the personal and the organisation view, load the list again
  // and scroll to its top, where the newest alerts are.
  const [reloadCount, setReloadCount] = useState(0);
  // An effect event reads the reloadCount and list of the latest render, so the count goes from 0
  // to 1 to 2 although the listener is registered once. The count is part of the queryKey, which
  // therefore changes with each event even when the status stays the same.
  const reloadFromTop = useEffectEvent(() => {
    setReloadCount(reloadCount + 1);
    list.onHeaderRefresh();
  });
  // The return value of addListener serves as the cleanup of the effect, which React runs on
  // unmount.
  useEffect(() => appEventEmitter.addListener(EVENT_UPDATE_PLANT_ALERT, () => reloadFromTop()), []);

  return (
    <View style={CommonStyles.container}>
      <HeaderBar
        hasBackButton={false}
        title={i18nt('buchong_36')}
        right={
          canSetNotifications && (
            <HeaderIconButton icon="reminder" label={i18nt('plant_alert81')} onPress={openSettings} />
          )
        }
      />
      <ScrollTabBar
        data={getAlertStatusTabTitleList()}
        activeIndex={index}
        onChange={setIndex}
        showBoxDivider
      />
      <AlertList
        {...list}
        queryKey={`${list.queryKey} ${reloadCount}`}
        zone={zone}
        showsLevelText={checkAccountIsBusiness(accountType)}
        onPressAlert={openAlert}
        footerComponent={
          canSetNotifications &&
          statuses[index] === AlarmStatusType.ING &&
          list.data.length > 0 && <NotificationTip onPress={openSettings} />
        }
      />
    </View>
  );
}
