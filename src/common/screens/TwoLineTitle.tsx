/** The title of a page between two words in its header, where a long one needs a second line. */
import {useTheme} from '@react-navigation/native';
import type {StackNavigationOptions} from '@react-navigation/stack';
import {StyleSheet} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {SubText} from '@/ui/text/SubText';

export const TwoLineTitle: StackNavigationOptions['headerTitle'] = ({children}) => <Title>{children}</Title>;

function Title({children}: {children: string}) {
  const {fonts} = useTheme();
  return (
    <SubText
      t18
      accessibilityRole="header"
      numberOfLines={2}
      color={ColorPalette.white}
      style={[fonts.bold, styles.title]}
    >
      {children}
    </SubText>
  );
}

/** Otherwise the header leaves room for an arrow only. */
export const betweenWords = {maxWidth: '46%'} as const;

const styles = StyleSheet.create({title: {textAlign: 'center'}});
