/*
 * Combines the selected status and a reload counter into the key of a paged list, and requests
 * each page through the store. Changing the filter or restarting raises the counter, so the key
 * changes even if the status stays the same: "20 1" becomes "20 2".
 */
import {useState} from 'react';
import {REQUEST_SELF_CHECK_RECORDS} from '@/maintenance/selfCheckActions';
import {SelfCheckStatus, type SelfCheckStatusItem} from '@/maintenance/selfCheckStatus';
import type {SelfCheckRecord} from '@/maintenance/services/selfCheckService';
import {useRequest} from '@/store/useRequest';
import {usePagedList} from '@/ui/lists/usePagedList';

const PAGE_SIZE = 10;

/** Loads the self-checks page by page, the latest first, and filters them by status. */
export function useSelfCheckRecords() {
  const request = useRequest();
  const [{status, reloadCount}, setQuery] = useState({status: SelfCheckStatus.ALL, reloadCount: 0});
  const {statusCode: checkStatus} = status;

  // `checkStatus` is undefined for the filter ALL, so that request names no status.
  const list = usePagedList<SelfCheckRecord>({
    pageSize: PAGE_SIZE,
    queryKey: `${checkStatus} ${reloadCount}`,
    identify: ({id}) => id,
    // Undefined tells the list that the page could not be loaded, which differs from a page with
    // empty `rows`.
    load: (page, onResult) =>
      request(REQUEST_SELF_CHECK_RECORDS, {page, size: PAGE_SIZE, checkStatus}, (ok, records) =>
        onResult(ok && records ? {...records, rows: records.data} : undefined),
      ),
  });

  return {
    list,
    status,
    /** Selects a filter. Selecting the current one again reloads the list. */
    selectStatus: (chosen: SelfCheckStatusItem) => setQuery({status: chosen, reloadCount: reloadCount + 1}),
    restart: () => setQuery(before => ({...before, reloadCount: before.reloadCount + 1})),
  };
}
