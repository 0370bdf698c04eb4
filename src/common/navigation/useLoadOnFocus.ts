import {useRef} from 'react';
import {isStale, useOnForeground} from './useOnForeground';

/**
 * Loads the data of a screen when it opens, when the user returns to it, and when the application returns to the
 * foreground with data older than 10 minutes. Returns a function that reloads them.
 */
export function useLoadOnFocus(load: () => void): () => void {
  const loadedAt = useRef(0);
  const reload = () => {
    loadedAt.current = Date.now();
    load();
  };
  useOnForeground(isFromOutside => {
    if (!isFromOutside || isStale(loadedAt.current)) reload();
  });
  return reload;
}
