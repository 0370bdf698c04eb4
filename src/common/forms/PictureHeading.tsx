/*
 * Stacks an image, a title and an optional text, all centred. It adds no outer padding, so the
 * page around it sets the distance to the edges.
 */
import {Image, StyleSheet, View, type ImageSourcePropType} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';

type PictureHeadingProps = {picture: ImageSourcePropType; title: string; text?: string};

/** An image with a title and an explanation, at the top of a page. */
export const PictureHeading = ({picture, title, text}: PictureHeadingProps) => (
  <View style={styles.heading}>
    <Image source={picture} style={styles.picture} />
    <SubText t16 bold accessibilityRole="header" style={styles.text}>
      {title}
    </SubText>
    {text && (
      <SubText t14 color={ColorPalette.textContentColor} style={styles.text}>
        {text}
      </SubText>
    )}
  </View>
);

/**
 * Title and explanation share the `text` style, and so the same line height despite their
 * different font sizes. The line height goes through `setFontSize`, not `scaleSize` as the picture
 * does.
 */
const styles = StyleSheet.create({
  heading: {alignItems: 'center', gap: spacing.s12},
  picture: {width: scaleSize(132), height: scaleSize(132), marginBottom: spacing.s12},
  text: {textAlign: 'center', lineHeight: setFontSize(21)},
});
