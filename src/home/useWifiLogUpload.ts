import {useEffect, useEffectEvent} from 'react';
import {nativeEvents, WifiLogModule} from '@/foundation/platform/nativeModules';
import {UPLOAD_GATEWAY_CONFIG_LOG} from '@/store/actionTypes';
import {useAppDispatch} from '@/store/hooks';

const MAX_RECORDS = 80;
/** Milliseconds. The native module sends its event while it is still writing the new records. */
const UPLOAD_DELAY = 3000;

/**
 * Uploads the log of Wi-Fi configurations, which the native part of the Android app writes: once when the screen
 * opens and, if `isListening` is true, whenever there are new records. Uploaded records are deleted from the phone.
 * Organisation accounts have two tabs with this hook, of which only one listens: otherwise both would upload the same
 * records.
 */
export function useWifiLogUpload(isListening: boolean) {
  const dispatch = useAppDispatch();

  const upload = useEffectEvent(async () => {
    const logs = await WifiLogModule.readLog(MAX_RECORDS).catch(() => []);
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
      if (deviceConfig === 'uploadLog') setTimeout(() => void upload(), UPLOAD_DELAY);
    });
  }, [isListening]);
}
