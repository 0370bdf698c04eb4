/**
 * Lies over the application while the user changes the view. Unlike the loading veil it stays however long that takes,
 * and neither the back key nor another request takes it away.
 */
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';
import {ModalFrame} from '@/ui/dialogs/ModalFrame';
import {LoadingSign, loadingVeilColor} from '@/ui/feedback/LoadingSign';

export function ChangingView() {
  const isChanging = useAppSelector(state => state.common.isChangingView);
  return (
    <ModalFrame visible={isChanging} veilColor={loadingVeilColor} label={i18nt('loding')}>
      <LoadingSign />
    </ModalFrame>
  );
}
