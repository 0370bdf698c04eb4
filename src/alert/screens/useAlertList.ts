/*
 * Connects a paged list to the alert request of the store, filtered by a status and a name. Each
 * page load first settles a time zone and then sends the request, whose callback hands the page
 * back to the list and clears the badge. The zone of the organisation is returned beside the list,
 * and may be undefined.
 */
import {getCurrentTimezoneCode} from '@/common/phone/timeZone';
import type {AlertRecord} from '@/domain/alerts/alertService';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {AlarmStatusType, type AlarmStatusTypeItem} from '@/foundation/enums';
import {NativePushModule} from '@/foundation/platform/nativeModules';
import {REQUEST_PLANT_ALERT_LIST} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useRequest} from '@/store/useRequest';
import {usePagedList} from '@/ui/lists/usePagedList';

type AlertFilter = {status?: AlarmStatusTypeItem; alertQueryName?: string};

/** Loads the alerts of all plants that the account can see, page by page. */
export function useAlertList({status = AlarmStatusType.ALL, alertQueryName = ''}: AlertFilter) {
  const request = useRequest();
  const zone = useAppSelector(state => state.mine.organization?.timezone);

  const list = usePagedList<AlertRecord>({
    pageSize: ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    queryKey: `${status.key} ${alertQueryName}`,
    keepsPreviousRows: true,
    identify: ({id}) => id,
    load: (page, onResult) => {
      const requestInZone = (timeZone: string) =>
        request(
          REQUEST_PLANT_ALERT_LIST,
          {timeZone, status: status.key, alertQueryName, page},
          (ok, alerts) => {
            // The list expects the records under `rows`. A failed request, or one without data,
            // passes `undefined` instead of a page.
            onResult(ok && alerts ? {...alerts, rows: alerts.data} : undefined);
            // The user now sees the alerts, so remove the number from the icon of the application.
            if (ok) void NativePushModule.clearBadge();
          },
        );
      // The zone of the organisation comes first. Without one, the request waits until
      // `getCurrentTimezoneCode` calls back with a zone.
      if (zone) requestInZone(zone);
      else void getCurrentTimezoneCode(requestInZone);
    },
  });
  return {zone, list};
}
