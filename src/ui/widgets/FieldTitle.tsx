import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {SubText} from '@/ui/text/SubText';

/** The props that all form fields with a title have in common. */
export type CommonFieldProps = {
  title: string;
  /** Shown after the title, such as a button for help. */
  titleItem?: ReactNode;
  mustInput?: boolean;
  /** The width that is reserved for the star, so that titles with and without a star are aligned. */
  mustInputWidth?: number;
  /** False for the last field of a card, which needs no line to separate it from the next one. */
  hasLine?: boolean;
};

type FieldTitleProps = Omit<CommonFieldProps, 'hasLine'> & {style?: StyleProp<ViewStyle>};

/** The title above a form field, after a red star if the field is required. */
export const FieldTitle = ({title, titleItem, mustInput, mustInputWidth, style}: FieldTitleProps) => (
  <View style={[styles.row, style]}>
    <RequiredStar isShown={mustInput} width={mustInputWidth} />
    <SubText t13 color={ColorPalette.f707487} style={styles.title}>
      {title}
    </SubText>
    {titleItem}
  </View>
);

export const RequiredStar = ({isShown = false, width = 0}: {isShown?: boolean; width?: number}) => (
  <SubText aria-hidden t13 color={ColorPalette.red} style={{minWidth: width}}>
    {isShown ? '*' : ''}
  </SubText>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  title: {flexShrink: 1},
});
