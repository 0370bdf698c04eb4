import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useAsk, type AnswerOf, type QuestionOf, type QuestionType} from './useAsk';

type QueryState<Data> = {
  /** The parameters of the query as JSON text. */
  paramsText?: string;
  data?: Data;
  isLoading: boolean;
  hasFailed: boolean;
  /** True if a reload has failed, so that `data` may be outdated. */
  hasRenewalFailed: boolean;
};

/**
 * Loads the data of a screen by an action: `useQuery(REQUEST_ALERT_DETAIL_INFO, {alertId, timeZone})`. The request is
 * sent when the screen opens and whenever the parameters change; responses to earlier parameters are ignored. Nothing
 * is sent while the parameters are undefined.
 */
export function useAnswer<Type extends QuestionType>(type: Type, params: QuestionOf<Type> | undefined) {
  const request = useAsk();
  const paramsText = params && JSON.stringify(params);
  const initial = {
    paramsText,
    isLoading: paramsText !== undefined,
    hasFailed: false,
    hasRenewalFailed: false,
  };
  const [state, setState] = useState<QueryState<AnswerOf<Type>>>(initial);
  if (state.paramsText !== paramsText) setState(initial);

  const latestRequest = useRef(0);
  const load = () => {
    const requestNumber = ++latestRequest.current;
    if (!params) return;
    request(type, params, (ok, data) => {
      if (requestNumber !== latestRequest.current) return;
      setState(previous => ({
        paramsText,
        // Keep showing the previous data if a reload fails.
        data: ok ? data : previous.data,
        isLoading: false,
        hasFailed: !ok && previous.data === undefined,
        hasRenewalFailed: !ok && previous.data !== undefined,
      }));
    });
  };
  const loadForParams = useEffectEvent(load);
  useEffect(() => loadForParams(), [type, paramsText]);

  const reload = () => {
    if (!params) return;
    setState(previous => ({...previous, isLoading: true, hasFailed: false, hasRenewalFailed: false}));
    load();
  };
  const {data, isLoading, hasFailed, hasRenewalFailed} =
    state.paramsText === paramsText ? state : {...initial, data: undefined};
  return {data, isLoading, hasFailed, hasRenewalFailed, reload};
}
