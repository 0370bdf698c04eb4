/*
 * Fixes the size, colour and margins of an `IconButton`, while the caller supplies the icon, label
 * and action.
 */
import {StyleSheet} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import type {IconName} from '@/ui/icons/Icon';
import {IconButton} from '@/ui/widgets/IconButton';

type HeaderIconButtonProps = {icon: IconName; label: string; onPress: () => void};

/** An icon button on the right side of the header. */
export const HeaderIconButton = (button: HeaderIconButtonProps) => (
  <IconButton
    {...button}
    iconProps={{size: scaleSize(22), color: ColorPalette.white}}
    containerStyle={styles.icon}
  />
);

/**
 * Margins add up in React Native, so two neighbouring buttons are twice `spacing.s12` apart.
 */
const styles = StyleSheet.create({icon: {marginHorizontal: spacing.s12}});
