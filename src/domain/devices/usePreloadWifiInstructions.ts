import {useEffect, useEffectEvent} from 'react';
import {Constant} from '@/foundation/config/constant';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {REQUEST_WIFI_INSTRUCTIONS} from '@/store/actionTypes';
import {useAppDispatch} from '@/store/hooks';

/** Loads the instructions that the native screen for the Wi-Fi configuration shows, before the user opens it. */
export function usePreloadWifiInstructions() {
  const dispatch = useAppDispatch();
  const load = useEffectEvent(() => {
    const scene = Constant.ONLINE_DOC_SCENE.WIFI_CONFIG;
    dispatch({type: REQUEST_WIFI_INSTRUCTIONS, payload: {scene, ...withoutErrorMessages}});
  });
  useEffect(() => load(), []);
}
