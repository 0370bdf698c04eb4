import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';
import {inputTextStyle} from '@/ui/widgets/FormField';
import {DecorationInput, type DecorationInputProps} from './DecorationInput';

type TipDecorationInputProps = Omit<DecorationInputProps, 'style' | 'inputStyle'> & {
  style?: StyleProp<ViewStyle>;
  tip?: string;
  nessary?: boolean;
};

/** A text field below its label. The label of a required field begins with a star. */
export function TipDecorationInput({style, tip, nessary = true, ...input}: TipDecorationInputProps) {
  return (
    <View style={style}>
      <SubText t12>
        {nessary && <SubText color={ColorPalette.textAlertColor}>*</SubText>}
        {tip}
      </SubText>
      <DecorationInput
        accessibilityLabel={tip}
        {...input}
        style={styles.input}
        inputStyle={[inputTextStyle, nessary && styles.afterStar]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  input: {marginTop: scaleSize(4)},
  // Aligns the text with the label instead of the star before it.
  afterStar: {paddingHorizontal: scaleSize(7)},
});
