/*
 * Shows either the e-mail field or the phone field, depending on `account.isEmailInput`. It keeps
 * no state: both texts come from the parent, and each field reports edits through its own
 * callback, so switching the kind of input does not by itself discard the other text.
 */
import type {Navigation} from '@/common/navigation/rootStack';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import type {FieldErrorProps} from '@/ui/useFieldErrors';
import type {AccountInput} from './accountInput';
import {EmailField} from './EmailField';
import {PhoneField} from './PhoneField';

type AccountFieldProps = FieldErrorProps & {
  /**
   * The prefix is left out because the phone field takes its country from the separate `country`
   * prop.
   */
  account: Omit<AccountInput, 'phonePrefix'>;
  emailTitle: string;
  country: Partial<PhonePrefixBean>;
  isCodeAlone?: boolean;
  onChangeEmail: (email: string) => void;
  onChangePhone: (phone: string) => void;
  /** Opens the list of countries. */
  navigation: Navigation;
  /**
   * This and `mustInput` are passed on with the error props to whichever field is shown. Without a
   * placeholder, that field uses its own default.
   */
  placeholder?: string;
  mustInput?: boolean;
};

/** A form field for the user's account: an e-mail address or a mobile number. */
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
