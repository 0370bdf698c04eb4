/** What the account may do in the plant of a device. Asked for where whoever opened the page did not know it. */
import {useEffect, useState} from 'react';
import type {DevicePageParams} from '@/domain/devices/openDevice';
import {REQUEST_PLANT_SIMPLE_INFO} from '@/store/actionTypes';
import {useAppDispatch} from '@/store/hooks';
import type {PlantId} from '@/store/plantListRecord';

type PlantRights = Pick<DevicePageParams, 'roleCode' | 'entityRel'>;

/** Nothing until it is known: without its limits everything would seem allowed. */
export function usePlantRights(
  plantId: PlantId | undefined,
  {plantId: openedFor, roleCode, entityRel}: DevicePageParams,
): PlantRights | undefined {
  const dispatch = useAppDispatch();
  const isKnown = Boolean(roleCode || entityRel) && String(openedFor) === String(plantId);
  const [answer, setAnswer] = useState<PlantRights & {of: PlantId}>();

  useEffect(() => {
    if (isKnown || plantId === undefined) return;
    dispatch({
      type: REQUEST_PLANT_SIMPLE_INFO,
      payload: {
        plantId,
        isShowLoading: false,
        goNextCallback: (ok, plant) => {
          if (ok) setAnswer({of: plantId, roleCode: plant?.roleCode, entityRel: plant?.entityRel});
        },
      },
    });
  }, [dispatch, isKnown, plantId]);

  if (isKnown) return {roleCode, entityRel};
  return answer && answer.of === plantId ? answer : undefined;
}
