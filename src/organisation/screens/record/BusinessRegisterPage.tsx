/*
 * Lays the user's unsaved changes over the loaded organisation and sends just those changes. The
 * fields show the merged values, while the save button in the navigation works from `changes`
 * alone. After a successful save the page closes.
 */
import {useState} from 'react';
import {FormPage} from '@/common/forms/FormPage';
import {OrganisationFields, type OrganisationFieldValues} from '@/common/forms/OrganisationFields';
import {getEnteredNames, createNameRows} from '@/common/forms/organisationNames';
import {closePage} from '@/common/navigation/closePage';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useSaveButton} from '@/common/screens/useSaveButton';
import {parseBusinessCategory, parseBusinessType} from '@/domain/parties/businessTexts';
import {Constant} from '@/foundation/config/constant';
import {checkIsCanEditBusinessInfo} from '@/rights/organisationRights';
import {REQUEST_EDIT_BUSINESS_REGISTER_INFO} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import type {Organization} from '@/store/slices/mine';
import {useSave} from '@/store/useSave';
import {LoadingOrRetry} from '@/ui/lists/LoadingOrRetry';
import {useOwnOrganisation} from './useOwnOrganisation';

/** The form for the names, region and category of the user's organisation. All changes are saved together. */
export function BusinessRegisterPage({navigation, route}: ScreenProps<{post?: object} | undefined>) {
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  const {organisation, isComplete, hasFailed, reload} = useOwnOrganisation();
  const [changes, setChanges] = useState<Partial<OrganisationFieldValues>>({});
  const {save, isSaving} = useSave(REQUEST_EDIT_BUSINESS_REGISTER_INFO);
  // The save button stays inactive until the data is complete, even for a user who has the
  // permission.
  const mayEdit = isComplete && checkIsCanEditBusinessInfo(accountType, codeList);

  useSaveButton(navigation, {isBusy: isSaving, isActive: mayEdit}, () => {
    const {type, nameList, area, category} = changes;
    // Unchanged fields are left out. If only the category was chosen, `org` is `{category: key}`
    // and `nameList` is undefined. A new area also sets the time zone, so that the two stay
    // together.
    const org = {
      ...(type && {type: type.key}),
      ...(area && {areaId: area.id, timezone: area.defaultTimezone}),
      ...(category && {category: category.key}),
    };
    // After a failure the page stays open and `changes` is kept, so the user can save again.
    save({params: {nameList, org}, isShowLoading: true}, ok => ok && closePage(navigation, route));
  });

  // This return has to stay below the hooks, because React needs them to run in the same order on
  // each render.
  if (!isComplete) return <LoadingOrRetry hasFailed={hasFailed} reload={reload} />;
  return (
    <FormPage isDisabled={isSaving}>
      <OrganisationFields
        navigation={navigation}
        route={route}
        organisation={{...getInitialValues(organisation), ...changes}}
        onSelect={choice => setChanges(before => ({...before, ...choice}))}
        emptyText={Constant.NO_DATA_SHOW}
      />
    </FormPage>
  );
}

/**
 * Turns the stored record into the value shapes that the fields use, so that `changes` can be
 * spread over it key by key.
 */
const getInitialValues = ({type, nameList, areaInfo, category}: Organization) => ({
  type: parseBusinessType(type),
  nameList: getEnteredNames(createNameRows(nameList)),
  area: areaInfo,
  category: parseBusinessCategory(category),
});
