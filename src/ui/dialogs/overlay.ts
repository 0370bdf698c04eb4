/** Puts one element above every screen, and takes it away again. A new element replaces the one shown. */
import type {ReactElement} from 'react';
import {overlayHostRef} from '@/foundation/holders/overlayHost';

export const showOverlay = (element: ReactElement) => overlayHostRef.current?.show(element);

/** Takes away whatever is shown, whoever put it there. */
export const closeDialog = () => overlayHostRef.current?.remove();
