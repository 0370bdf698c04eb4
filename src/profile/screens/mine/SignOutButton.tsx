/** Signs the user out, once that is confirmed. */
import {i18nt} from '@/foundation/i18n/i18n';
import {CardButton} from '@/profile/screens/CardButton';
import {REQUEST_LOGOUT} from '@/store/actionTypes';
import {useAppDispatch} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {Dialog} from '@/ui/dialogs/Dialog';

export function SignOutButton() {
  const dispatch = useAppDispatch();
  const confirm = () =>
    Dialog.showConfirmDialogOrigin({
      title: i18nt('minepage_7'),
      positiveClickStr: i18nt('minepage_8'),
      negativeClickStr: i18nt('all13'),
      positiveClick: () => dispatch({type: REQUEST_LOGOUT}),
      negativeClick: () => undefined,
      canCancelByBackKey: false,
    });

  return <CardButton title={i18nt('minepage_6')} color={ColorPalette.textAlertColor} onPress={confirm} />;
}
