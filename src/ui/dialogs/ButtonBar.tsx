import {StyleSheet, View} from 'react-native';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

export type DialogButton = {text: string; color?: string; onPress: () => void};

export type ButtonBarProps = {
  negative?: DialogButton;
  positive?: DialogButton;
  /** Each button accepts one press a second, instead of one every 300 ms. */
  isDebounced?: boolean;
};

/** The buttons at the bottom of a dialog, side by side and equally wide. Long labels wrap. */
export function ButtonBar({negative, positive, isDebounced = false}: ButtonBarProps) {
  return (
    <View style={[CommonStyles.modalButtonContent, styles.bar]}>
      {negative && (
        <SubTouchableOpacity
          acceptsQuickRetry={!isDebounced}
          style={[positive ? CommonStyles.modalButtonLeft : CommonStyles.modalRightLeft, styles.button]}
          onPress={negative.onPress}
        >
          <SubText t16 color={negative.color ?? ColorPalette.f92959C} style={styles.label}>
            {negative.text}
          </SubText>
        </SubTouchableOpacity>
      )}
      {positive && (
        <SubTouchableOpacity
          acceptsQuickRetry={!isDebounced}
          style={[CommonStyles.modalRightLeft, styles.button]}
          onPress={positive.onPress}
        >
          <SubText t16 color={positive.color ?? ThemePalette.themeColor} style={styles.label}>
            {positive.text}
          </SubText>
        </SubTouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {height: 'auto', minHeight: scaleSize(48)},
  button: {height: 'auto', minHeight: scaleSize(48), padding: scaleSize(8)},
  // Without the full width, a long word would extend beyond the button.
  label: {alignSelf: 'stretch', textAlign: 'center'},
});
