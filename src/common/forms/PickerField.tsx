/** A line of a form that is chosen on a page of its own. Looks like the lines to type in around it. */
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type PickerFieldProps = {title: string; value?: string; onPress: () => void};

export const PickerField = ({title, value, onPress}: PickerFieldProps) => (
  <SubTouchableOpacity onPress={onPress} style={styles.field}>
    <SubText t13 color={ColorPalette.f868686}>
      {title}
    </SubText>
    <View style={styles.row}>
      <SubText t15 color={value ? ColorPalette.f3E3A39 : ColorPalette.fCBCBCB} style={styles.value}>
        {value || i18nt('regbusinessinputpage_3')}
      </SubText>
      <Icon name="arrow-into" size={scaleSize(18)} color={ColorPalette.fC9CACA} />
    </View>
  </SubTouchableOpacity>
);

const styles = StyleSheet.create({
  field: {minHeight: touchTarget, borderBottomWidth: 1, borderBottomColor: ColorPalette.divideLine},
  row: {flexDirection: 'row', alignItems: 'center', minHeight: scaleSize(40)},
  value: {flex: 1},
});
