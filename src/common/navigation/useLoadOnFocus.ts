import {useRef} from 'react';
import {isStale, useOnFocusOrForeground} from './useOnFocusOrForeground';

/**
 * Loads the data of a screen when it opens, when the user returns to it, and when the application returns to the
 * foreground with data older than 10 minutes. Returns a function that reloads the data.
 */
export function useLoadOnFocus(load: () => void): () => void {
  const loadedAt = useRef(0);
  const reload = () => {
    loadedAt.current = Date.now();
    load();
  };
  useOnFocusOrForeground(isFromBackground => {
    if (!isFromBackground || isStale(loadedAt.current)) reload();
  });
  return reload;
}
