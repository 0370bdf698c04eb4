import {StyleSheet, type StyleProp, type TextStyle} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {SubText} from './SubText';

type SplitNumberTextProps = {
  text?: string;
  /** The decimal separator in `text`. */
  split?: string;
  unit?: string;
  isSplit?: boolean;
  bigStyle?: StyleProp<TextStyle>;
  smallStyle?: StyleProp<TextStyle>;
};

/** A bold number, followed by its unit in small letters. With `isSplit`, the decimals are small as well. */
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
