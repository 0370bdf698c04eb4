/*
 * Collects the data of a person and a role, checks them when "Save" is pressed, and hands a
 * finished account to `onSave`. The page that renders the form does the saving and may add its own
 * fields, whose completeness it reports through `areChildrenComplete`. Roles and calling codes are
 * selected on other pages and come back through `usePostBack`. The result of the save goes to
 * `handleResult`, which shares its hook with the link to the search for existing accounts.
 */
import {useEffect, useEffectEvent, useState, type ReactNode} from 'react';
import {Keyboard} from 'react-native';
import {StartAction} from '@/common/effects/startAction';
import {FormPage} from '@/common/forms/FormPage';
import {usePostBack} from '@/common/navigation/postBack';
import {useSaveButton} from '@/common/screens/useSaveButton';
import type {GrantedAccount} from '@/domain/parties/boundAccount';
import type {RoleId} from '@/domain/parties/services/roleService';
import {checkIsDefaultEmailInput} from '@/foundation/enums/accountType';
import {showToast} from '@/foundation/feedback/toast';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {buildContact} from '@/organisation/foundUserOrOrganisation';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import type {Role} from '@/store/slices/role';
import {useQuery} from '@/store/useQuery';
import {useFieldErrors} from '@/ui/useFieldErrors';
import {AccountSearchLink} from './AccountSearchLink';
import type {NewAccountOptions} from './newAccountOptions';
import {PersonFields} from './PersonFields';
import {findPersonErrors, buildNewAccount, emptyPerson, type PersonInput} from './personInput';
import {RoleField} from './RoleField';
import {
  useAccountCreationNavigation,
  type NewAccountCallback,
  type NewAccountPageProps,
} from './useAccountCreationNavigation';

type NewAccount = ReturnType<typeof buildNewAccount> & {roleId: RoleId; plantId: PlantId};

export type NewAccountFormProps = NewAccountPageProps & {
  kind: NewAccountOptions;
  isSaving: boolean;
  /**
   * Sends `account` to the service, and passes the result to `onResult`. The result contains `grantedAccount` for the
   * page that opened the form.
   */
  onSave: (account: NewAccount, grantedAccount: GrantedAccount, onResult: NewAccountCallback) => void;
  /** Whether all required fields in `children` have a value. */
  areChildrenComplete?: boolean;
  /** Renders further fields. `isChecked` is true after a press on "Save": from then on, missing values are marked. */
  children?: (isChecked: boolean) => ReactNode;
};

/**
 * The form for a new account with access to a plant: the data of the person, the fields in `children`, and the role.
 */
export function NewAccountForm({
  kind,
  isSaving,
  onSave,
  areChildrenComplete = true,
  children,
  ...screen
}: NewAccountFormProps) {
  const {navigation, route} = screen;
  const {openSearch, handleResult} = useAccountCreationNavigation(screen, kind);
  const dispatch = useAppDispatch();
  const {phonePrefix = ''} = useAppSelector(state => state.start.countryCodeInfo);
  // The initial state is passed as a function, so the default input mode is read only on the first
  // render and later renders keep what the user selected.
  const [person, setPerson] = useState<PersonInput>(() => ({
    ...emptyPerson,
    isEmailInput: checkIsDefaultEmailInput(),
  }));
  const [isChecked, setChecked] = useState(false);
  const [chosenRole, setChosenRole] = useState<Role>();
  const {data: roles} = useQuery(kind.roles, withoutErrorMessages);
  // Derived instead of stored, so the first role with an id becomes the default as soon as the
  // roles have loaded. A role that the user has chosen takes precedence.
  const role = chosenRole ?? roles?.find(({roleId}) => roleId);
  // The account field stands for the e-mail address or the phone number, depending on the input
  // mode.
  const fieldErrors = useFieldErrors({
    name: person.name,
    account: person.isEmailInput ? person.email : person.phone,
    password: person.password,
  });

  // Requests the calling code only if the store has none yet. As an effect event it can read the
  // current prefix although the effect below runs just once, on mount.
  const findCountry = useEffectEvent(() => {
    if (!phonePrefix) dispatch(StartAction.getCountryCodeInfo(withoutErrorMessages));
  });
  useEffect(() => findCountry(), []);

  // Posts without a page name are ignored. A post from the role page carries a role, and the
  // remaining ones are treated as the selection of a calling code.
  usePostBack(route, post => {
    if (!('pageName' in post)) return;
    if (post.pageName === 'RoleListPage') setChosenRole(post.role);
    else dispatch(StartAction.saveCountryCodeInfo(post.phonePrefix));
  });

  // Merges a partial change into the latest state. A change that includes `isEmailInput` also
  // resets the error display and `isChecked`, because the earlier check applied to the other input
  // mode.
  const change = (part: Partial<PersonInput>) => {
    setPerson(before => ({...before, ...part}));
    if (part.isEmailInput === undefined) return;
    fieldErrors.showErrors();
    setChecked(false);
  };

  // A phone number cannot be saved without its calling code, which may still be loading.
  const isCallingCodeMissing = !person.isEmailInput && !phonePrefix;
  // The button counts as busy during a save, and also in phone mode without a calling code. In
  // e-mail mode an empty prefix does not hold it back.
  useSaveButton(navigation, {isBusy: isSaving || isCallingCodeMissing}, () => {
    const errors = findPersonErrors(person);
    fieldErrors.showErrors(...errors);
    // Set before the early returns below, so that `children` mark their missing values on the same
    // press as the fields of the person.
    setChecked(true);
    // Invalid values are reported ahead of missing ones. With an empty name and an invalid e-mail
    // address, the message is about the address, although both errors have been passed to the
    // fields. If values are only missing, the press ends without a message about them.
    const invalid = errors.find(({isMissing}) => !isMissing);
    if (invalid) return showToast(invalid.message);
    if (!role) return showToast(i18nt('creat_plant142'));
    if (errors.length > 0) return;

    // Hide the keyboard, because it may cover other fields without a value.
    Keyboard.dismiss();
    // Comes after the keyboard is hidden, so that the marks on incomplete fields in `children` can
    // be seen.
    if (!areChildrenComplete) return;
    const account = buildNewAccount(person, phonePrefix);
    const {roleId, roleName} = role;
    const contact = buildContact(account.countryCode, account.phone, account.email);
    // The first object is the request for the service. The second one keeps the role name and the
    // formatted contact, which the opening page receives without having to load them.
    onSave(
      {...account, roleId, plantId: route.params.plantId},
      {name: account.name, ...contact, roleId, roleName},
      handleResult,
    );
  });

  // Passes on the id of the current role, which may be the default one. The selection returns as a
  // post from 'RoleListPage'.
  const chooseRole = () =>
    navigateByMerge(navigation, 'RoleListPage', {type: kind.roleListType, payload: {roleId: role?.roleId}});

  return (
    <FormPage isDisabled={isSaving}>
      <PersonFields
        person={person}
        onChange={change}
        getFieldProps={fieldErrors.getFieldProps}
        navigation={navigation}
      />
      {children?.(isChecked)}
      <RoleField role={role} onPress={chooseRole} />
      <AccountSearchLink text={i18nt(kind.searchText)} onPress={openSearch} />
    </FormPage>
  );
}
