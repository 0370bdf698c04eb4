/** Leads to the search for an account that exists already. The text holds the words to press. */
import {StyleSheet} from 'react-native';
import {TextWithMatch} from '@/common/screens/search/TextWithMatch';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {touchTarget} from '@/theme/spacing';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

export const SearchLink = ({text, onPress}: {text: string; onPress: () => void}) => (
  <SubTouchableOpacity accessibilityRole="link" onPress={onPress} style={styles.link}>
    <TextWithMatch t13 color={ColorPalette.f707487} text={text} keyword={i18nt('manage384')} />
  </SubTouchableOpacity>
);

const styles = StyleSheet.create({link: {minHeight: touchTarget, justifyContent: 'center'}});
