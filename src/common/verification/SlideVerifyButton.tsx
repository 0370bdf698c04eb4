/*
 * Draws a button in one of two states and, when pressed, tells its parent where a slider dialog
 * should open to cover it. The state comes entirely from `checked`: a press does not change it, so
 * the parent has to set it after the verification. The position is measured at each press and
 * passed to `onPress`, in the form that `AwscTip` takes as `contenTop`.
 */
import {useRef} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, type View, type ViewStyle} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon, type IconProps} from '@/ui/icons/Icon';
import {measureInApp} from '@/ui/measureInApp';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type SlideVerifyButtonProps = {
  /**
   * Selects the title, icon and colours. It does not disable the button, so `onPress` is also
   * called when this is true.
   */
  checked?: boolean;
  uncheckTitle?: string;
  checkedTitle?: string;
  uncheckIcon?: IconProps['name'];
  checkedIcon?: IconProps['name'];
  size?: number;
  /**
   * Spread after the icon's own properties, so a name, size or colour given here wins over
   * `uncheckIcon`, `checkedIcon`, `size` and the colour of the state.
   */
  iconProps?: Partial<IconProps>;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /**
   * `contenTop` is the distance from the top of the screen at which the slider dialog covers this button. Undefined if
   * the button is too close to the top.
   */
  onPress?: (contenTop?: number) => void;
};

/**
 * How far above the button the card of the dialog starts. At a scale of 1, a button at 300 gives
 * 252, and a card 120 high then reaches to 372, past the button's lower edge at 348.
 */
const CARD_OFFSET = scaleSize(48);

/** Starts the slider verification, and shows whether the user has passed it. */
export function SlideVerifyButton({
  checked = false,
  uncheckTitle = i18nt('awsc_button_1'),
  checkedTitle = i18nt('awsc_button_2'),
  uncheckIcon = '',
  checkedIcon = 'prosperity',
  size = scaleSize(16),
  iconProps,
  containerStyle,
  titleStyle,
  onPress,
}: SlideVerifyButtonProps) {
  const button = useRef<View>(null);
  const color = checked ? ColorPalette.awscCheckedTitleColor : ColorPalette.awscUncheckTitleColor;

  // Measures on each press instead of once, because scrolling or a changed layout moves the
  // button. `onPress` therefore runs only after the measurement has finished.
  const press = async () => {
    const {top} = await measureInApp(button.current);
    // The comparison is strict, so the value passed on is above zero. At a scale of 1, a top of 48
    // or less gives undefined, for which `AwscTip` uses its default position.
    onPress?.(top > CARD_OFFSET ? top - CARD_OFFSET : undefined);
  };

  return (
    <SubTouchableOpacity
      ref={button}
      activeOpacity={0.75}
      onPress={() => void press()}
      style={[styles.button, checked && styles.checkedButton, containerStyle]}
    >
      <Icon name={checked ? checkedIcon : uncheckIcon} size={size} color={color} {...iconProps} />
      <SubText t14 color={color} style={[styles.title, titleStyle]}>
        {checked ? checkedTitle : uncheckTitle}
      </SubText>
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: spacing.s8,
    height: scaleSize(48),
    paddingHorizontal: spacing.s12,
    borderWidth: 1,
    borderRadius: radius.card,
    borderColor: ColorPalette.awscUncheckBorderColor,
    backgroundColor: ColorPalette.awscUncheckBgColor,
  },
  checkedButton: {
    borderColor: ColorPalette.awscCheckedBorderColor,
    backgroundColor: ColorPalette.awscCheckedBgColor,
  },
  title: {flexShrink: 1, textAlign: 'center'},
});
