/** Signs the user out, once that is confirmed and the service has ended the sign-in. */
import {StyleSheet} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {clearLocalSession, returnToSignIn} from '@/profile/clearLocalSession';
import {REQUEST_LOGOUT} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

export function SignOutButton() {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(state => state.mine.userInfo.id);

  const leave = async (isEnded: boolean) => {
    if (!isEnded) return;
    await clearLocalSession(userId ?? '');
    returnToSignIn(dispatch);
  };
  const confirm = () =>
    Dialog.showConfirmDialogOrigin({
      title: i18nt('minepage_7'),
      positiveClickStr: i18nt('minepage_8'),
      negativeClickStr: i18nt('all13'),
      positiveClick: () => dispatch({type: REQUEST_LOGOUT, payload: {goNextCallback: leave}}),
      negativeClick: () => undefined,
      canCancelByBackKey: false,
    });

  return (
    <SubTouchableOpacity onPress={confirm} style={styles.button}>
      <SubText t15 color={ColorPalette.textAlertColor} style={styles.text}>
        {i18nt('minepage_6')}
      </SubText>
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    justifyContent: 'center',
    minHeight: scaleSize(48),
    padding: spacing.s12,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  text: {textAlign: 'center'},
});
