import type {ReactNode, Ref} from 'react';
import {StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {Icon, type IconProps} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableHighlight} from './SubTouchableHighlight';

type SettingItemProps = {
  ref?: Ref<View>;
  leftIcon?: IconProps['name'];
  leftIconSize?: number;
  leftIconColor?: string;
  leftIconStyle?: StyleProp<ViewStyle>;
  leftTitle?: string;
  leftTitleStyle?: StyleProp<TextStyle>;
  leftItemStyle?: StyleProp<ViewStyle>;
  isMandatory?: boolean;
  rightValue?: string;
  rightValueStyle?: StyleProp<TextStyle>;
  /** Shown while there is no value. */
  rightHint?: string;
  rightHintStyle?: StyleProp<TextStyle>;
  rightItemStyle?: StyleProp<ViewStyle>;
  /** Shown after the value, such as an avatar or a switch. */
  rightElement?: ReactNode;
  /** Lets the user select and copy the value. */
  selectable?: boolean;
  isShowArrow?: boolean;
  arrowColor?: string;
  arrowSize?: number;
  numberOfLines?: number;
  bgColor?: string;
  style?: StyleProp<ViewStyle>;
  /** The value is being changed. The row keeps the focus, but ignores presses. */
  isBusy?: boolean;
  onPress?: () => void;
};

/** A row in a list of settings: the title on the left, the current value on the right. */
export function SettingItem({
  ref,
  bgColor = ColorPalette.fFFFFFF,
  style,
  isBusy,
  onPress,
  ...content
}: SettingItemProps) {
  const rowStyle = [styles.row, {backgroundColor: bgColor}, style];
  if (!onPress) {
    return (
      <View ref={ref} style={rowStyle}>
        <Content {...content} />
      </View>
    );
  }
  const {leftTitle, rightValue, rightHint} = content;
  return (
    <SubTouchableHighlight
      ref={ref}
      // Without a label, Android's screen reader reads only "busy" for a row that has been busy before.
      accessibilityLabel={
        isBusy === undefined ? undefined : [leftTitle, rightValue || rightHint].filter(Boolean).join(' ')
      }
      aria-busy={isBusy}
      style={rowStyle}
      onPress={isBusy ? undefined : () => onPress()}
    >
      <Content {...content} rightItemStyle={[content.rightItemStyle, isBusy && styles.busyValue]} />
    </SubTouchableHighlight>
  );
}

function Content({
  leftIcon = '',
  leftIconSize = scaleSize(16),
  leftIconColor,
  leftIconStyle,
  leftTitle = '',
  leftTitleStyle,
  leftItemStyle,
  isMandatory = false,
  rightValue = '',
  rightValueStyle,
  rightHint = '',
  rightHintStyle,
  rightItemStyle,
  rightElement,
  selectable = false,
  isShowArrow = true,
  arrowColor = ColorPalette.fC9CACA,
  arrowSize = scaleSize(18),
  numberOfLines = 1,
}: Omit<SettingItemProps, 'ref' | 'bgColor' | 'style' | 'isBusy' | 'onPress'>) {
  const hasText = rightValue !== '' || rightHint !== '';
  return (
    <View style={styles.content}>
      <View style={[styles.left, hasText && styles.besideText, leftItemStyle]}>
        <Icon
          name={leftIcon}
          size={leftIconSize}
          color={leftIconColor}
          style={[styles.icon, leftIconStyle]}
        />
        {isMandatory && (
          <SubText t15 color={ColorPalette.textAlertColor}>
            *
          </SubText>
        )}
        <SubText
          t14
          color={ColorPalette.f3E3A39}
          numberOfLines={numberOfLines}
          style={[styles.title, leftTitleStyle]}
        >
          {leftTitle}
        </SubText>
      </View>
      <View style={[styles.right, hasText && styles.text, rightItemStyle]}>
        {rightValue ? (
          <SubText
            t14
            color={ColorPalette.f686666}
            selectable={selectable}
            numberOfLines={numberOfLines}
            style={[styles.value, rightValueStyle]}
          >
            {rightValue}
          </SubText>
        ) : (
          <SubText
            t14
            color={ColorPalette.fC9CACA}
            numberOfLines={numberOfLines}
            style={[styles.value, rightHintStyle]}
          >
            {rightHint}
          </SubText>
        )}
        {rightElement}
        {isShowArrow && <Icon name="arrow-into" size={arrowSize} color={arrowColor} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {minHeight: scaleSize(48), justifyContent: 'center', paddingHorizontal: scaleSize(16)},
  content: {flexDirection: 'row', alignItems: 'center', paddingVertical: scaleSize(8)},
  // The title keeps its width, up to 70 % of the row. A long value is shortened first.
  left: {flexShrink: 1, flexDirection: 'row', alignItems: 'center'},
  besideText: {maxWidth: '70%'},
  icon: {marginRight: scaleSize(8)},
  title: {flexShrink: 1},
  right: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    marginLeft: scaleSize(12),
  },
  text: {flexShrink: 1, flexBasis: 0},
  busyValue: {opacity: 0.4},
  // Without a minimum width of 0 a long word would overlap the title instead of breaking.
  value: {flexShrink: 1, minWidth: 0, textAlign: 'right'},
});
