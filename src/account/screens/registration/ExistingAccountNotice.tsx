/** Tells those whose account exists already that they may not need another organisation. */
import {StyleSheet} from 'react-native';
import {i18nt, interpolate} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';

/** Stands for the link until the text has been put together; nobody can type it. */
const LINK = '\uE000';

export function ExistingAccountNotice({onSignIn}: {onSignIn: () => void}) {
  const {orgName, orgNum} = useAppSelector(state => state.registerInfo);
  if (orgNum < 0) return null;

  const text = orgNum === 0 ? i18nt('regbusinessinputpage_16') : interpolate(i18nt('user22'), orgName, LINK);
  const [before, ...after] = text.split(LINK);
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
