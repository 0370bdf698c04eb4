import type {Navigation} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import type {FieldErrorProps} from '@/ui/useFieldErrors';
import {CountryCodeButton} from '@/ui/widgets/CountryCodeButton';
import {formFieldDefaults, TitleInputField} from '@/ui/widgets/TitleInputField';

type PhoneFieldProps = Partial<FieldErrorProps> & {
  placeholder?: string;
  mustInput?: boolean;
  /** An empty object until the country has been detected or selected. */
  country: Partial<PhonePrefixBean>;
  isCodeAlone?: boolean;
  value: string;
  onChangeText: (phone: string) => void;
  /** Opens the list of countries. */
  navigation: Navigation;
};

/** A form field for a mobile number, with its country in front. */
export const PhoneField = ({
  placeholder = i18nt('registry_8'),
  country,
  isCodeAlone,
  navigation,
  ...field
}: PhoneFieldProps) => (
  <TitleInputField
    {...formFieldDefaults}
    {...field}
    title={i18nt('plant_detail259')}
    placeholder={placeholder}
    keyboardType="number-pad"
    leftItem={
      <CountryCodeButton
        country={country}
        isCodeAlone={isCodeAlone}
        onPress={() => navigation.push('PhoneAreaCodeListPage', country)}
      />
    }
  />
);
