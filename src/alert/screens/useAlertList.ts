/** The alerts of all plants that the account sees, page by page. */
import {getCurrentTimezoneCode} from '@/common/phone/timeZone';
import type {AlertRecord} from '@/domain/alerts/alertService';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {AlarmStatusType, type AlarmStatusTypeItem} from '@/foundation/enums';
import {NativePushModule} from '@/foundation/platform/nativeModules';
import {REQUEST_PLANT_ALERT_LIST} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useAsk} from '@/store/useAsk';
import {usePagedList} from '@/ui/lists/usePagedList';

type AlertQuestion = {status?: AlarmStatusTypeItem; alertQueryName?: string};

export function useAlertList({status = AlarmStatusType.ALL, alertQueryName = ''}: AlertQuestion) {
  const ask = useAsk();
  const zone = useAppSelector(state => state.mine.organization?.timezone);

  const list = usePagedList<AlertRecord>({
    pageSize: ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    question: `${status.key} ${alertQueryName}`,
    keepsRows: true,
    identify: ({id}) => id,
    load: (page, answer) => {
      const askIn = (timeZone: string) =>
        ask(REQUEST_PLANT_ALERT_LIST, {timeZone, status: status.key, alertQueryName, page}, (ok, alerts) => {
          answer(ok && alerts ? {...alerts, rows: alerts.data} : undefined);
          // Who reads them needs no number on the application's icon any more.
          if (ok) void NativePushModule.clearBadge();
        });
      if (zone) askIn(zone);
      else void getCurrentTimezoneCode(askIn);
    },
  });
  return {zone, list};
}
