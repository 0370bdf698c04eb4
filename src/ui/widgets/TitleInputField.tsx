/**
 * A line to type in, with its title above. While it is empty a placeholder stands in it, or the title itself;
 * a password can be shown and hidden again.
 */
import {useId, useState, type ReactNode, type Ref} from 'react';
import {
  StyleSheet,
  View,
  type StyleProp,
  type TextInput,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {spoken} from '@/foundation/i18n/spoken';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {FieldTitle, Star, type FieldLook} from './FieldTitle';
import {FormField} from './FormField';
import {IconBoxButton} from './IconBoxButton';
import {touchReach} from './TouchMargin';

type PassedOn = Pick<
  TextInputProps,
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'clearButtonMode'
  | 'keyboardType'
  | 'returnKeyType'
  | 'maxLength'
  | 'onChangeText'
>;

type TitleInputFieldProps = PassedOn &
  Partial<FieldLook> & {
    ref?: Ref<TextInput>;
    /** What was wrong with the text that stands in the field. */
    fault?: string;
    /** Stands behind the placeholder. */
    subTitle?: string;
    placeholder?: string;
    /** The placeholder tells what to type, so people who hear the screen are told as well. */
    isHintSpoken?: boolean;
    value?: string;
    bgColor?: string;
    onKeyPress?: (key: string) => void;
    onSubmitEditing?: (text: string) => void;
    style?: StyleProp<ViewStyle>;
    leftItem?: ReactNode;
    rightItem?: ReactNode;
    secureTextEntry?: boolean;
    eyeStyle?: StyleProp<ViewStyle>;
    /** Shows the title only above a text, because an empty field shows it inside. */
    autoHide?: boolean;
    underLineHighlight?: boolean;
    titleInputMargin?: number;
  };

const INPUT_HEIGHT = scaleSize(36);

/** For what is pressed beside the text: as high as a finger without making its line higher. */
export const besideInput = {minHeight: touchTarget, marginVertical: -touchReach(INPUT_HEIGHT)} as const;

/** How the fields of the longer forms look: the titles stay, and the line shows where one types. */
export const formField = {
  autoHide: false,
  underLineHighlight: true,
  titleInputMargin: spacing.s4,
  maxLength: Constant.INPUT.TEXT_LENGTH_MAX,
} as const;

export function TitleInputField({
  ref,
  fault,
  title = '',
  titleItem,
  subTitle = '',
  placeholder,
  isHintSpoken = false,
  value = '',
  bgColor = ColorPalette.fFFFFFF,
  onKeyPress,
  onSubmitEditing,
  style,
  leftItem,
  rightItem,
  mustInput = false,
  mustInputWidth = 0,
  secureTextEntry = false,
  eyeStyle,
  autoHide = true,
  underLineHighlight = false,
  hasLine = true,
  titleInputMargin = 0,
  clearButtonMode = 'while-editing',
  ...input
}: TitleInputFieldProps) {
  const [isFocused, setFocused] = useState(false);
  const [isHidden, setHidden] = useState(secureTextEntry);
  const isEmpty = value === '';
  const hintId = useId();
  const isRefused = fault !== undefined;

  return (
    <View style={[{backgroundColor: bgColor}, style]}>
      <View aria-hidden={autoHide && isEmpty} style={autoHide && isEmpty && styles.invisible}>
        <FieldTitle
          {...{title, titleItem, mustInput, mustInputWidth}}
          style={{marginBottom: titleInputMargin}}
        />
      </View>

      <View style={styles.row}>
        {leftItem && <View style={{marginLeft: mustInputWidth}}>{leftItem}</View>}
        <View style={styles.field}>
          {(isEmpty || isHintSpoken) && (
            <View
              id={hintId}
              aria-hidden
              style={[
                styles.placeholder,
                isHintSpoken ? styles.asHighAsHint : StyleSheet.absoluteFill,
                secureTextEntry && styles.besideEye,
                !isEmpty && styles.invisible,
              ]}
            >
              <Star isShown={mustInput && autoHide} width={mustInputWidth} />
              <SubText
                t15
                color={isRefused ? ColorPalette.textAlertColor : ColorPalette.fCBCBCB}
                numberOfLines={2}
                style={styles.hint}
              >
                {placeholder ?? title}
                {subTitle}
              </SubText>
            </View>
          )}
          <FormField
            autoCapitalize="none"
            autoCorrect={false}
            returnKeyType="done"
            {...input}
            {...(isHintSpoken && {accessibilityHint: placeholder, 'aria-describedby': hintId})}
            fault={fault}
            ref={ref}
            value={value}
            aria-label={title || placeholder}
            clearButtonMode={clearButtonMode}
            secureTextEntry={secureTextEntry && isHidden}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            onKeyPress={({nativeEvent}) => onKeyPress?.(nativeEvent.key)}
            onSubmitEditing={({nativeEvent}) => onSubmitEditing?.(nativeEvent.text)}
            style={[
              styles.input,
              isHintSpoken && styles.overHint,
              {paddingLeft: mustInputWidth},
              isRefused && styles.refusedText,
              secureTextEntry ? styles.besideEye : {paddingRight: mustInputWidth},
            ]}
          />
          {secureTextEntry && (
            <IconBoxButton
              icon={isHidden ? 'visible' : 'invisible'}
              label={spoken(isHidden ? 'showPassword' : 'hidePassword')}
              size={scaleSize(EYE_SIZE)}
              color="#C7C8C8"
              boxStyle={[styles.eye, eyeStyle]}
              onClicked={() => setHidden(!isHidden)}
            />
          )}
        </View>
        {rightItem && <View style={{marginRight: mustInputWidth}}>{rightItem}</View>}
      </View>

      <View
        style={[
          styles.underline,
          {marginHorizontal: mustInputWidth},
          isFocused && underLineHighlight && styles.highlighted,
          isRefused && styles.refused,
          !hasLine && !isFocused && !isRefused && styles.invisible,
        ]}
      />
    </View>
  );
}

const EYE_SIZE = 20;

const styles = StyleSheet.create({
  invisible: {opacity: 0},
  // Two lines of a long hint fit into the field.
  hint: {flexShrink: 1, lineHeight: setFontSize(17)},
  row: {flexDirection: 'row', alignItems: 'center'},
  field: {flex: 1, minWidth: 0},
  placeholder: {
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'none',
  },
  // A hint that explains something may need two lines. It keeps their room while one types.
  asHighAsHint: {minHeight: INPUT_HEIGHT, paddingVertical: spacing.s4},
  input: {
    flexGrow: 0,
    flexBasis: 'auto',
    height: INPUT_HEIGHT,
    fontSize: setFontSize(15),
    color: ColorPalette.f3E3A39,
    // A browser's ring around the focused field goes only when the width is 0, too.
    outlineStyle: 'solid',
  },
  overHint: {position: 'absolute', top: 0, width: '100%', height: '100%'},
  besideEye: {paddingRight: touchTarget},
  eye: {position: 'absolute', right: 0, top: 0, bottom: 0},
  underline: {height: 1, marginTop: spacing.s4, backgroundColor: ColorPalette.divideLine},
  highlighted: {backgroundColor: ThemePalette.themeColor},
  refused: {backgroundColor: ColorPalette.textAlertColor},
  refusedText: {color: ColorPalette.textAlertColor},
});
