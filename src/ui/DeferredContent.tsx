import {type ReactNode, useEffect, useState} from 'react';

/** Renders its children one frame later, so that the screen around them appears immediately after a tap. */
export function DeferredContent({children}: {children: ReactNode}) {
  const [isNextFrame, setNextFrame] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setNextFrame(true));
    return () => cancelAnimationFrame(frame);
  }, []);
  return isNextFrame && children;
}
