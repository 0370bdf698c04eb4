/** The account to type in: an e-mail address, or a mobile number behind its country. */
import type {Navigation} from '@/common/navigation/rootStack';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import type {RefusedField} from '@/ui/useRefusal';
import {EmailField} from './EmailField';
import {PhoneField} from './PhoneField';
import type {TypedAccount} from './typedAccount';

type AccountFieldProps = RefusedField & {
  account: Omit<TypedAccount, 'phonePrefix'>;
  emailTitle: string;
  country: Partial<PhonePrefixBean>;
  isCodeAlone?: boolean;
  onChangeEmail: (email: string) => void;
  onChangePhone: (phone: string) => void;
  /** Leads to the choice of the country. */
  navigation: Navigation;
  placeholder?: string;
  mustInput?: boolean;
};

export const AccountField = ({
  account: {isEmailInput, email, phone},
  emailTitle,
  country,
  isCodeAlone,
  onChangeEmail,
  onChangePhone,
  navigation,
  ...look
}: AccountFieldProps) =>
  isEmailInput ? (
    <EmailField {...look} title={emailTitle} value={email} onChangeText={onChangeEmail} />
  ) : (
    <PhoneField
      {...look}
      country={country}
      isCodeAlone={isCodeAlone}
      value={phone}
      onChangeText={onChangePhone}
      navigation={navigation}
    />
  );
