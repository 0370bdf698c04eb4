import {useEffect, useEffectEvent, useRef, useState} from 'react';
import type {ErrorHandlers} from '@/foundation/http/client';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {REQUEST_LAST_UPGRADE} from '@/maintenance/firmwareActions';
import {FirmwareUpdateStatus, getUpgradeStage, type LastUpgrade} from '@/maintenance/firmwareStatus';
import type {FirmwareOrder} from '@/maintenance/services/firmwareService';
import {acknowledgeUpgrade} from '@/maintenance/trackedUpgrades';
import type {DeviceId} from '@/store/records/deviceRecord';
import {useRequest} from '@/store/useRequest';

/** Milliseconds between two requests. */
const POLLING_INTERVAL = 5000;

/**
 * Loads the latest upgrade of a device. Repeats the request while the upgrade is running, and until there is a first
 * response.
 */
export function useLastUpgrade(deviceId: DeviceId) {
  const request = useRequest();
  const [last, setLast] = useState<LastUpgrade>();
  const [hasFailed, setFailed] = useState(false);
  const requestIds = useRef({latest: 0, shown: 0});
  const stage = last && getUpgradeStage(last);

  const refresh = (handlers?: ErrorHandlers) => {
    const requestId = ++requestIds.current.latest;
    request(REQUEST_LAST_UPGRADE, {deviceId, ...handlers}, (ok, upgrade) => {
      // On a slow connection, the response to a later request may arrive first.
      if (requestId < requestIds.current.shown) return;
      if (ok) {
        requestIds.current.shown = requestId;
        setLast(upgrade);
      }
      setFailed(!ok);
    });
  };

  const poll = useEffectEvent(() => refresh(last ? undefined : withoutErrorMessages));
  const loadFirst = useEffectEvent(() => refresh());
  useEffect(() => loadFirst(), []);
  const isPolling = !stage || stage === 'running';
  useEffect(() => {
    if (!isPolling) return;
    const timer = setInterval(() => poll(), POLLING_INTERVAL);
    return () => clearInterval(timer);
  }, [isPolling]);

  return {
    order: last?.order,
    /**
     * Undefined until the first response. After a failed request it is `ready`, so that the user can start an upgrade.
     */
    stage: stage ?? (hasFailed ? 'ready' : undefined),
    /** Loads the latest upgrade again, without error messages. */
    reload: () => refresh(withoutErrorMessages),
    /**
     * Shows an upgrade that the service has just accepted. Ignores the responses to earlier requests, because they
     * contain the previous upgrade.
     */
    showStartedUpgrade: (order: FirmwareOrder) => {
      requestIds.current.shown = requestIds.current.latest + 1;
      setLast({order: {status: FirmwareUpdateStatus.WAITING.key, ...order}, isTracked: true});
      refresh();
    },
    /**
     * Call this when the user has seen the result. Loads the latest upgrade again, because a new one may have been
     * started on another phone.
     */
    acknowledge: async () => {
      const isTracked = await acknowledgeUpgrade(deviceId);
      setLast(shown => shown && {...shown, isTracked});
      refresh();
    },
  };
}
