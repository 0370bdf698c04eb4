/**
 * The latest upgrade of a device, asked for again and again while it runs, and until the service has said for the first
 * time whether there is one.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import type {ErrorHandlers} from '@/foundation/http/client';
import {silently} from '@/foundation/http/silently';
import {acknowledgeUpgrade} from '@/maintenance/awaitedUpgrades';
import {REQUEST_LAST_UPGRADE} from '@/maintenance/firmwareActions';
import {FirmwareUpdateStatus, stageOf, type LastUpgrade} from '@/maintenance/firmwareStatus';
import type {FirmwareOrder} from '@/maintenance/services/firmwareService';
import type {DeviceId} from '@/store/records/deviceRecord';
import {useAsk} from '@/store/useAsk';

const PACE = 5000;

export function useLastUpgrade(deviceId: DeviceId) {
  const ask = useAsk();
  const [last, setLast] = useState<LastUpgrade>();
  const [hasFailed, setFailed] = useState(false);
  const turns = useRef({asked: 0, answered: 0});
  const stage = last && stageOf(last);

  const refresh = (handlers?: ErrorHandlers) => {
    const turn = ++turns.current.asked;
    ask(REQUEST_LAST_UPGRADE, {deviceId, ...handlers}, (ok, answer) => {
      // On a slow connection one can be overtaken by the next.
      if (turn < turns.current.answered) return;
      if (ok) {
        turns.current.answered = turn;
        setLast(answer);
      }
      setFailed(!ok);
    });
  };

  const follow = useEffectEvent(() => refresh(last ? undefined : silently));
  const begin = useEffectEvent(() => refresh());
  useEffect(() => begin(), []);
  const isFollowing = !stage || stage === 'running';
  useEffect(() => {
    if (!isFollowing) return;
    const timer = setInterval(() => follow(), PACE);
    return () => clearInterval(timer);
  }, [isFollowing]);

  return {
    order: last?.order,
    /** Unknown until the service has answered. Where it does not, an upgrade can be ordered all the same. */
    stage: stage ?? (hasFailed ? 'ready' : undefined),
    /** There may be one that nobody here knows of. */
    lookAgain: () => refresh(silently),
    /** The service has taken a new one. What is still on its way is about the one before. */
    followNew: (order: FirmwareOrder) => {
      turns.current.answered = turns.current.asked + 1;
      setLast({order: {status: FirmwareUpdateStatus.WAITING.key, ...order}, isAwaited: true});
      refresh();
    },
    /** The user has seen how it ended. Another one may have begun elsewhere. */
    acknowledge: async () => {
      const isAwaited = await acknowledgeUpgrade(deviceId);
      setLast(shown => shown && {...shown, isAwaited});
      refresh();
    },
  };
}
