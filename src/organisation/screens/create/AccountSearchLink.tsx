import {StyleSheet} from 'react-native';
import {HighlightedText} from '@/common/screens/search/HighlightedText';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {touchTarget} from '@/theme/spacing';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/** A link to the search for existing accounts. The words "Click here" in its text are highlighted. */
export const AccountSearchLink = ({text, onPress}: {text: string; onPress: () => void}) => (
  <SubTouchableOpacity accessibilityRole="link" onPress={onPress} style={styles.link}>
    <HighlightedText t13 color={ColorPalette.f707487} text={text} keyword={i18nt('manage384')} />
  </SubTouchableOpacity>
);

const styles = StyleSheet.create({link: {minHeight: touchTarget, justifyContent: 'center'}});
