import {i18nt} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';
import {ModalFrame} from '@/ui/dialogs/ModalFrame';
import {loadingOverlayColor, LoadingSpinner} from '@/ui/feedback/LoadingSpinner';

/**
 * Covers the application while it changes between the personal view and an organisation view. Unlike the loading
 * overlay, it has no timeout, and neither the back button nor another request closes it.
 */
export function AccountViewChangeOverlay() {
  const isChanging = useAppSelector(state => state.common.isChangingView);
  return (
    <ModalFrame visible={isChanging} backdropColor={loadingOverlayColor} label={i18nt('loding')}>
      <LoadingSpinner />
    </ModalFrame>
  );
}
