/** A value with its unit: the whole part large, decimals and unit small beside it. */
import {StyleSheet, type StyleProp, type TextStyle} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import type {UnitValue} from '@/foundation/units/units';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';
import {SubText} from './SubText';

type UnitTextProps = {value: UnitValue; color?: string; style?: StyleProp<TextStyle>};

export function UnitText({value, color = ThemePalette.themeColor, style}: UnitTextProps) {
  const text = value.isValid ? value.getValue() : null;
  // "72.5" gives "72" and "5", while "72" leaves `decimals` undefined, so that no dot is drawn.
  // `??` replaces only a missing text: an empty string would stay empty.
  const [whole, decimals] = (text ?? Constant.NO_DATA_SHOW).split('.');
  return (
    <SubText t20 bold color={color} numberOfLines={1} style={style}>
      {whole}
      {decimals !== undefined && <SubText style={[styles.small, {color}]}>.{decimals}</SubText>}
      {text !== null && value.getUnit() !== '' && <SubText style={styles.unit}> {value.getUnit()}</SubText>}
    </SubText>
  );
}

/**
 * `small` has no colour here because the value's colour is added where it is used. Without that,
 * the nested `SubText` would apply its own default colour. `unit` keeps its grey whatever `color`
 * is.
 */
const styles = StyleSheet.create({
  small: {fontSize: setFontSize(12), fontWeight: 'bold'},
  unit: {fontSize: setFontSize(12), fontWeight: 'normal', color: ColorPalette.f92959C},
});
