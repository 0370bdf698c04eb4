/*
 * Draws a checkbox icon beside arbitrary content. The row holds no state: the parent passes
 * `isChecked` and has to change it in `onPress`, otherwise the icon stays as it is. Only the box
 * reacts to that press, so links within the text can have handlers of their own.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {getHitSlop, HitSlopArea} from '@/ui/widgets/HitSlopArea';
import {UnthrottledTouchable} from '@/ui/widgets/unthrottledTouchables';

const BOX_SIZE = scaleSize(14);
/**
 * Derived from the icon size and used for both the touchable and the `HitSlopArea` inside it, so
 * that the two describe the same touch area.
 */
const hitSlop = getHitSlop(BOX_SIZE);

type AgreementRowProps = {
  isChecked: boolean;
  /** The accessibility label of the checkbox. */
  label: string;
  onPress: () => void;
  children: ReactNode;
};

/** A checkbox for an agreement, with the text that the user agrees to. */
export const AgreementRow = ({isChecked, label, onPress, children}: AgreementRowProps) => (
  <View style={styles.row}>
    <UnthrottledTouchable
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      accessibilityLabel={label}
      hitSlop={hitSlop}
      onPress={onPress}
      style={styles.box}
    >
      <HitSlopArea {...hitSlop} />
      <Icon
        name={isChecked ? 'frame-agree' : 'frame-disagree'}
        size={BOX_SIZE}
        color={ThemePalette.themeColor}
      />
    </UnthrottledTouchable>
    <View style={styles.text}>{children}</View>
  </View>
);

/**
 * `flex: 1` gives the text the width that the box leaves, so long agreements wrap beside the box
 * instead of running out of the row.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row'},
  box: {marginTop: scaleSize(2), marginRight: spacing.s8},
  text: {flex: 1},
});
