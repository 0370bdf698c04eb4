import {useEffect, useState} from 'react';

/** Milliseconds. */
const DEBOUNCE_TIME = 500;

/**
 * Returns the text once it has not changed for 500 ms, so that a search field does not send a request for each letter.
 */
export function useDebouncedText(text: string): string {
  const [debounced, setDebounced] = useState(text);
  useEffect(() => {
    const timer = setTimeout(() => setDebounced(text), DEBOUNCE_TIME);
    return () => clearTimeout(timer);
  }, [text]);
  return debounced;
}
