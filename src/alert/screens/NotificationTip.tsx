/*
 * Renders a translated sentence with one highlighted phrase, where the whole text is the button
 * and not just the phrase.
 */
import {StyleSheet} from 'react-native';
import {HighlightedText} from '@/common/screens/search/HighlightedText';
import {i18nt} from '@/foundation/i18n/i18n';
import {interpolate} from '@/foundation/i18n/interpolate';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/** A hint below the active alerts, with a link to the notification settings. */
export function NotificationTip({onPress}: {onPress: () => void}) {
  // This string is both inserted into the sentence and passed as the keyword. The two must stay
  // identical, or the highlighter would not find the phrase in the sentence.
  const link = i18nt('manage384');
  return (
    <SubTouchableOpacity onPress={onPress} style={styles.tip}>
      <HighlightedText
        t12
        text={interpolate(i18nt('alert60'), link)}
        keyword={link}
        color={ColorPalette.textContentColor}
        style={styles.text}
      />
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  tip: {minHeight: touchTarget, justifyContent: 'center', paddingHorizontal: spacing.s24},
  text: {textAlign: 'center'},
});
