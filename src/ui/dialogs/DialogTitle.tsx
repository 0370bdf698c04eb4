import {StyleSheet} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {SubText, type SubTextProps} from '@/ui/text/SubText';

/** The title of a dialog or a sheet. Renders nothing if the text is empty. */
export const DialogTitle = ({children, style, ...text}: SubTextProps) =>
  children ? (
    <SubText
      t16
      bold
      accessibilityRole="header"
      color={ColorPalette.f3E3A39}
      style={[styles.title, style]}
      {...text}
    >
      {children}
    </SubText>
  ) : null;

const styles = StyleSheet.create({title: {textAlign: 'center'}});
