/*
 * Renders the inputs for one account holder without keeping any state of its own. The values come
 * in through `person`, and each edit goes out through `onChange`. The parent has to merge that
 * change and pass the result back, or the inputs won't keep what was typed. Errors are looked up
 * by field, and e-mail address and phone number share the field `account`.
 */
import {StyleSheet} from 'react-native';
import {AccountField} from '@/common/forms/AccountField';
import {NewPasswordField} from '@/common/forms/NewPasswordField';
import type {Navigation} from '@/common/navigation/rootStack';
import {Constant} from '@/foundation/config/constant';
import {checkCurrentLanguageIsChinese, i18nt} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';
import {touchTarget} from '@/theme/spacing';
import type {FieldErrorProps} from '@/ui/useFieldErrors';
import {SegmentTabBar} from '@/ui/widgets/SegmentTabBar';
import {formFieldDefaults, TitleInputField} from '@/ui/widgets/TitleInputField';
import type {PersonField, PersonInput} from './personInput';

type PersonFieldsProps = {
  person: PersonInput;
  /**
   * Each call carries just the changed key. Pressing the second tab sends `{isEmailInput: false}`,
   * so an e-mail address typed before stays in `person` and returns with the first tab.
   */
  onChange: (change: Partial<PersonInput>) => void;
  getFieldProps: (field: PersonField) => FieldErrorProps;
  navigation: Navigation;
};

/** The fields for the person who gets a new account: the name, the e-mail address or phone number, and the password. */
export function PersonFields({person, onChange, getFieldProps, navigation}: PersonFieldsProps) {
  // The country comes from the store and not from `person`, which is why `buildNewAccount` takes
  // the calling code as a separate argument.
  const country = useAppSelector(state => state.start.countryCodeInfo);
  const mandatoryProps = {mustInput: true, placeholder: i18nt('manage450')};
  // Without `IS_NEED_PHONE` there are no tabs, and nothing else here changes `isEmailInput`. The
  // value that the parent starts with then decides.
  return (
    <>
      {Constant.IS_NEED_PHONE && (
        <SegmentTabBar
          tabs={[i18nt('manage115'), i18nt('manage114')]}
          selectedIndex={person.isEmailInput ? 0 : 1}
          onChangeIndex={index => onChange({isEmailInput: index === 0})}
          numberOfLines={2}
          tabBoxStyle={styles.tab}
          totalStyle={styles.tabs}
        />
      )}
      <TitleInputField
        {...formFieldDefaults}
        {...getFieldProps('name')}
        title={i18nt('user83')}
        {...mandatoryProps}
        autoCapitalize={checkCurrentLanguageIsChinese() ? 'none' : 'sentences'}
        value={person.name}
        onChangeText={name => onChange({name})}
      />
      <AccountField
        {...getFieldProps('account')}
        {...mandatoryProps}
        account={person}
        emailTitle={i18nt('plant_detail260')}
        country={country}
        isCodeAlone
        onChangeEmail={email => onChange({email})}
        onChangePhone={phone => onChange({phone})}
        navigation={navigation}
      />
      <NewPasswordField
        {...getFieldProps('password')}
        title={i18nt('user97')}
        rule={i18nt('reguserinputpage_5')}
        mustInput
        value={person.password}
        onChangeText={password => onChange({password})}
      />
    </>
  );
}

const styles = StyleSheet.create({
  tabs: {paddingHorizontal: 0},
  tab: {minHeight: touchTarget},
});
