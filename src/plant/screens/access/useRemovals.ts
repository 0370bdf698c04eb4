import {useState} from 'react';
import {useAsk, type QuestionOf, type QuestionType} from '@/store/useAsk';

type Id = number | string;

type List = {isLoading: boolean; hasRenewalFailed: boolean};

/**
 * Removes the access of users, members or organisations to a plant, with one request each. `isRemovalPending` returns
 * true for an entry until the list has been reloaded, so that the user cannot remove it twice.
 */
export function useRemovals<Type extends QuestionType>(type: Type, list: List) {
  const request = useAsk();
  const [removals, setRemovals] = useState<Readonly<Record<Id, 'under way' | 'done' | 'failed'>>>({});

  const remove = (id: Id, removal: QuestionOf<Type>) => {
    const setRemovalState = (state: (typeof removals)[Id]) => setRemovals(known => ({...known, [id]: state}));
    setRemovalState('under way');
    request(type, removal, ok => setRemovalState(ok ? 'done' : 'failed'));
  };
  const isListOutdated = list.isLoading || list.hasRenewalFailed;
  const isLeaving = (id: Id) => removals[id] === 'under way' || (removals[id] === 'done' && isListOutdated);
  return {remove, isLeaving};
}
