/** Last form of a business account: its organisation. */
import {useEffect, useEffectEvent, useState} from 'react';
import {
  setBusinessArea,
  setBusinessCategory,
  setBusinessName,
  setBusinessType,
} from '@/account/registration/actions';
import {useRegistrationEnd} from '@/account/registration/useRegistrationEnd';
import type {MessageKey} from '@/catalogue';
import {OrganisationFields, type OrganisationChoices} from '@/common/forms/OrganisationFields';
import {useUsualRegion} from '@/common/forms/useUsualRegion';
import type {PostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useBackButton} from '@/common/navigation/useBackButton';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useSave} from '@/store/useSave';
import {Dialog} from '@/ui/dialogs/Dialog';
import {PageHeading} from '@/ui/text/PageHeading';
import {ExistingAccountNotice} from './ExistingAccountNotice';
import {RegisterForm} from './RegisterForm';

export function RegisterBusinessInfoInputPage({
  navigation,
  route,
}: ScreenProps<{post?: PostBack} | undefined>) {
  const dispatch = useAppDispatch();
  const {businessType, businessCategory, businessNameList, area} = useAppSelector(
    state => state.registerInfo,
  );
  const usualRegion = useUsualRegion();
  const {save: register, isSaving: isRegistering} = useSave('EFFECT/GO_REG_STEP4');
  const signIn = useRegistrationEnd();

  const [isChecked, setChecked] = useState(false);

  // Who comes here again finds the region that he has chosen.
  const [isRegionChosen, setRegionChosen] = useState(area !== null);
  const fillInRegion = useEffectEvent(() => {
    if (usualRegion && !isRegionChosen) dispatch(setBusinessArea(usualRegion));
  });
  useEffect(() => fillInRegion(), [usualRegion?.id]);

  const keep = ({type, category, nameList, area: chosenArea}: Partial<OrganisationChoices>) => {
    if (type) dispatch(setBusinessType(type));
    if (category) dispatch(setBusinessCategory(category));
    if (nameList) dispatch(setBusinessName(nameList));
    if (!chosenArea) return;
    setRegionChosen(true);
    dispatch(setBusinessArea(chosenArea));
  };

  const askToLeave = () =>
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
      negativeClick: () => undefined,
    });
  useBackButton(navigation, askToLeave);

  const next = () => {
    setChecked(true);
    const problem: MessageKey | false =
      (!businessType && 'register_tips_5') ||
      (!businessNameList?.length && 'register_tips_6') ||
      (!businessCategory && 'register_tips_7') ||
      (!area && 'regbusinessinputpage_14');
    if (problem) showToast(i18nt(problem));
    else register({}, isDone => isDone && navigation.push('RegisterSuccessPage'));
  };

  return (
    <RegisterForm
      navigation={navigation}
      onBack={askToLeave}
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
        onChoose={keep}
        categoryTitle="manage224"
        mandatory={['nameList', 'area']}
        isChecked={isChecked}
      />
    </RegisterForm>
  );
}
