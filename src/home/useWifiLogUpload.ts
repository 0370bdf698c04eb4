/**
 * Hands the records of Wi-Fi configurations, which the native part of Android keeps, to the service: once when the
 * page opens, and again when the native part has new ones.
 */
import {useEffect, useEffectEvent} from 'react';
import {nativeEvents, WifiLogModule} from '@/foundation/platform/nativeModules';
import {UPLOAD_GATEWAY_CONFIG_LOG} from '@/store/actionTypes';
import {useAppDispatch} from '@/store/hooks';

const MOST_RECORDS = 80;
/** The records are still being written when they are announced. */
const WRITING_TIME = 3000;

/** Of two open pages only one has to listen for new records. */
export function useWifiLogUpload(isListening: boolean) {
  const dispatch = useAppDispatch();

  const upload = useEffectEvent(async () => {
    const logs = await WifiLogModule.readLog(MOST_RECORDS).catch(() => []);
    if (!Array.isArray(logs) || logs.length === 0) return;
    const ids = logs.map(({id}) => id);
    dispatch({
      type: UPLOAD_GATEWAY_CONFIG_LOG,
      payload: {logs, goNextCallback: ok => void (ok && WifiLogModule.removeLog(ids))},
    });
  });

  useEffect(() => {
    void upload();
    if (!isListening) return;
    return nativeEvents.addListener('Quorvane_Config', ({deviceConfig}) => {
      if (deviceConfig === 'uploadLog') setTimeout(() => void upload(), WRITING_TIME);
    });
  }, [isListening]);
}
