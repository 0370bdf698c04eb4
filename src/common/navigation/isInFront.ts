/**
 * Whether a page may still open another one when an answer comes: the user has gone nowhere else, and has opened no
 * dialog or menu, beneath which that page would appear.
 */
import {overlayHostRef} from '@/foundation/holders/overlayHost';
import type {Navigation} from './rootStack';

export const isInFront = (navigation: Pick<Navigation, 'isFocused'>): boolean =>
  navigation.isFocused() && !overlayHostRef.current?.hasDialog();
