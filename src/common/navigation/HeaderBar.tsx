import {getDefaultHeaderHeight} from '@react-navigation/elements';
import type {ReactNode} from 'react';
import {StatusBar, StyleSheet, View} from 'react-native';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {ScreenReaderHeading} from '@/ui/text/ScreenReaderHeading';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {HeaderBackButton} from './HeaderBackButton';

type HeaderBarProps = {
  title?: string;
  /** Dark on white instead of white on the theme colour. */
  isWhite?: boolean;
  /** False for the first page of a tab. */
  hasBackButton?: boolean;
  /** Called before the screen closes. */
  onBack?: () => void;
  /** See `HeaderBackButton`. */
  ignoresBackTo?: boolean;
  right?: ReactNode;
  /** Replaces the visible title, for example by a search bar. Screen readers still read out `title`. */
  children?: ReactNode;
};

/** Any size in portrait format, because the default height of the header depends only on the orientation. */
const portraitSize = {width: 1, height: 2};

/** A header that looks like that of the navigator, for screens that need more than a title and buttons in it. */
export function HeaderBar({
  title,
  isWhite = false,
  hasBackButton = true,
  onBack,
  ignoresBackTo,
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
          minHeight: getDefaultHeaderHeight(portraitSize, false, top),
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
        {hasBackButton && (
          <HeaderBackButton backButtonColor={color} onBack={onBack} ignoresBackTo={ignoresBackTo} />
        )}
      </View>
      {children ? (
        <View style={styles.middle}>
          {title && <ScreenReaderHeading>{title}</ScreenReaderHeading>}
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
  // Both sides have the same width, so that the title is centred if there is enough space.
  side: {flexGrow: 1, flexShrink: 0, flexBasis: 0, minWidth: spacing.s16 + 50},
  middle: {flex: 1},
  title: {flexShrink: 1, textAlign: 'center'},
  right: {flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', paddingRight: spacing.s4},
});
