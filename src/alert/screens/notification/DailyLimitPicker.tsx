/*
 * Offers the allowed daily limits as a row of radio buttons. It keeps no state: a press reports
 * the option through onChange, and the mark moves only when the parent passes the new limit.
 */
import {StyleSheet, View} from 'react-native';
import {getAlertMessageLimit} from '@/domain/alerts/alertLevelsAndStatuses';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {RadioCircle} from '@/ui/widgets/RadioCircle';
import {UnthrottledTouchable} from '@/ui/widgets/unthrottledTouchables';

/**
 * The limit is compared strictly with the options, so a value that isn't among them leaves all
 * circles unmarked.
 */
type DailyLimitPickerProps = {limit: number; onChange: (limit: number) => void};

/** Selects the maximum number of notifications per day. */
export const DailyLimitPicker = ({limit, onChange}: DailyLimitPickerProps) => (
  <View accessibilityRole="radiogroup" accessibilityLabel={i18nt('alert24')} style={styles.choices}>
    {getAlertMessageLimit().map(option => (
      <UnthrottledTouchable
        key={option}
        accessibilityRole="radio"
        aria-checked={option === limit}
        activeOpacity={0.75}
        onPress={() => onChange(option)}
        style={styles.choice}
      >
        <RadioCircle chosen={option === limit} dividerColor={ColorPalette.fC1C5CF} />
        <SubText t14>{option}</SubText>
      </UnthrottledTouchable>
    ))}
  </View>
);

/**
 * Each choice takes an equal share of the row, whatever the length of its number, and is at least
 * as high as a touch target.
 */
const styles = StyleSheet.create({
  choices: {flexDirection: 'row'},
  choice: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: touchTarget,
    columnGap: spacing.s8,
  },
});
