/** Who gets a new account and, with it, a plant: the person, whatever else a page asks for, and the role. */
import {useEffect, useEffectEvent, useState, type ReactNode} from 'react';
import {Keyboard} from 'react-native';
import {StartAction} from '@/common/effects/startAction';
import {FormPage} from '@/common/forms/FormPage';
import {usePostBack} from '@/common/navigation/postBack';
import {useSaveButton} from '@/common/screens/useSaveButton';
import type {BoundAccount} from '@/domain/parties/boundAccount';
import type {RoleId} from '@/domain/parties/services/roleService';
import {checkIsDefaultEmailInput} from '@/foundation/enums/accountType';
import {showToast} from '@/foundation/feedback/toast';
import {silently} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {contactOf} from '@/organisation/foundParty';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import type {Role} from '@/store/slices/role';
import {useAnswer} from '@/store/useAnswer';
import {useRefusal} from '@/ui/useRefusal';
import type {CreationKind} from './creationKinds';
import {PersonFields} from './PersonFields';
import {RoleField} from './RoleField';
import {SearchLink} from './SearchLink';
import {findPersonFaults, newAccountOf, nobody, type TypedPerson} from './typedPerson';
import {useCreation, type CreationEnd, type CreationScreen} from './useCreation';

type NewAccount = ReturnType<typeof newAccountOf> & {roleId: RoleId; plantId: PlantId};

export type NewAccountFormProps = CreationScreen & {
  kind: CreationKind;
  isSaving: boolean;
  /** `bound` is how the account will be reported, and `end` takes what has come of it. */
  onSave: (account: NewAccount, bound: BoundAccount, end: CreationEnd) => void;
  /** Whether everything is there that the page asks for besides. */
  isRestWhole?: boolean;
  /** Draws that, with marks at what is missing once somebody wanted to save. */
  children?: (isChecked: boolean) => ReactNode;
};

export function NewAccountForm({
  kind,
  isSaving,
  onSave,
  isRestWhole = true,
  children,
  ...screen
}: NewAccountFormProps) {
  const {navigation, route} = screen;
  const {search, end} = useCreation(screen, kind);
  const dispatch = useAppDispatch();
  const {phonePrefix = ''} = useAppSelector(state => state.start.countryCodeInfo);
  const [person, setPerson] = useState<TypedPerson>(() => ({
    ...nobody,
    isEmailInput: checkIsDefaultEmailInput(),
  }));
  const [isChecked, setChecked] = useState(false);
  const [chosenRole, setChosenRole] = useState<Role>();
  const {data: roles} = useAnswer(kind.roles, silently);
  const role = chosenRole ?? roles?.find(({roleId}) => roleId);
  const refusal = useRefusal({
    name: person.name,
    account: person.isEmailInput ? person.email : person.phone,
    password: person.password,
  });

  const findCountry = useEffectEvent(() => {
    if (!phonePrefix) dispatch(StartAction.getCountryCodeInfo(silently));
  });
  useEffect(() => findCountry(), []);

  usePostBack(route, post => {
    if (!('pageName' in post)) return;
    if (post.pageName === 'RoleListPage') setChosenRole(post.role);
    else dispatch(StartAction.saveCountryCodeInfo(post.phonePrefix));
  });

  const change = (part: Partial<TypedPerson>) => {
    setPerson(before => ({...before, ...part}));
    if (part.isEmailInput === undefined) return;
    refusal.refuse();
    setChecked(false);
  };

  // Without the country nobody can say whose number it is.
  const isCountryAwaited = !person.isEmailInput && !phonePrefix;
  useSaveButton(navigation, {isBusy: isSaving || isCountryAwaited}, () => {
    const faults = findPersonFaults(person);
    refusal.refuse(...faults);
    setChecked(true);
    const wrong = faults.find(({isMissing}) => !isMissing);
    if (wrong) return showToast(wrong.message);
    if (!role) return showToast(i18nt('creat_plant142'));
    if (faults.length > 0) return;

    // What else is missing may lie behind it.
    Keyboard.dismiss();
    if (!isRestWhole) return;
    const account = newAccountOf(person, phonePrefix);
    const {roleId, roleName} = role;
    const contact = contactOf(account.countryCode, account.phone, account.email);
    onSave(
      {...account, roleId, plantId: route.params.plantId},
      {name: account.name, ...contact, roleId, roleName},
      end,
    );
  });

  const chooseRole = () =>
    navigateByMerge(navigation, 'RoleListPage', {type: kind.rolePurpose, payload: {roleId: role?.roleId}});

  return (
    <FormPage isFrozen={isSaving}>
      <PersonFields person={person} onChange={change} refusalOf={refusal.of} navigation={navigation} />
      {children?.(isChecked)}
      <RoleField role={role} onPress={chooseRole} />
      <SearchLink text={i18nt(kind.searchText)} onPress={search} />
    </FormPage>
  );
}
