import {StyleSheet} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from './SubTouchableOpacity';
import {inputButtonStyle} from './TitleInputField';

type CountryCodeButtonProps = {
  country: Partial<PhonePrefixBean>;
  /** Hides the name of the country. */
  isCodeAlone?: boolean;
  onPress: () => void;
};

/** The country of a mobile number, such as "(Germany +49)" or "(+49)". A press opens the list of countries. */
export const CountryCodeButton = ({
  country: {countryName, phonePrefix},
  isCodeAlone = false,
  onPress,
}: CountryCodeButtonProps) => (
  <SubTouchableOpacity onPress={onPress} style={styles.chip}>
    <SubText t15 color={ColorPalette.f3E3A39} numberOfLines={1} style={styles.name}>
      ({isCodeAlone && phonePrefix ? '' : (countryName ?? Constant.NO_DATA_SHOW)}
    </SubText>
    {/* If there is not enough space, the name of the country is shortened, but never the calling code. */}
    <SubText t15 color={ColorPalette.f3E3A39} style={styles.prefix}>
      {phonePrefix ? `${isCodeAlone ? '' : '\u00a0'}+${phonePrefix})` : ')'}
    </SubText>
    <Icon name="unfold" size={scaleSize(12)} color={ColorPalette.f707487} style={styles.arrow} />
  </SubTouchableOpacity>
);

const styles = StyleSheet.create({
  chip: {
    ...inputButtonStyle,
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: scaleSize(176),
    paddingRight: spacing.s8,
  },
  name: {flexShrink: 1},
  prefix: {flexShrink: 0},
  arrow: {marginLeft: spacing.s4},
});
