/** The title above a field of a form. A star marks what must be filled in. */
import type {ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {SubText} from '@/ui/text/SubText';

/** What the fields of a form have in common. */
export type FieldLook = {
  title: string;
  /** Stands behind the title. */
  titleItem?: ReactNode;
  mustInput?: boolean;
  /** The space for the star. With it, titles with and without one begin in one line. */
  mustInputWidth?: number;
  /** False for the last field of a card, where nothing is left to set apart. */
  hasLine?: boolean;
};

type FieldTitleProps = Omit<FieldLook, 'hasLine'> & {style?: StyleProp<ViewStyle>};

export const FieldTitle = ({title, titleItem, mustInput, mustInputWidth, style}: FieldTitleProps) => (
  <View style={[styles.row, style]}>
    <Star isShown={mustInput} width={mustInputWidth} />
    <SubText t13 color={ColorPalette.f707487} style={styles.title}>
      {title}
    </SubText>
    {titleItem}
  </View>
);

export const Star = ({isShown = false, width = 0}: {isShown?: boolean; width?: number}) => (
  <SubText aria-hidden t13 color={ColorPalette.red} style={{minWidth: width}}>
    {isShown ? '*' : ''}
  </SubText>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  title: {flexShrink: 1},
});
