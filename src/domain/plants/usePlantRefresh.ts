/** Loads an open plant anew, such as when its page is pulled down. Goes into the `PullToRefresh` of the page. */
import {useCallback, useEffect, useState} from 'react';
import {REQUEST_PLANT_DETAIL_DATA} from '@/store/actionTypes';
import {useAppDispatch} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';

/** The answers come one after the other, and none is the last: so the sign of it goes after this time. */
const SHOWN_FOR = 1500;

export function usePlantRefresh(plantId: PlantId | null | undefined, shownFor = SHOWN_FOR) {
  const dispatch = useAppDispatch();
  const [refreshing, setRefreshing] = useState(false);

  useEffect(() => {
    const timer = refreshing && setTimeout(() => setRefreshing(false), shownFor);
    return () => clearTimeout(timer || undefined);
  }, [refreshing, shownFor]);

  // The same one as long as the plant is, for pages that also refresh when they are seen again.
  const onRefresh = useCallback(() => {
    if (!plantId) return;
    setRefreshing(true);
    dispatch({type: REQUEST_PLANT_DETAIL_DATA, payload: {plantId}});
  }, [dispatch, plantId]);
  return {refreshing, onRefresh};
}
