/** The self-checks that were started, the latest first, in one state or in all. */
import {useState} from 'react';
import {REQUEST_SELF_CHECK_RECORDS} from '@/maintenance/selfCheckActions';
import {SelfCheckStatus, type SelfCheckStatusItem} from '@/maintenance/selfCheckStatus';
import type {SelfCheckRecord} from '@/maintenance/services/selfCheckService';
import {useAsk} from '@/store/useAsk';
import {usePagedList} from '@/ui/lists/usePagedList';

const PAGE_SIZE = 10;

export function useCheckRecords() {
  const ask = useAsk();
  const [status, setStatus] = useState(SelfCheckStatus.ALL);
  const {statusCode: checkStatus} = status;

  const list = usePagedList<SelfCheckRecord>({
    pageSize: PAGE_SIZE,
    question: checkStatus,
    identify: ({id}) => id,
    load: (page, answer) =>
      ask(REQUEST_SELF_CHECK_RECORDS, {page, size: PAGE_SIZE, checkStatus}, (ok, records) =>
        answer(ok && records ? {...records, rows: records.data} : undefined),
      ),
  });

  /** The same again loads them anew. */
  const choose = (chosen: SelfCheckStatusItem) => {
    if (chosen === status) list.onHeaderRefresh();
    else setStatus(chosen);
  };
  return {list, status, choose};
}
