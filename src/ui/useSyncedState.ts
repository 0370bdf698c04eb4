import {useState} from 'react';

/** Like `useState`, but each change of the passed value replaces the state. */
export function useSyncedState<Value>(
  value: Value,
  isSame: (one: Value, other: Value) => boolean = Object.is,
) {
  const [state, setState] = useState(value);
  const [lastValue, setLastValue] = useState(value);
  if (!isSame(lastValue, value)) {
    setLastValue(value);
    setState(value);
  }
  return [state, setState] as const;
}
