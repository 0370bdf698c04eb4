/*
 * Runs an alert search: the search page supplies the keyword, and its render function turns that
 * keyword into a result list.
 */
import type {Navigation, ScreenProps} from '@/common/navigation/rootStack';
import {SearchPage} from '@/common/screens/search/SearchPage';
import {AlertList} from '@/domain/alerts/AlertList';
import {useOpenAlert} from '@/domain/alerts/useOpenAlert';
import {i18nt} from '@/foundation/i18n/i18n';
import {Storage} from '@/foundation/storage/storage';
import {useAlertList} from './useAlertList';

/** Searches active and resolved alerts by name. */
export const AlarmSearchPage = ({navigation}: ScreenProps) => (
  <SearchPage historyKey={Storage.ALERT_LIST_SEARCH_HISTORY} placeholder={i18nt('alertsearchpage_1')}>
    {keyword => <FoundAlerts keyword={keyword} navigation={navigation} />}
  </SearchPage>
);

function FoundAlerts({keyword, navigation}: {keyword: string; navigation: Navigation}) {
  // The zone comes back with the list and goes on to both the press handler and the rows, so the
  // results and the alert opened from them use the same value.
  const {zone, list} = useAlertList({alertQueryName: keyword});
  const openAlert = useOpenAlert(navigation, {zone});
  return (
    <AlertList
      {...list}
      zone={zone}
      keyword={keyword}
      onPressAlert={openAlert}
      keyboardShouldPersistTaps="handled"
    />
  );
}
