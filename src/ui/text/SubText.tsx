import {type StyleProp, StyleSheet, Text, type TextProps, type TextStyle} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';

/** The font sizes with a prop, such as `t14`. If several of these props are set, the last one in this list applies. */
const sizes = [96, 32, 30, 20, 21, 18, 17, 16, 15, 14, 13, 12, 11, 10, 9] as const;

type SizeFlag = `t${(typeof sizes)[number]}`;

const sizeProps = sizes.map(size => ({flag: `t${size}`, ownStyle: `t${size}Style`}) as const);
const sizePropNames = new Set<string>(sizeProps.flatMap(({flag, ownStyle}) => [flag, ownStyle]));
// Without `StyleSheet.create`, a browser would have to convert the style again for each text of a long list.
const fontSizes = StyleSheet.create(
  Object.fromEntries(sizes.map(size => [`t${size}`, {fontSize: setFontSize(size)}])) as Record<
    SizeFlag,
    TextStyle
  >,
);

export type SubTextProps = TextProps & {
  color?: string;
  /** Uses the theme colour instead of `color`. */
  theme?: boolean;
  bold?: boolean;
  /** Shows "--" for an empty text, no text or the number 0. */
  shouldShowPlaceholder?: boolean;
} & {[flag in SizeFlag]?: boolean} & {[style in `${SizeFlag}Style`]?: StyleProp<TextStyle>};

/**
 * The text component of the application, with colours of the theme, size props such as `t14`, and "--" for a missing
 * value.
 */
export function SubText({
  color = ColorPalette.textTitleColor,
  theme,
  bold,
  shouldShowPlaceholder = false,
  style,
  children,
  ...rest
}: SubTextProps) {
  const sizeStyles = sizeProps
    .filter(({flag}) => rest[flag])
    .map(({flag, ownStyle}) => [fontSizes[flag], rest[ownStyle]]);
  const textProps = Object.fromEntries(Object.entries(rest).filter(([name]) => !sizePropNames.has(name)));
  return (
    <Text
      {...textProps}
      style={[{color: theme ? ThemePalette.themeColor : color}, bold && styles.bold, sizeStyles, style]}
    >
      {shouldShowPlaceholder && !children ? Constant.NO_DATA_SHOW : children}
    </Text>
  );
}

const styles = StyleSheet.create({
  bold: {fontWeight: 'bold'},
});
