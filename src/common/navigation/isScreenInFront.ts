import {overlayHostRef} from '@/foundation/holders/overlayHost';
import type {Navigation} from './rootStack';

/**
 * Returns true if no other screen, dialog or menu covers this screen. Check this before you open another screen after a
 * request, because the user may have continued elsewhere in the meantime.
 */
export const isScreenInFront = (navigation: Pick<Navigation, 'isFocused'>): boolean =>
  navigation.isFocused() && !overlayHostRef.current?.hasDialog();
