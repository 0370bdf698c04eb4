import {StyleSheet, View} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';

/**
 * Shows the e-mail address or mobile number that receives the verification code. Looks like the fields of the form, but
 * cannot be edited.
 */
export const ReadOnlyContact = ({title, contact}: {title: string; contact: string}) => (
  <View>
    <SubText t13 color={ColorPalette.f707487}>
      {title}
    </SubText>
    <View style={styles.contact}>
      <SubText t15 color={ColorPalette.f686666}>
        {contact}
      </SubText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  contact: {
    justifyContent: 'center',
    minHeight: scaleSize(40),
    borderBottomWidth: 1,
    borderBottomColor: ColorPalette.divideLine,
  },
});
