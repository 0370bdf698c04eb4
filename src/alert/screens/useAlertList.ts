/** The alerts of all plants that the account sees, page by page. */
import {getCurrentTimezoneCode} from '@/common/phone/timeZone';
import type {AlertRecord} from '@/domain/alerts/alertService';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {AlarmStatusType, type AlarmStatusTypeItem} from '@/foundation/enums';
import {NativePushModule} from '@/foundation/platform/nativeModules';
import {REQUEST_PLANT_ALERT_LIST} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {usePagedList} from '@/ui/lists/usePagedList';

type AlertQuestion = {status?: AlarmStatusTypeItem; alertQueryName?: string};

export function useAlertList({status = AlarmStatusType.ALL, alertQueryName}: AlertQuestion) {
  const dispatch = useAppDispatch();
  const zone = useAppSelector(state => state.mine.organization?.timezone);

  const list = usePagedList<AlertRecord>({
    pageSize: ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    question: status.key,
    identify: ({id}) => id,
    load: (page, answer) => {
      const ask = (timeZone: string) =>
        dispatch({
          type: REQUEST_PLANT_ALERT_LIST,
          payload: {
            timeZone,
            status: status.key,
            alertQueryName,
            page,
            goNextCallback: (ok, alerts) => {
              answer(ok && alerts ? {rows: alerts.data, total: alerts.total} : undefined);
              // Who reads them needs no number on the application's icon any more.
              if (ok) void NativePushModule.clearBadge();
            },
          },
        });
      if (zone) ask(zone);
      else void getCurrentTimezoneCode(ask);
    },
  });
  return {zone, list};
}
