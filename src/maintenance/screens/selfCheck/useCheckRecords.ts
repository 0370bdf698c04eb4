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
  // The filter and the counter share one state, so a choice changes both in one update and yields
  // one new question.
  const [{status, turn}, setQuestion] = useState({status: SelfCheckStatus.ALL, turn: 0});
  const {statusCode: checkStatus} = status;

  // Every counter value makes another question: choosing status 10 when the turn is 2 gives "10
  // 3", even if 10 was already chosen.
  const list = usePagedList<SelfCheckRecord>({
    pageSize: PAGE_SIZE,
    question: `${checkStatus} ${turn}`,
    identify: ({id}) => id,
    // A failed or empty response reaches the list as undefined; otherwise the records in `data`
    // are passed on as `rows`.
    load: (page, answer) =>
      ask(REQUEST_SELF_CHECK_RECORDS, {page, size: PAGE_SIZE, checkStatus}, (ok, records) =>
        answer(ok && records ? {...records, rows: records.data} : undefined),
      ),
  });

  return {
    list,
    status,
    /** The same again loads them anew. */
    choose: (chosen: SelfCheckStatusItem) => setQuestion({status: chosen, turn: turn + 1}),
    // Keeps the filter and counts up from the latest state, not from the values of this render.
    beginAnew: () => setQuestion(before => ({...before, turn: before.turn + 1})),
  };
}
