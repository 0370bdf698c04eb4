/** The box to tick before anything is registered, and the documents that it is about. */
import {StyleSheet, TouchableOpacity, View} from 'react-native';
import {ConsentText} from '@/account/screens/ConsentText';
import type {Navigation} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {commaBefore} from '@/foundation/i18n/joints';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {reachAround, TouchMargin} from '@/ui/widgets/TouchMargin';

const BOX_SIZE = scaleSize(14);
const margin = reachAround(BOX_SIZE);

type AgreementCheckRowProps = {
  isChecked: boolean;
  onPress: () => void;
  navigation: Navigation;
};

export const AgreementCheckRow = ({isChecked, onPress, navigation}: AgreementCheckRowProps) => (
  <View style={styles.row}>
    <TouchableOpacity
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      accessibilityLabel={i18nt('regaccountinputpage_11')}
      hitSlop={margin}
      onPress={onPress}
      style={styles.box}
    >
      <TouchMargin {...margin} />
      <Icon
        name={isChecked ? 'frame-agree' : 'frame-disagree'}
        size={BOX_SIZE}
        color={ThemePalette.themeColor}
      />
    </TouchableOpacity>
    <ConsentText
      t13
      color={ColorPalette.f868686}
      before={i18nt('regaccountinputpage_11')}
      onPressBefore={onPress}
      service={i18nt('regaccountinputpage_12')}
      between={commaBefore(i18nt('regaccountinputpage_13'))}
      privacy={i18nt('regaccountinputpage_13')}
      navigation={navigation}
      serviceTitle={i18nt('regaccountinputpage_14')}
      privacyTitle={i18nt('regaccountinputpage_15')}
      style={styles.text}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row'},
  box: {marginTop: scaleSize(2), marginRight: spacing.s8},
  text: {flex: 1, lineHeight: setFontSize(20)},
});
