import {useEffect, useEffectEvent} from 'react';
import {shallowEqual} from 'react-redux';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import type {Dictionaries} from '@/plantForm/model/fieldTexts';
import {
  REQUEST_CURRENCY_LIST,
  REQUEST_TIMEZONE_CURRENCY_LIST,
  REQUEST_TIMEZONE_LIST,
} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';

/**
 * Returns the names of all time zones and currencies. They are loaded when the component is mounted, unless the store
 * contains them already. `loadMissing` tries again after a failure.
 */
export function useTimezonesAndCurrencies(): Dictionaries & {loadMissing: () => void} {
  const dispatch = useAppDispatch();
  const dictionaries = useAppSelector(
    ({common: {timezoneList, currencyList}}) => ({timezoneList, currencyList}),
    shallowEqual,
  );
  const loadMissing = () => {
    if (dictionaries.timezoneList.length > 0 && dictionaries.currencyList.length > 0) return;
    const payload = {param: withoutErrorMessages};
    dispatch({
      type: REQUEST_TIMEZONE_CURRENCY_LIST,
      payload: {
        actions: [
          {type: REQUEST_TIMEZONE_LIST, payload},
          {type: REQUEST_CURRENCY_LIST, payload},
        ],
      },
    });
  };
  const loadOnOpen = useEffectEvent(loadMissing);
  useEffect(() => loadOnOpen(), []);
  return {...dictionaries, loadMissing};
}
