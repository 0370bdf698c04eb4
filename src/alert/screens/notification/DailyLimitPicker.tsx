/** The most messages that somebody wants in a day. */
import {StyleSheet, View} from 'react-native';
import {getAlertMessageLimit} from '@/domain/alerts/alertKinds';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {QuickTouchable} from '@/ui/widgets/quickTouch';
import {RadioCircle} from '@/ui/widgets/RadioCircle';

type DailyLimitPickerProps = {limit: number; onChange: (limit: number) => void};

export const DailyLimitPicker = ({limit, onChange}: DailyLimitPickerProps) => (
  <View accessibilityRole="radiogroup" accessibilityLabel={i18nt('alert24')} style={styles.choices}>
    {getAlertMessageLimit().map(offered => (
      <QuickTouchable
        key={offered}
        accessibilityRole="radio"
        aria-checked={offered === limit}
        activeOpacity={0.75}
        onPress={() => onChange(offered)}
        style={styles.choice}
      >
        <RadioCircle chosen={offered === limit} dividerColor={ColorPalette.fC1C5CF} />
        <SubText t14>{offered}</SubText>
      </QuickTouchable>
    ))}
  </View>
);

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
