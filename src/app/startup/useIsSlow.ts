/** Tells a start that waits for a slow network from one that has stopped. A quick one shows nothing. */
import {useEffect, useState} from 'react';

const SLOW_AFTER = 2000;

export function useIsSlow() {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), SLOW_AFTER);
    return () => clearTimeout(timer);
  }, []);
  return isSlow;
}
