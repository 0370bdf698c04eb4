/** Props and timing of `HoldToDrag`, which has one implementation for phones and one for browsers. */
import type {ReactNode} from 'react';

export type HoldToDragProps = {
  title: string;
  /** The position in the column, from 1. */
  position: number;
  count: number;
  /** `y` is the position of the finger or mouse on the screen. */
  onStart: (y: number) => void;
  onMove: (y: number) => void;
  onEnd: () => void;
  /** Moves the item one position up or down, with the keyboard or a screen reader. */
  onStep: (step: 1 | -1) => void;
  /** Only displayed. Controls inside cannot be pressed. */
  children: ReactNode;
};

/** How long a finger has to be held on an item before the item can be dragged, in milliseconds. */
export const HOLD_TIME = 250;
