/** False when a screen is first drawn. What waits for it comes right after, and the screen itself shows at once. */
import {useEffect, useState} from 'react';

export function useSecondFrame() {
  const [isReached, setReached] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setReached(true));
    return () => cancelAnimationFrame(frame);
  }, []);
  return isReached;
}
