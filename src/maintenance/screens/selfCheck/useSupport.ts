/** Which of the chosen devices can check themselves now. It is asked whenever the choice changes. */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {REQUEST_SELF_CHECK_SUPPORT} from '@/maintenance/selfCheckActions';
import type {DeviceId} from '@/store/records/deviceRecord';
import {useAsk} from '@/store/useAsk';

/** Busy devices, those that cannot do it and those that the service does not name are all the same here. */
const ABLE = 1;

export type Support = {
  /** Undefined as long as the service has not answered. */
  isAble: (deviceId: DeviceId) => boolean | undefined;
  /** The latest answer could not be had, so what is known may be out of date. */
  hasFailed: boolean;
  askAgain: () => void;
};

export function useSupport(deviceIds: DeviceId[]): Support {
  const ask = useAsk();
  const [known, setKnown] = useState<Record<DeviceId, boolean>>({});
  const [hasFailed, setFailed] = useState(false);

  const turn = useRef(0);
  const request = (isShowLoading: boolean) => {
    const mine = ++turn.current;
    ask(REQUEST_SELF_CHECK_SUPPORT, {deviceIds, isShowLoading}, (ok, answers) => {
      if (mine !== turn.current) return;
      setFailed(!ok);
      if (!ok || !answers) return;
      const able = answers.data.filter(({supportCheck}) => Number(supportCheck) === ABLE);
      const ableIds = new Set(able.map(({deviceId}) => String(deviceId)));
      setKnown(Object.fromEntries(deviceIds.map(id => [id, ableIds.has(String(id))])));
    });
  };
  const begin = useEffectEvent(request);
  const asked = deviceIds.join();
  useEffect(() => begin(true), [asked]);

  const askAgain = () => {
    setFailed(false);
    request(false);
  };
  return {isAble: id => known[id], hasFailed, askAgain};
}
