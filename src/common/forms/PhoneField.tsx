/** A mobile number to type in, behind its country. */
import type {Navigation} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import type {RefusedField} from '@/ui/useRefusal';
import {CountryChip} from '@/ui/widgets/CountryChip';
import {formField, TitleInputField} from '@/ui/widgets/TitleInputField';

type PhoneFieldProps = Partial<RefusedField> & {
  placeholder?: string;
  mustInput?: boolean;
  /** Empty until it is known. */
  country: Partial<PhonePrefixBean>;
  isCodeAlone?: boolean;
  value: string;
  onChangeText: (phone: string) => void;
  /** Leads to the choice of the country. */
  navigation: Navigation;
};

export const PhoneField = ({
  placeholder = i18nt('registry_8'),
  country,
  isCodeAlone,
  navigation,
  ...field
}: PhoneFieldProps) => (
  <TitleInputField
    {...formField}
    {...field}
    title={i18nt('plant_detail259')}
    placeholder={placeholder}
    keyboardType="number-pad"
    leftItem={
      <CountryChip
        country={country}
        isCodeAlone={isCodeAlone}
        onPress={() => navigation.push('PhoneAreaCodeListPage', country)}
      />
    }
  />
);
