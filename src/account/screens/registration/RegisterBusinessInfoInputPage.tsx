/*
 * Collects the type, names, category and region of a business, then has them registered. The
 * values live in `registerInfo` of the store: `saveSelection` writes what `OrganisationFields`
 * reports, and the page renders what it reads back. The region can also come from
 * `useDefaultRegion`, as long as the user has not selected one. Next checks the stored values,
 * runs the effect `EFFECT/GO_REG_STEP4`, and opens the success page if the effect reports success.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {
  setBusinessArea,
  setBusinessCategory,
  setBusinessName,
  setBusinessType,
} from '@/account/registration/actions';
import {useEndRegistration} from '@/account/registration/useEndRegistration';
import type {MessageKey} from '@/catalogue';
import {OrganisationFields, type OrganisationFieldValues} from '@/common/forms/OrganisationFields';
import {useDefaultRegion} from '@/common/forms/useDefaultRegion';
import type {PostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useBackButtonHandler} from '@/common/navigation/useBackButtonHandler';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {Dialog} from '@/ui/dialogs/Dialog';
import {PageHeading} from '@/ui/text/PageHeading';
import {ExistingAccountNotice} from './ExistingAccountNotice';
import {RegisterForm} from './RegisterForm';

/** The last form in the registration of a business account: its organisation. */
export function RegisterBusinessInfoInputPage({
  navigation,
  route,
}: ScreenProps<{post?: PostBack} | undefined>) {
  const dispatch = useAppDispatch();
  const {businessType, businessCategory, businessNameList, area} = useAppSelector(
    state => state.registerInfo,
  );
  const defaultRegion = useDefaultRegion();
  const {save: register, isSaving: isRegistering} = useSave('EFFECT/GO_REG_STEP4');
  const signIn = useEndRegistration();

  const [isChecked, setChecked] = useState(false);

  // If the user returns to this page, the region is already selected, and must not be replaced.
  const [isRegionSelected, setRegionSelected] = useState(area !== null);
  // Reads the latest `isRegionSelected` without making it a dependency of the effect below.
  // Filling in a region leaves that flag false, so a later default still replaces an earlier one:
  // France may follow China, but nothing follows a Germany that the user selected.
  const fillInRegion = useEffectEvent(() => {
    if (defaultRegion && !isRegionSelected) dispatch(setBusinessArea(defaultRegion));
  });
  // Compares the id, because a new object for the same region is no reason to dispatch again.
  useEffect(() => fillInRegion(), [defaultRegion?.id]);

  // Stores just the values that were passed. An empty name list is truthy, so it is stored too,
  // and `next` rejects it by its length.
  const saveSelection = ({
    type,
    category,
    nameList,
    area: selectedArea,
  }: Partial<OrganisationFieldValues>) => {
    if (type) dispatch(setBusinessType(type));
    if (category) dispatch(setBusinessCategory(category));
    if (nameList) dispatch(setBusinessName(nameList));
    if (!selectedArea) return;
    setRegionSelected(true);
    dispatch(setBusinessArea(selectedArea));
  };

  const confirmLeaving = () =>
    Dialog.showConfirmDialogOrigin({
      title: i18nt('cancel_reg_tips_1'),
      content: i18nt('cancel_reg_tips_2'),
      positiveClickStr: i18nt('cancel_reg_tips_3'),
      negativeClickStr: i18nt('all13'),
      canCancelByBackKey: false,
      positiveClick: () => {
        LoadingManager.dismissLoadingWhenBack();
        void signIn();
      },
      // Staying needs no action: the input is still in the store.
      negativeClick: () => undefined,
    });
  useBackButtonHandler(navigation, confirmLeaving);

  const next = () => {
    setChecked(true);
    // The first missing value decides the message. With a type but neither names nor a category,
    // the result is 'register_tips_6'; it is false once all four values exist.
    const errorMessage: MessageKey | false =
      (!businessType && 'register_tips_5') ||
      (!businessNameList?.length && 'register_tips_6') ||
      (!businessCategory && 'register_tips_7') ||
      (!area && 'regbusinessinputpage_14');
    // The success page opens after a successful request, so a failed one leaves the user here with
    // the input.
    if (errorMessage) showToast(i18nt(errorMessage));
    else register({}, isDone => isDone && navigation.push('RegisterSuccessPage'));
  };

  return (
    <RegisterForm
      navigation={navigation}
      onBack={confirmLeaving}
      nextTitle={i18nt('regbusinessinputpage_10')}
      isSaving={isRegistering}
      onNext={next}
    >
      <PageHeading>{i18nt('regbusinessinputpage_1')}</PageHeading>
      <ExistingAccountNotice onSignIn={signIn} />
      <OrganisationFields
        navigation={navigation}
        route={route}
        organisation={{type: businessType, category: businessCategory, nameList: businessNameList, area}}
        onSelect={saveSelection}
        categoryTitle="manage224"
        mandatory={['nameList', 'area']}
        isChecked={isChecked}
      />
    </RegisterForm>
  );
}
