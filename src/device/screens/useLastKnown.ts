/**
 * The latest value that there was. Device pages that lie one above the other use the same place in the store; while
 * another one has it, a page goes on showing what it knew.
 */
import {useState} from 'react';

export function useLastKnown<Value>(value: Value | undefined): Value | undefined {
  const [known, setKnown] = useState(value);
  if (value !== undefined && value !== known) setKnown(value);
  return value === undefined ? known : value;
}
