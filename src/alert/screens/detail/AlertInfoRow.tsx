/*
 * Lays out a title, a value and an optional icon, and chooses the wrapper by whether the row has a
 * press handler.
 */
import {StyleSheet, View} from 'react-native';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type AlertInfoRowProps = {
  title: string;
  value?: string | null;
  /**
   * If undefined, the choice of colour is left to SubText.
   */
  valueColor?: string;
  /** Shows what a press on the row does. */
  icon?: IconName;
  onPress?: () => void;
};

/** A row with a title on the left and a value on the right. With `onPress`, it is a button. */
export function AlertInfoRow({title, value, valueColor, icon, onPress}: AlertInfoRowProps) {
  // Built once for both wrappers, so that pressable and plain rows look the same. The arrow has
  // its own palette colour, and other icons take the theme colour.
  const content = (
    <>
      <SubText t13 color={ColorPalette.f707487} style={styles.title}>
        {withColonAndSpace(title)}
      </SubText>
      <SubText t14 color={valueColor} numberOfLines={2} shouldShowPlaceholder style={styles.value}>
        {value}
      </SubText>
      {icon && (
        <Icon
          name={icon}
          size={scaleSize(18)}
          color={icon === 'arrow-into' ? ColorPalette.fC1C5CF : ThemePalette.themeColor}
        />
      )}
    </>
  );
  // The icon plays no part in this choice: a row with an icon but without onPress is still a plain
  // View.
  return onPress ? (
    <SubTouchableOpacity onPress={onPress} style={styles.row}>
      {content}
    </SubTouchableOpacity>
  ) : (
    <View style={styles.row}>{content}</View>
  );
}

/**
 * The title takes at most half of the width and the value fills the rest, so a long title cannot
 * push the value out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: touchTarget,
    columnGap: spacing.s8,
    paddingVertical: spacing.s4,
  },
  title: {maxWidth: '50%'},
  value: {flex: 1, textAlign: 'right'},
});
