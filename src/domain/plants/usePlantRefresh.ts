import {useCallback, useEffect, useState} from 'react';
import {REQUEST_PLANT_DETAIL_DATA} from '@/store/actionTypes';
import {useAppDispatch} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';

/**
 * Milliseconds. The plant is reloaded by several requests, and none of them is always the last, so the spinner
 * disappears after a fixed time.
 */
const SPINNER_DURATION = 1500;

/** Returns the props for the `PullToRefresh` of a plant's page, which reloads the plant. */
export function usePlantRefresh(plantId: PlantId | null | undefined, spinnerDuration = SPINNER_DURATION) {
  const dispatch = useAppDispatch();
  const [refreshing, setRefreshing] = useState(false);

  useEffect(() => {
    const timer = refreshing && setTimeout(() => setRefreshing(false), spinnerDuration);
    return () => clearTimeout(timer || undefined);
  }, [refreshing, spinnerDuration]);

  // Memoized, because pages also pass it to `useFocusEffect`.
  const onRefresh = useCallback(() => {
    if (!plantId) return;
    setRefreshing(true);
    dispatch({type: REQUEST_PLANT_DETAIL_DATA, payload: {plantId}});
  }, [dispatch, plantId]);
  return {refreshing, onRefresh};
}
