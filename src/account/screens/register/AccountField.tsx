/** The e-mail address or mobile number to register, and the two tabs between which the user chooses. */
import {StyleSheet, TouchableOpacity, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import type {MessageKey} from '@/catalogue';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {setEmail, setInputMode, setPhone} from '../../registration/actions';
import {CountryChip} from '../recovery/CountryChip';
import {TitleInputField} from '../TitleInputField';

/**
 * One limit for both kinds of account, the e-mail address and the mobile number.
 */
const {TEXT_LENGTH_MAX} = Constant.INPUT;

/**
 * Writes `isEmailInput`, which `AccountField` reads from the same slice. The two components
 * exchange no props, so they can be placed independently of each other.
 */
export function AccountTabs() {
  const dispatch = useAppDispatch();
  const isEmailInput = useAppSelector(state => state.registerInfo.isEmailInput);

  // The tab is chosen if its own mode equals the stored one. With `isEmailInput` false,
  // `tab('registry_6', false)` compares false with false and is highlighted, while the e-mail tab
  // is not.
  const tab = (title: MessageKey, isEmail: boolean) => {
    const isChosen = isEmail === isEmailInput;
    return (
      <TouchableOpacity
        accessibilityRole="tab"
        aria-selected={isChosen}
        onPress={() => dispatch(setInputMode(isEmail))}
        style={styles.tab}
      >
        <SubText t18={isChosen} t15={!isChosen} theme={isChosen} color={ColorPalette.f515561}>
          {i18nt(title)}
        </SubText>
      </TouchableOpacity>
    );
  };
  return (
    <View accessibilityRole="tablist" style={styles.tabs}>
      {tab('registry_5', true)}
      {tab('registry_6', false)}
    </View>
  );
}

export function AccountField({navigation}: Pick<ScreenProps, 'navigation'>) {
  const dispatch = useAppDispatch();
  const {isEmailInput, email, phone} = useAppSelector(state => state.registerInfo);
  // The country comes from the `start` slice, not from `registerInfo`. Without a `countryCode`
  // there is no chip in front of the number.
  const country = useAppSelector(state => state.start.countryCodeInfo);

  // The different keys make React mount a new field when the mode changes. Without them it would
  // reuse the same `TitleInputField` in this position, and its internal state would pass from the
  // address to the number.
  return isEmailInput ? (
    <TitleInputField
      key="email"
      title={i18nt('regaccountinputpage_3')}
      placeholder={i18nt('registry_8')}
      autoHide={false}
      value={email}
      maxLength={TEXT_LENGTH_MAX}
      onChangeText={text => dispatch(setEmail(text))}
    />
  ) : (
    <TitleInputField
      key="phone"
      title={i18nt('plant_detail259')}
      placeholder={i18nt('registry_8')}
      autoHide={false}
      keyboardType="number-pad"
      value={phone}
      maxLength={TEXT_LENGTH_MAX}
      onChangeText={text => dispatch(setPhone(text))}
      leftItem={
        country.countryCode && (
          <CountryChip country={country} onPress={() => navigation.push('PhoneAreaCodeListPage', country)} />
        )
      }
    />
  );
}

/**
 * The negative margin takes `spacing.s8` off the space above and below the row, which makes up for
 * part of the height that `touchTarget` adds.
 */
const styles = StyleSheet.create({
  // The touch areas are higher than the texts.
  tabs: {flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.s24, marginVertical: -spacing.s8},
  tab: {justifyContent: 'center', minHeight: touchTarget},
});
