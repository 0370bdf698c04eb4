import {useEffect, useState, type ReactNode} from 'react';

/** Renders its children one frame later, so that the screen around them appears immediately after a tap. */
export function SecondFrame({children}: {children: ReactNode}) {
  const [isNextFrame, setNextFrame] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setNextFrame(true));
    return () => cancelAnimationFrame(frame);
  }, []);
  return isNextFrame && children;
}
