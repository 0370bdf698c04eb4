/** The header of a screen that draws its own: as high and coloured as the navigator's, with room for more than a title. */
import {getDefaultHeaderHeight} from '@react-navigation/elements';
import type {ReactNode} from 'react';
import {StatusBar, StyleSheet, View} from 'react-native';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SpokenHeading} from '@/ui/text/SpokenHeading';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {HeaderBackButton} from './HeaderBackButton';

type HeaderBarProps = {
  title?: string;
  /** Dark on white instead of white on the theme colour. */
  isWhite?: boolean;
  /** For the first page of a tab. */
  hasBackButton?: boolean;
  /** Runs before the way back is taken. */
  onBack?: () => void;
  /** See `HeaderBackButton`. */
  isOneStep?: boolean;
  right?: ReactNode;
  /** Stands in the place of the title, such as a search bar. Who hears the screen has the title, too. */
  children?: ReactNode;
};

/** Phones are held upright. */
const upright = {width: 1, height: 2};

export function HeaderBar({
  title,
  isWhite = false,
  hasBackButton = true,
  onBack,
  isOneStep,
  right,
  children,
}: HeaderBarProps) {
  const {top} = useInsets();
  const background = isWhite ? ColorPalette.white : ThemePalette.themeColor;
  const color = isWhite ? ColorPalette.backButtonColor : ColorPalette.white;
  return (
    <View
      style={[
        styles.bar,
        {
          minHeight: getDefaultHeaderHeight(upright, false, top),
          paddingTop: top,
          backgroundColor: background,
        },
      ]}
    >
      <StatusBar
        hidden={false}
        backgroundColor={background}
        barStyle={isWhite ? 'dark-content' : 'light-content'}
      />
      <View style={!children && styles.side}>
        {hasBackButton && <HeaderBackButton backButtonColor={color} onBack={onBack} isOneStep={isOneStep} />}
      </View>
      {children ? (
        <View style={styles.middle}>
          {title && <SpokenHeading>{title}</SpokenHeading>}
          {children}
        </View>
      ) : (
        <SubText
          bold
          accessibilityRole={title ? 'header' : undefined}
          color={color}
          numberOfLines={1}
          style={[styles.title, {fontSize: LabelFont.font17.fontSize}]}
        >
          {title}
        </SubText>
      )}
      <View style={[styles.right, !children && styles.side]}>{right}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {flexDirection: 'row', alignItems: 'center'},
  // Two sides of equal width keep the title in the middle, as long as both have room.
  side: {flexGrow: 1, flexShrink: 0, flexBasis: 0, minWidth: spacing.s16 + 50},
  middle: {flex: 1},
  title: {flexShrink: 1, textAlign: 'center'},
  right: {flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', paddingRight: spacing.s4},
});
