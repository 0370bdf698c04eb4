/*
 * Shows a warning text with an icon and, below it, a button that dismisses the warning. The card
 * does not hide itself: `onIgnore` makes the form record the code of the suggestion, after which
 * `getResultCode` returns `passed` and `PlantFormField` no longer renders the card.
 */
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/** Explains why the value of a field is unlikely. The user can press "Ignore" to save it nevertheless. */
export const SuggestionCard = ({text, onIgnore}: {text: string; onIgnore: () => void}) => (
  <View accessibilityRole="alert" style={styles.card}>
    <View style={styles.row}>
      <Icon name="tixing" size={scaleSize(16)} color={ColorPalette.orange} />
      <SubText t13 color={ColorPalette.orange} style={styles.text}>
        {text}
      </SubText>
    </View>
    <SubTouchableOpacity onPress={onIgnore} style={styles.ignore}>
      <SubText t13 bold color={ColorPalette.orange}>
        {i18nt('creat_plant121')}
      </SubText>
    </SubTouchableOpacity>
  </View>
);

/**
 * The card has no bottom padding, because the button is at least `touchTarget` high and its
 * centered label already leaves room below. `flex: 1` limits the text to the width beside the
 * icon, so long suggestions wrap.
 */
const styles = StyleSheet.create({
  card: {
    margin: spacing.s8,
    paddingTop: spacing.s12,
    paddingHorizontal: spacing.s12,
    borderWidth: 1,
    borderColor: ColorPalette.orange,
    borderRadius: radius.small,
    backgroundColor: ColorPalette.suggestionBgColor,
  },
  row: {flexDirection: 'row', columnGap: spacing.s8},
  text: {flex: 1},
  ignore: {
    alignSelf: 'flex-end',
    alignItems: 'flex-end',
    justifyContent: 'center',
    minWidth: touchTarget,
    minHeight: touchTarget,
  },
});
