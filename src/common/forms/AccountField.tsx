/** The account to type in: an e-mail address, or a mobile number behind its country. */
import type {Navigation} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';
import type {RefusedField} from '@/ui/useRefusal';
import {CountryChip} from '@/ui/widgets/CountryChip';
import {formField, TitleInputField} from '@/ui/widgets/TitleInputField';
import type {TypedAccount} from './typedAccount';

type AccountFieldProps = RefusedField & {
  account: Omit<TypedAccount, 'phonePrefix'>;
  emailTitle: string;
  onChangeEmail: (email: string) => void;
  onChangePhone: (phone: string) => void;
  /** Leads to the choice of the country. */
  navigation: Navigation;
};

export function AccountField({
  account: {isEmailInput, email, phone},
  emailTitle,
  onChangeEmail,
  onChangePhone,
  navigation,
  ...refusal
}: AccountFieldProps) {
  const country = useAppSelector(state => state.start.countryCodeInfo);
  const placeholder = i18nt('registry_8');

  return isEmailInput ? (
    <TitleInputField
      {...formField}
      {...refusal}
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
      {...refusal}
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
