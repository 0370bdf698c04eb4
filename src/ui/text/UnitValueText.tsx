import {StyleSheet} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import type {UnitValue} from '@/foundation/units/units';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {SubText} from './SubText';

type UnitValueTextProps = {
  value: UnitValue;
  color?: string;
  /** For grids of values: dark, slightly smaller, and with the unit even if the value is missing. */
  isPlain?: boolean;
};

/** A value with a large whole part, and with small decimals and unit. */
export function UnitValueText({value, color = ThemePalette.themeColor, isPlain = false}: UnitValueTextProps) {
  const text = value.isValid ? value.getValue() : null;
  const [whole, decimals] = (text ?? Constant.NO_DATA_SHOW).split('.');
  const unit = text !== null || isPlain ? value.getUnit() : '';
  return (
    <SubText
      t18={isPlain}
      t20={!isPlain}
      bold
      color={isPlain ? ColorPalette.f252B3A : color}
      numberOfLines={1}
    >
      {whole}
      {decimals !== undefined && (
        <SubText style={isPlain ? styles.plain : [styles.decimals, {color}]}>{`.${decimals}`}</SubText>
      )}
      {unit !== '' && <SubText style={isPlain ? styles.plain : styles.unit}>{` ${unit}`}</SubText>}
    </SubText>
  );
}

const styles = StyleSheet.create({
  decimals: {fontSize: setFontSize(12), fontWeight: 'bold'},
  unit: {fontSize: setFontSize(12), fontWeight: 'normal', color: ColorPalette.f707487},
  plain: {fontSize: setFontSize(11), fontWeight: 'normal', color: ColorPalette.f707487},
});
