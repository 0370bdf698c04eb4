import {i18nt} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';
import {ModalFrame} from '@/ui/dialogs/ModalFrame';
import {LoadingSign, loadingVeilColor} from '@/ui/feedback/LoadingSign';

/**
 * Covers the application while it changes between the personal view and an organisation view. Unlike the loading
 * overlay, it has no timeout, and neither the back button nor another request closes it.
 */
export function ChangingView() {
  const isChanging = useAppSelector(state => state.common.isChangingView);
  return (
    <ModalFrame visible={isChanging} veilColor={loadingVeilColor} label={i18nt('loding')}>
      <LoadingSign />
    </ModalFrame>
  );
}
