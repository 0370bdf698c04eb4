/** What the surface under a finger or the mouse reports. Places are measured from its left edge. */
import type {ReactNode} from 'react';

export type TouchSurfaceProps = {
  /** A finger moves sideways, or the mouse moves. */
  onFollow: (x: number) => void;
  onTap: (x: number) => void;
  /** The mouse has gone. */
  onLeave: () => void;
  /** The chart lies in a row of pages, which a swipe turns. */
  leavesSwipes: boolean;
  children: ReactNode;
};
