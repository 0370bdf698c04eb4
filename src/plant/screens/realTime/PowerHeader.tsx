import {StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {convert, VarType} from '@/foundation/units/units';
import type {PlantValue} from '@/store/records/plantEnergy';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';

/** The direction of the power: `to` the grid or battery, or `from` it. */
export type ArrowDirection = 'to' | 'from';

type PowerHeaderProps = {
  title: string;
  power?: PlantValue;
  icon?: IconName;
  status?: string;
  arrow?: ArrowDirection;
  /** A text below the arrow, such as the charge of the battery. */
  note?: string;
};

/**
 * The top of a card, with its title and the current power. Cards for the grid and the battery also have an icon, a
 * status and an arrow. The arrow shows the direction of the power, so the power has no minus sign.
 */
export function PowerHeader({title, power, icon, status, arrow, note}: PowerHeaderProps) {
  const shown = convert(power, VarType.POWER);
  const value = shown.getValue()?.replace('-', '');
  return (
    <>
      <View style={styles.row}>
        {icon && (
          <View style={styles.badge}>
            <Icon name={icon} size={scaleSize(24)} color={ColorPalette.normalColor} />
          </View>
        )}
        {status && (
          <View style={styles.status}>
            <SubText t10 color={ColorPalette.f707487} numberOfLines={1}>
              {status}
            </SubText>
            {arrow && (
              <Icon
                name="arrow"
                size={scaleSize(20)}
                color={ColorPalette.normalColor}
                style={arrow === 'to' && styles.mirrored}
              />
            )}
            {note && (
              <SubText t10 color={ColorPalette.f707487} numberOfLines={1}>
                {note}
              </SubText>
            )}
          </View>
        )}
        <SubText t14 color={ColorPalette.f707487} numberOfLines={2} style={styles.title}>
          {title}
        </SubText>
        <SubText t16 bold color={ColorPalette.black} numberOfLines={1}>
          {shown.isValid ? `${value} ${shown.getUnit()}` : Constant.NO_DATA_SHOW}
        </SubText>
      </View>
      <HorizontalSeparator style={styles.line} />
    </>
  );
}

const BADGE = scaleSize(40);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s12, margin: spacing.s16},
  badge: {
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorPalette.flowViewLightGreenA,
  },
  status: {alignItems: 'center', maxWidth: '30%'},
  mirrored: {transform: [{scaleX: -1}]},
  title: {flexShrink: 1},
  line: {width: 'auto', marginHorizontal: spacing.s16},
});
