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
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {FieldTitle, RequiredStar, type CommonFieldProps} from './FieldTitle';
import {FormField} from './FormField';
import {getTouchPadding} from './HitSlopArea';
import {IconBoxButton} from './IconBoxButton';

type InputProps = Pick<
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

type TitleInputFieldProps = InputProps &
  Partial<CommonFieldProps> & {
    ref?: Ref<TextInput>;
    /** The error message, if the current text has been rejected. Marks the field as invalid. */
    fault?: string;
    /** Shown after the placeholder. */
    subTitle?: string;
    placeholder?: string;
    /**
     * The placeholder explains what to enter, such as the rules for a password. Screen readers read it, and it may
     * have two lines.
     */
    announcesPlaceholder?: boolean;
    value?: string;
    bgColor?: string;
    onKeyPress?: (key: string) => void;
    onSubmitEditing?: (text: string) => void;
    style?: StyleProp<ViewStyle>;
    leftItem?: ReactNode;
    rightItem?: ReactNode;
    secureTextEntry?: boolean;
    eyeStyle?: StyleProp<ViewStyle>;
    /** Hides the title above an empty field, which shows the title as its placeholder. */
    autoHide?: boolean;
    underLineHighlight?: boolean;
    titleInputMargin?: number;
  };

const INPUT_HEIGHT = scaleSize(36);

/** The style of a button beside the text: large enough for a finger, without making the row of the field higher. */
export const inputButtonStyle = {
  minHeight: touchTarget,
  marginVertical: -getTouchPadding(INPUT_HEIGHT),
} as const;

/**
 * The default props of the fields in longer forms: the title is always visible, and the line is highlighted while the
 * field has the focus.
 */
export const formFieldDefaults = {
  autoHide: false,
  underLineHighlight: true,
  titleInputMargin: spacing.s4,
  maxLength: Constant.INPUT.TEXT_LENGTH_MAX,
} as const;

/**
 * A text field with its title above. While it is empty, it shows a placeholder, or its title if there is none. A
 * password can be shown and hidden.
 */
export function TitleInputField({
  ref,
  fault,
  title = '',
  titleItem,
  subTitle = '',
  placeholder,
  announcesPlaceholder = false,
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
  const isInvalid = fault !== undefined;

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
          {(isEmpty || announcesPlaceholder) && (
            <View
              id={hintId}
              aria-hidden
              style={[
                styles.placeholder,
                announcesPlaceholder ? styles.hintBox : StyleSheet.absoluteFill,
                secureTextEntry && styles.leaveRoomForEye,
                !isEmpty && styles.invisible,
              ]}
            >
              <RequiredStar isShown={mustInput && autoHide} width={mustInputWidth} />
              <SubText
                t15
                color={isInvalid ? ColorPalette.textAlertColor : ColorPalette.fCBCBCB}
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
            {...(announcesPlaceholder && {accessibilityHint: placeholder, 'aria-describedby': hintId})}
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
              announcesPlaceholder && styles.overHint,
              {paddingLeft: mustInputWidth},
              isInvalid && styles.invalidText,
              secureTextEntry ? styles.leaveRoomForEye : {paddingRight: mustInputWidth},
            ]}
          />
          {secureTextEntry && (
            <IconBoxButton
              icon={isHidden ? 'visible' : 'invisible'}
              label={getAccessibilityLabel(isHidden ? 'showPassword' : 'hidePassword')}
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
          isFocused && underLineHighlight && styles.focusedLine,
          isInvalid && styles.invalidLine,
          !hasLine && !isFocused && !isInvalid && styles.invisible,
        ]}
      />
    </View>
  );
}

const EYE_SIZE = 20;

const styles = StyleSheet.create({
  invisible: {opacity: 0},
  // With this line height, two lines of a long placeholder fit into the field.
  hint: {flexShrink: 1, lineHeight: setFontSize(17)},
  row: {flexDirection: 'row', alignItems: 'center'},
  field: {flex: 1, minWidth: 0},
  placeholder: {
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'none',
  },
  // The placeholder stays mounted when the user types, so that a field with two lines keeps its height.
  hintBox: {minHeight: INPUT_HEIGHT, paddingVertical: spacing.s4},
  input: {
    flexGrow: 0,
    flexBasis: 'auto',
    height: INPUT_HEIGHT,
    fontSize: setFontSize(15),
    color: ColorPalette.f3E3A39,
    // Removes the focus ring of the browser, together with `outlineWidth: 0` in `FormField`.
    outlineStyle: 'solid',
  },
  overHint: {position: 'absolute', top: 0, width: '100%', height: '100%'},
  leaveRoomForEye: {paddingRight: touchTarget},
  eye: {position: 'absolute', right: 0, top: 0, bottom: 0},
  underline: {height: 1, marginTop: spacing.s4, backgroundColor: ColorPalette.divideLine},
  focusedLine: {backgroundColor: ThemePalette.themeColor},
  invalidLine: {backgroundColor: ColorPalette.textAlertColor},
  invalidText: {color: ColorPalette.textAlertColor},
});
