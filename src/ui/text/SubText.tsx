/** The text of the application: the theme's colours, sizes of the design, and a sign for a missing value. */
import {StyleSheet, Text, type StyleProp, type TextProps, type TextStyle} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';

/** When several sizes are asked for, the one that stands later here wins. */
const sizes = [96, 32, 30, 20, 21, 18, 17, 16, 15, 14, 13, 12, 11, 10, 9] as const;

type SizeFlag = `t${(typeof sizes)[number]}`;

const sizeProps = sizes.map(size => ({flag: `t${size}`, ownStyle: `t${size}Style`}) as const);
const sizePropNames = new Set<string>(sizeProps.flatMap(({flag, ownStyle}) => [flag, ownStyle]));
// Registered, because a browser would else have to translate them for each text of a long list.
const fontSizes = StyleSheet.create(
  Object.fromEntries(sizes.map(size => [`t${size}`, {fontSize: setFontSize(size)}])) as Record<
    SizeFlag,
    TextStyle
  >,
);

export type SubTextProps = TextProps & {
  color?: string;
  /** Takes the theme colour, whatever `color` says. */
  theme?: boolean;
  bold?: boolean;
  /** Shows "--" for an empty text, no text or the number 0. */
  shouldShowPlaceholder?: boolean;
} & {[flag in SizeFlag]?: boolean} & {[style in `${SizeFlag}Style`]?: StyleProp<TextStyle>};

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
