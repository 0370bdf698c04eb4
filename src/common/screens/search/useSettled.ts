/** For searches that run while somebody types: the text as it was when it had not changed for a while. */
import {useEffect, useState} from 'react';

/** So long nothing is typed before the service is asked. */
const SETTLE_TIME = 500;

export function useSettled(text: string): string {
  const [settled, setSettled] = useState(text);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(text), SETTLE_TIME);
    return () => clearTimeout(timer);
  }, [text]);
  return settled;
}
