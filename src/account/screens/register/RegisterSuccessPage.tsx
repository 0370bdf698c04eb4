/** The end of a registration. From here the user signs in with the new account. */
import {Image, ScrollView, StatusBar, StyleSheet} from 'react-native';
import {useAppSelector} from '@/core/store/hooks';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {useInsets} from '@/ui/dialogs/useInsets';
import {SubText} from '@/ui/text/SubText';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {completeRegister} from '../../registration/actions';
import {useRegistrationEnd} from '../../registration/useRegistrationEnd';

/**
 * Takes no `navigation` prop, because the way out leads through `useRegistrationEnd`.
 */
export function RegisterSuccessPage() {
  // The account type changes just the message. Picture and button are the same for both kinds.
  const isBusiness = useAppSelector(state => checkAccountIsBusiness(state.registerInfo.accountType));
  // The page has no bar of its own, so it keeps its content clear of the system areas itself. At
  // the bottom `spacing.s24` is added, which leaves a distance even where the inset is 0.
  const {top, bottom} = useInsets();
  // `completeRegister` is handed over as a function and not called here.
  const end = useRegistrationEnd(completeRegister);

  // A scroll view keeps the button within reach if large fonts or a low screen make the content
  // higher than the window.
  return (
    <ScrollView
      style={CommonStyles.containerWhite}
      contentContainerStyle={[styles.content, {paddingTop: top, paddingBottom: bottom + spacing.s24}]}
    >
      <StatusBar backgroundColor={ColorPalette.white} barStyle="dark-content" />
      <Image source={require('@/resources/assets/icon_register_success.png')} style={styles.picture} />
      <SubText t16 bold accessibilityRole="header" style={styles.text}>
        {i18nt(isBusiness ? 'regsuccesspage_2' : 'regsuccesspage_4')}
      </SubText>
      <ActiveButton
        title={i18nt('regsuccesspage_3')}
        onPress={() => void end.signIn()}
        style={styles.button}
      />
    </ScrollView>
  );
}

/**
 * Width and height use the same scaled value, so the picture stays square.
 */
const styles = StyleSheet.create({
  content: {gap: spacing.s12, paddingHorizontal: spacing.s24},
  picture: {
    alignSelf: 'center',
    width: scaleSize(132),
    height: scaleSize(132),
    marginTop: scaleSize(110),
    marginBottom: spacing.s12,
  },
  text: {textAlign: 'center'},
  button: {marginTop: spacing.s24},
});
