/** A state of its own that takes over what the owner gives, each time that this changes. */
import {useState} from 'react';

export function useFollowing<Value>(given: Value, isSame: (one: Value, other: Value) => boolean = Object.is) {
  const [own, setOwn] = useState(given);
  const [lastGiven, setLastGiven] = useState(given);
  if (!isSame(lastGiven, given)) {
    setLastGiven(given);
    setOwn(given);
  }
  return [own, setOwn] as const;
}
