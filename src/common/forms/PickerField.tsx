import type {Ref} from 'react';
import {ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {allowLineBreaks} from '@/foundation/text/allowLineBreaks';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {FieldTitle, type CommonFieldProps} from '@/ui/widgets/FieldTitle';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

export type PickerFieldProps = CommonFieldProps & {
  ref?: Ref<View>;
  value?: string;
  /** Shown while there is no value. */
  placeholder?: string;
  /** True if the value is missing or invalid. */
  isInvalid?: boolean;
  /** True while the value is loading. The user can select another one in the meantime. */
  isBusy?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

/** A form field whose value the user selects on another page or in a dialog. Looks like a `TitleInputField`. */
export function PickerField({
  ref,
  value,
  placeholder = i18nt('regbusinessinputpage_3'),
  isInvalid = false,
  isBusy = false,
  hasLine = true,
  style,
  onPress,
  ...title
}: PickerFieldProps) {
  const shown = value || (isBusy ? i18nt('creat_plant122') : placeholder);
  const color = value ? ColorPalette.f3E3A39 : ColorPalette.fCBCBCB;
  return (
    <View style={style}>
      <FieldTitle {...title} />
      <SubTouchableOpacity
        ref={ref}
        aria-label={`${title.title} ${shown}`}
        aria-busy={isBusy}
        onPress={onPress}
        style={[
          styles.row,
          {marginHorizontal: title.mustInputWidth},
          !hasLine && styles.withoutLine,
          isInvalid && styles.refused,
        ]}
      >
        <SubText t15 color={isInvalid ? ColorPalette.textAlertColor : color} style={styles.value}>
          {allowLineBreaks(shown)}
        </SubText>
        {isBusy ? (
          <ActivityIndicator size={ARROW_SIZE} color={ThemePalette.themeColor} />
        ) : (
          <Icon
            name="arrow-into"
            size={ARROW_SIZE}
            color={isInvalid ? ColorPalette.textAlertColor : ColorPalette.fC9CACA}
          />
        )}
      </SubTouchableOpacity>
    </View>
  );
}

const ARROW_SIZE = scaleSize(18);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s8,
    minHeight: touchTarget,
    // Separates a value with several lines from the title above and the line below.
    paddingVertical: spacing.s8,
    borderBottomWidth: 1,
    borderBottomColor: ColorPalette.divideLine,
  },
  withoutLine: {borderBottomColor: ColorPalette.transparent},
  refused: {borderBottomColor: ColorPalette.textAlertColor},
  // Without `minWidth`, a browser does not break a word that is longer than the line.
  value: {flex: 1, minWidth: 0},
});
