/** A number in bold letters with a smaller tail: its decimals, where it is split, and its unit. */
import {StyleSheet, type StyleProp, type TextStyle} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {SubText} from './SubText';

type SplitNumberTextProps = {
  text?: string;
  /** What stands between the whole number and its decimals. */
  split?: string;
  unit?: string;
  isSplit?: boolean;
  bigStyle?: StyleProp<TextStyle>;
  smallStyle?: StyleProp<TextStyle>;
};

export function SplitNumberText({
  text = '',
  split = '',
  unit = '',
  isSplit = true,
  bigStyle,
  smallStyle,
}: SplitNumberTextProps) {
  const [whole, decimals] = isSplit ? text.split(split) : [text];
  return (
    <SubText bold numberOfLines={1} style={bigStyle}>
      {whole || Constant.NO_DATA_SHOW}
      <SubText style={[styles.small, smallStyle]}>
        {`${decimals ? `.${decimals}` : ''} ${unit}`.trimEnd()}
      </SubText>
    </SubText>
  );
}

const styles = StyleSheet.create({small: {fontWeight: 'normal'}});
