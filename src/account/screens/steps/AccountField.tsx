/** The account to type in: an e-mail address, or a mobile number behind its country. */
import type {TypedAccount} from '@/account/typedAccount';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useAppSelector} from '@/store/hooks';
import {i18nt} from '@/foundation/i18n/i18n';
import {CountryChip} from './CountryChip';
import {formField, TitleInputField} from './TitleInputField';

type AccountFieldProps = {
  account: Omit<TypedAccount, 'phonePrefix'>;
  emailTitle: string;
  onChangeEmail: (email: string) => void;
  onChangePhone: (phone: string) => void;
  /** Leads to the choice of the country. */
  navigation: ScreenProps['navigation'];
};

export function AccountField({
  account: {isEmailInput, email, phone},
  emailTitle,
  onChangeEmail,
  onChangePhone,
  navigation,
}: AccountFieldProps) {
  const country = useAppSelector(state => state.start.countryCodeInfo);
  const placeholder = i18nt('registry_8');

  return isEmailInput ? (
    <TitleInputField
      {...formField}
      key="email"
      title={emailTitle}
      placeholder={placeholder}
      autoComplete="email"
      value={email}
      onChangeText={onChangeEmail}
    />
  ) : (
    <TitleInputField
      {...formField}
      key="phone"
      title={i18nt('plant_detail259')}
      placeholder={placeholder}
      keyboardType="number-pad"
      value={phone}
      onChangeText={onChangePhone}
      leftItem={
        country.countryCode && (
          <CountryChip country={country} onPress={() => navigation.push('PhoneAreaCodeListPage', country)} />
        )
      }
    />
  );
}
