import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {REQUEST_SELF_CHECK_SUPPORT} from '@/maintenance/selfCheckActions';
import type {DeviceId} from '@/store/records/deviceRecord';
import {useRequest} from '@/store/useRequest';

/**
 * The value of `supportCheck` for a device that can start now. Devices with any other value, such as busy devices,
 * cannot.
 */
const ABLE = 1;

export type SelfCheckSupportState = {
  /** Undefined until the service has responded. */
  canCheck: (deviceId: DeviceId) => boolean | undefined;
  /** The latest request has failed, so the results may be outdated. */
  hasFailed: boolean;
  reload: () => void;
};

/**
 * Returns which of the selected devices can start the self-check now. Queries the service when the selection changes.
 */
export function useSelfCheckSupport(deviceIds: DeviceId[]): SelfCheckSupportState {
  const sendRequest = useRequest();
  const [results, setResults] = useState<Record<DeviceId, boolean>>({});
  const [hasFailed, setFailed] = useState(false);

  const lastRequestId = useRef(0);
  const request = (isShowLoading: boolean) => {
    const requestId = ++lastRequestId.current;
    sendRequest(REQUEST_SELF_CHECK_SUPPORT, {deviceIds, isShowLoading}, (ok, support) => {
      if (requestId !== lastRequestId.current) return;
      setFailed(!ok);
      if (!ok || !support) return;
      const able = support.data.filter(({supportCheck}) => Number(supportCheck) === ABLE);
      const ableIds = new Set(able.map(({deviceId}) => String(deviceId)));
      setResults(Object.fromEntries(deviceIds.map(id => [id, ableIds.has(String(id))])));
    });
  };
  const loadForSelection = useEffectEvent(request);
  const selection = deviceIds.join();
  useEffect(() => loadForSelection(true), [selection]);

  const reload = () => {
    setFailed(false);
    request(false);
  };
  return {canCheck: id => results[id], hasFailed, reload};
}
