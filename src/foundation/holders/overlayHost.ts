/** The mounted overlay above every screen. It shows one element at a time. */
import type {ReactElement} from 'react';

export type OverlayHostHandle = {show(element: ReactElement): void; remove(): void};

export const overlayHostRef: {current: OverlayHostHandle | null} = {current: null};
