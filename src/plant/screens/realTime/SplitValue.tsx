/** A value whose whole part is read first: decimals and unit stand small behind it. */
import {StyleSheet} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import type {UnitValue} from '@/foundation/units/units';
import {ColorPalette} from '@/theme/palette';
import {SubText} from '@/ui/text/SubText';

export function SplitValue({value}: {value: UnitValue}) {
  // The text 12.34 gives whole 12 and decimals 34. An invalid value falls back to the placeholder,
  // which leaves decimals undefined, so no dot is printed.
  const [whole, decimals] = (value.isValid && value.getValue()?.split('.')) || [Constant.NO_DATA_SHOW];
  return (
    <SubText t18 bold color={ColorPalette.f252B3A} numberOfLines={1}>
      {whole}
      <SubText t11 color={ColorPalette.f707487} style={styles.small}>
        {`${decimals === undefined ? '' : `.${decimals}`} ${value.getUnit()}`}
      </SubText>
    </SubText>
  );
}

/**
 * Nested text inherits the weight of its parent, so bold has to be reset here.
 */
const styles = StyleSheet.create({small: {fontWeight: 'normal'}});
