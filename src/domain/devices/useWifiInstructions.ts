/** Has the instructions fetched that go along when a data logger is put on a Wi-Fi network. */
import {useEffect, useEffectEvent} from 'react';
import {Constant} from '@/foundation/config/constant';
import {silently} from '@/foundation/http/silently';
import {REQUEST_WIFI_INSTRUCTIONS} from '@/store/actionTypes';
import {useAppDispatch} from '@/store/hooks';

export function useWifiInstructions() {
  const dispatch = useAppDispatch();
  const prepare = useEffectEvent(() => {
    const scene = Constant.ONLINE_DOC_SCENE.WIFI_CONFIG;
    dispatch({type: REQUEST_WIFI_INSTRUCTIONS, payload: {scene, ...silently}});
  });
  useEffect(() => prepare(), []);
}
