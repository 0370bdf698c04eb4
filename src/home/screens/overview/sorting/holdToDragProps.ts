/** What the surface that is dragged takes on every platform. */
import type {ReactNode} from 'react';

export type HoldToDragProps = {
  title: string;
  /** Counted from 1. */
  place: number;
  count: number;
  /** These are given the height on the screen at which the finger or the mouse is. */
  onStart: (y: number) => void;
  onMove: (y: number) => void;
  onEnd: () => void;
  /** Moves one place up or down, for those who use no finger. */
  onStep: (step: 1 | -1) => void;
  /** Only to be looked at. */
  children: ReactNode;
};

/** How long a finger rests before it drags, in milliseconds. */
export const HOLD = 250;
