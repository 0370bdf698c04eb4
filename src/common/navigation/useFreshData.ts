/**
 * Loads what a page shows whenever somebody gets to it, and when he comes back to the application after so long that
 * today's may be yesterday's. Returns the same for whoever wants it anew.
 */
import {useRef} from 'react';
import {isOld, useComingBack} from './useComingBack';

export function useFreshData(load: () => void): () => void {
  const loadedAt = useRef(0);
  const renew = () => {
    loadedAt.current = Date.now();
    load();
  };
  useComingBack(isFromOutside => {
    if (!isFromOutside || isOld(loadedAt.current)) renew();
  });
  return renew;
}
