/** Pulling a tab of the plant's page down: loads the whole plant anew. Goes into the `PullToRefresh` of the tab. */
import {useEffect, useState} from 'react';
import {getPlantDetailData} from '@/plant/plantActions';
import {useAppDispatch, useAppSelector} from '@/store/hooks';

/** The answers come one after the other, and none is the last. */
const SHOWN_FOR = 1500;

export function useRefresh() {
  const dispatch = useAppDispatch();
  const plantId = useAppSelector(state => state.plantDetail.plantId);
  const [refreshing, setRefreshing] = useState(false);

  useEffect(() => {
    const timer = refreshing && setTimeout(() => setRefreshing(false), SHOWN_FOR);
    return () => clearTimeout(timer || undefined);
  }, [refreshing]);

  const onRefresh = () => {
    if (!plantId) return;
    setRefreshing(true);
    dispatch(getPlantDetailData(plantId));
  };
  return {refreshing, onRefresh};
}
