/*
 * Adds the fields of an organisation to the shared form for new accounts, and combines both parts
 * into one request. The form owns the person, the role and the checks, while this page owns the
 * type, category, names and region. When the form calls `create`, the page saves the request and
 * returns the result together with the data for the page that opened it.
 */
import {useState} from 'react';
import {OrganisationFields, type OrganisationFieldValues} from '@/common/forms/OrganisationFields';
import {useDefaultRegion} from '@/common/forms/useDefaultRegion';
import {BusinessCategory, BusinessType} from '@/foundation/enums/business';
import {REQUEST_ADD_BUSINESS} from '@/store/actionTypes';
import {useSave} from '@/store/useSave';
import {NewAccountForm, type NewAccountFormProps} from './NewAccountForm';
import {newAccountOptions} from './newAccountOptions';
import type {NewAccountPageProps} from './useAccountCreationNavigation';

const defaults: Pick<OrganisationFieldValues, 'type' | 'category' | 'nameList'> = {
  type: BusinessType.BUSINESS,
  category: BusinessCategory.INSTALLER,
  nameList: [],
};

/** Creates an organisation with an account for its administrator, and gives it access to a plant. */
export function CreateBusinessPage(screen: NewAccountPageProps) {
  const {save, isSaving} = useSave(REQUEST_ADD_BUSINESS);
  const defaultRegion = useDefaultRegion();
  // Holds only what the user has selected. The defaults are merged underneath on each render, so a
  // default region that arrives late still appears, but does not replace a region already
  // selected.
  const [chosen, setChosen] = useState<Partial<OrganisationFieldValues>>({});
  const organisation = {...defaults, area: defaultRegion, ...chosen};
  const {type, category, nameList, area} = organisation;

  const create: NewAccountFormProps['onSave'] = (account, grantedAccount, onResult) => {
    // The form calls this function only if `areChildrenComplete` is true, which requires a region
    // with an id. The check narrows the type for the lines below.
    if (!area) return;
    const request = {
      ...account,
      typeId: type.key,
      businessTypeId: category.key,
      regionId: area.id,
      timezone: area.defaultTimezone,
      nameList,
    };
    // Describes the new organisation for the page that opened the form. Its name is the first
    // entry of `nameList`, and `entityRelId` is added when the service has answered.
    const info = {
      ...grantedAccount,
      orgName: nameList[0]?.name ?? '',
      businessType: type.key,
      businessCategory: category.key,
      region: area,
      logo: '',
    };
    save(request, (ok, entityRelId) =>
      onResult(ok, {pageName: 'CreateBusinessPage', info: {...info, entityRelId}}),
    );
  };

  return (
    <NewAccountForm
      {...screen}
      kind={newAccountOptions.business}
      isSaving={isSaving}
      onSave={create}
      areChildrenComplete={nameList.length > 0 && Boolean(area?.id)}
    >
      {isChecked => (
        <OrganisationFields
          {...screen}
          organisation={organisation}
          onSelect={choice => setChosen(before => ({...before, ...choice}))}
          mandatory={['nameList', 'area']}
          isChecked={isChecked}
        />
      )}
    </NewAccountForm>
  );
}
