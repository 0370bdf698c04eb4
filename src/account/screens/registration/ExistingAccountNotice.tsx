import {StyleSheet} from 'react-native';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';

/** Marks the position of the link in the text. Names of organisations do not contain this private-use character. */
const LINK_PLACEHOLDER = '\uE000';

/**
 * Informs users that their account already exists. If it belongs to an organisation, they can sign in instead of
 * registering another organisation.
 */
export function ExistingAccountNotice({onSignIn}: {onSignIn: () => void}) {
  const {orgName, orgNum} = useAppSelector(state => state.registerInfo);
  if (orgNum < 0) return null;

  const text =
    orgNum === 0 ? i18nt('regbusinessinputpage_16') : interpolate(i18nt('user22'), orgName, LINK_PLACEHOLDER);
  const [before, ...after] = text.split(LINK_PLACEHOLDER);
  return (
    <SubText t13 color={ColorPalette.textContentColor} style={styles.text}>
      {before}
      {after.length > 0 && (
        <SubText t13 theme accessibilityRole="link" onPress={onSignIn} style={styles.link}>
          {i18nt('manage384')}
        </SubText>
      )}
      {after}
    </SubText>
  );
}

const styles = StyleSheet.create({
  text: {lineHeight: setFontSize(19)},
  link: {textDecorationLine: 'underline'},
});
