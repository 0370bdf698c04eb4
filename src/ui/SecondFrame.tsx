/** Draws its content one frame after the screen around it, which shows at once what was tapped. */
import {useEffect, useState, type ReactNode} from 'react';

export function SecondFrame({children}: {children: ReactNode}) {
  const [isReached, setReached] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setReached(true));
    return () => cancelAnimationFrame(frame);
  }, []);
  return isReached && children;
}
