import type {ReactElement} from 'react';
import {overlayHostRef} from '@/foundation/holders/overlayHost';

/** Shows an element above all screens. It replaces the element of the previous call. */
export const showOverlay = (element: ReactElement) => overlayHostRef.current?.show(element);

/** Removes the element that `showOverlay` has shown last, even if other code has opened it. */
export const closeDialog = () => overlayHostRef.current?.remove();
