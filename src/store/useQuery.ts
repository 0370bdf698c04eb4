import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {type QueryData, type QueryParams, type QueryType, useRequest} from './useRequest';

type QueryState<Data> = {
  /** The parameters of the query as JSON text. */
  paramsText?: string;
  data?: Data;
  isLoading: boolean;
  hasFailed: boolean;
  /** True if a reload has failed, so that `data` may be outdated. */
  hasReloadFailed: boolean;
};

/**
 * Loads the data of a screen by an action: `useQuery(REQUEST_ALERT_DETAIL_INFO, {alertId, timeZone})`. The request is
 * sent when the screen opens and whenever the parameters change; responses to earlier parameters are ignored. Nothing
 * is sent while the parameters are undefined.
 */
export function useQuery<Type extends QueryType>(type: Type, params: QueryParams<Type> | undefined) {
  const request = useRequest();
  const paramsText = params && JSON.stringify(params);
  const initial = {
    paramsText,
    isLoading: paramsText !== undefined,
    hasFailed: false,
    hasReloadFailed: false,
  };
  const [state, setState] = useState<QueryState<QueryData<Type>>>(initial);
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
        hasReloadFailed: !ok && previous.data !== undefined,
      }));
    });
  };
  const loadForParams = useEffectEvent(load);
  useEffect(() => loadForParams(), [type, paramsText]);

  const reload = () => {
    if (!params) return;
    setState(previous => ({...previous, isLoading: true, hasFailed: false, hasReloadFailed: false}));
    load();
  };
  const {data, isLoading, hasFailed, hasReloadFailed} =
    state.paramsText === paramsText ? state : {...initial, data: undefined};
  return {data, isLoading, hasFailed, hasReloadFailed, reload};
}
