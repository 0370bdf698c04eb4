/*
 * Draws a row of equally wide buttons along the bottom edge of a page. The bar supplies the
 * padding and the gaps, and `flex: 1` gives each button the same share of the width. Neither
 * component keeps state: the parent passes in whether a button is active or busy.
 */
import type {ReactNode} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing, touchTarget} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/** A bar with buttons at the bottom of a page. */
export function BottomBar({children}: {children: ReactNode}) {
  const {bottom} = useInsets();
  // The inset is added to the normal padding: an inset of 34 leaves `s12` + 34 below the buttons,
  // and an inset of 0 leaves `s12`.
  return <View style={[styles.bar, {paddingBottom: spacing.s12 + bottom}]}>{children}</View>;
}

type BarButtonProps = {
  icon?: IconName;
  title: string;
  isActive?: boolean;
  /** Disables the button and shows a spinner. */
  isBusy?: boolean;
  onPress: () => void;
};

/** A button in a `BottomBar`. Its title wraps if it is too long for one line. */
export function BottomBarButton({icon, title, isActive = true, isBusy = false, onPress}: BarButtonProps) {
  // A busy button is disabled even if `isActive` is true, so a second tap does not start the same
  // action again while the first one runs.
  const isDisabled = !isActive || isBusy;
  return (
    <SubTouchableOpacity
      accessibilityLabel={title}
      aria-busy={isBusy}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.button, isDisabled && styles.off]}
    >
      {isBusy ? (
        <ActivityIndicator size={ICON_SIZE} color={ColorPalette.white} />
      ) : (
        icon && <Icon name={icon} size={ICON_SIZE} color={ColorPalette.white} />
      )}
      <SubText t14 bold color={ColorPalette.white} style={styles.title}>
        {title}
      </SubText>
    </SubTouchableOpacity>
  );
}

/**
 * Used for both the spinner and the icon, so the title of a button with an icon does not move when
 * one replaces the other.
 */
const ICON_SIZE = scaleSize(20);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    columnGap: spacing.s12,
    paddingTop: spacing.s12,
    paddingHorizontal: spacing.s16,
    backgroundColor: ColorPalette.white,
  },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: spacing.s8,
    minHeight: Math.max(touchTarget, spacing.s48),
    paddingHorizontal: spacing.s8,
    paddingVertical: spacing.s4,
    borderRadius: radius.card,
    backgroundColor: ThemePalette.themeColor,
  },
  off: {backgroundColor: ThemePalette.themeColor40},
  title: {flexShrink: 1, textAlign: 'center'},
});
