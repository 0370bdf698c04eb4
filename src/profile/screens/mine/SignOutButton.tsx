/*
 * Asks first and sends the request only from the positive answer of the dialog. The button is busy
 * until the request has finished.
 */
import {i18nt} from '@/foundation/i18n/i18n';
import {CardButton} from '@/profile/screens/CardButton';
import {REQUEST_LOGOUT} from '@/store/actionTypes';
import {useSave} from '@/store/useSave';
import {ColorPalette} from '@/theme/palette';
import {Dialog} from '@/ui/dialogs/Dialog';

/** Signs the user out after a confirmation. */
export function SignOutButton() {
  const {save: signOut, isSaving: isSigningOut} = useSave(REQUEST_LOGOUT);
  const confirm = () =>
    Dialog.showConfirmDialogOrigin({
      title: i18nt('minepage_7'),
      positiveClickStr: i18nt('minepage_8'),
      negativeClickStr: i18nt('all13'),
      // The request carries no data, so the payload is an empty object.
      positiveClick: () => signOut({}),
      // Declining triggers nothing, and the user stays signed in.
      negativeClick: () => undefined,
      canCancelByBackKey: false,
    });

  return (
    <CardButton
      title={i18nt('minepage_6')}
      color={ColorPalette.textAlertColor}
      isBusy={isSigningOut}
      onPress={confirm}
    />
  );
}
