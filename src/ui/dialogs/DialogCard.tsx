import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {CommonStyles} from '@/theme/commonStyles';
import {setFontSize} from '@/theme/screen';
import {ButtonBar, type ButtonBarProps} from './ButtonBar';
import {DialogScrollView} from './DialogScrollView';

/** The white card of a dialog, with texts and up to two buttons below them. */
export const DialogCard = ({children, ...buttons}: ButtonBarProps & {children: ReactNode}) => (
  <View style={[CommonStyles.modalView, styles.card]}>
    <DialogScrollView>{children}</DialogScrollView>
    <ButtonBar {...buttons} />
  </View>
);

const {marginTop, ...titleMargins} = CommonStyles.modalTitle;

const styles = StyleSheet.create({
  // The space above the title belongs to the card, because some cards have no title.
  card: {flexShrink: 1, paddingTop: marginTop},
});

export const dialogTextStyles = StyleSheet.create({
  title: titleMargins,
  content: {
    ...CommonStyles.modalContentTitle,
    alignSelf: 'stretch',
    textAlign: 'left',
    lineHeight: setFontSize(20),
  },
});
