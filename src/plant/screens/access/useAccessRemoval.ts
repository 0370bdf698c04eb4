import {useState} from 'react';
import {type QueryParams, type QueryType, useRequest} from '@/store/useRequest';

type Id = number | string;

type List = {isLoading: boolean; hasReloadFailed: boolean};

/**
 * Removes the access of users, members or organisations to a plant, with one request each. `isRemovalPending` returns
 * true for an entry until the list has been reloaded, so that the user cannot remove it twice.
 */
export function useAccessRemoval<Type extends QueryType>(type: Type, list: List) {
  const request = useRequest();
  const [removals, setRemovals] = useState<Readonly<Record<Id, 'under way' | 'done' | 'failed'>>>({});

  const remove = (id: Id, removal: QueryParams<Type>) => {
    const setRemovalState = (state: (typeof removals)[Id]) => setRemovals(known => ({...known, [id]: state}));
    setRemovalState('under way');
    request(type, removal, ok => setRemovalState(ok ? 'done' : 'failed'));
  };
  const isListOutdated = list.isLoading || list.hasReloadFailed;
  const isRemovalPending = (id: Id) =>
    removals[id] === 'under way' || (removals[id] === 'done' && isListOutdated);
  return {remove, isRemovalPending};
}
