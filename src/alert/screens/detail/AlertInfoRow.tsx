/** One fact: what it is on the left, how it is on the right. Some lead on. */
import {StyleSheet, View} from 'react-native';
import {beforeValue} from '@/foundation/i18n/joints';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type AlertInfoRowProps = {
  title: string;
  value?: string | null;
  valueColor?: string;
  /** Says where a press leads. */
  icon?: IconName;
  onPress?: () => void;
};

export function AlertInfoRow({title, value, valueColor, icon, onPress}: AlertInfoRowProps) {
  const content = (
    <>
      <SubText t13 color={ColorPalette.f707487} style={styles.title}>
        {beforeValue(title)}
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
  return onPress ? (
    <SubTouchableOpacity onPress={onPress} style={styles.row}>
      {content}
    </SubTouchableOpacity>
  ) : (
    <View style={styles.row}>{content}</View>
  );
}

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
