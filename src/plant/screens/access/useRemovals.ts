/** Takes the plant from people, each by himself. Who is on the way out is not offered again until the list lacks him. */
import {useState} from 'react';
import {useAsk, type QuestionOf, type QuestionType} from '@/store/useAsk';

type Id = number | string;

type List = {isLoading: boolean; hasRenewalFailed: boolean};

export function useRemovals<Type extends QuestionType>(type: Type, list: List) {
  const ask = useAsk();
  const [removals, setRemovals] = useState<Readonly<Record<Id, 'under way' | 'done' | 'failed'>>>({});

  const remove = (id: Id, removal: QuestionOf<Type>) => {
    const note = (state: (typeof removals)[Id]) => setRemovals(known => ({...known, [id]: state}));
    note('under way');
    ask(type, removal, ok => note(ok ? 'done' : 'failed'));
  };
  const isOld = list.isLoading || list.hasRenewalFailed;
  const isLeaving = (id: Id) => removals[id] === 'under way' || (removals[id] === 'done' && isOld);
  return {remove, isLeaving};
}
