/** The box to tick for an agreement, beside the sentence that it is about. */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {QuickTouchable} from '@/ui/widgets/quickTouch';
import {reachAround, TouchMargin} from '@/ui/widgets/TouchMargin';

const BOX_SIZE = scaleSize(14);
const margin = reachAround(BOX_SIZE);

type AgreementRowProps = {
  isChecked: boolean;
  /** What screen readers call the box. */
  label: string;
  onPress: () => void;
  children: ReactNode;
};

export const AgreementRow = ({isChecked, label, onPress, children}: AgreementRowProps) => (
  <View style={styles.row}>
    <QuickTouchable
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      accessibilityLabel={label}
      hitSlop={margin}
      onPress={onPress}
      style={styles.box}
    >
      <TouchMargin {...margin} />
      <Icon
        name={isChecked ? 'frame-agree' : 'frame-disagree'}
        size={BOX_SIZE}
        color={ThemePalette.themeColor}
      />
    </QuickTouchable>
    <View style={styles.sentence}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row'},
  box: {marginTop: scaleSize(2), marginRight: spacing.s8},
  sentence: {flex: 1},
});
