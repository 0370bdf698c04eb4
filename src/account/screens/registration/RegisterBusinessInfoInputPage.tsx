/** Last form of a business account: its organisation. */
import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import {
  goStep4,
  setBusinessArea,
  setBusinessCategory,
  setBusinessName,
  setBusinessType,
} from '@/account/registration/actions';
import {useRegistrationEnd} from '@/account/registration/useRegistrationEnd';
import type {MessageKey} from '@/catalogue';
import {PostType, usePostBack, type PostBack, type PostTypeValue} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useBackButton} from '@/common/navigation/useBackButton';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {showToast} from '@/foundation/feedback/toast';
import {firstAndCount} from '@/foundation/i18n/firstAndCount';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {AppAction} from '@/store/rootReducer';
import {Dialog} from '@/ui/dialogs/Dialog';
import {PageHeading} from '@/ui/text/PageHeading';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {ExistingAccountNotice} from './ExistingAccountNotice';
import {RegisterForm} from './RegisterForm';

type PickerName = 'SingleSelectionListPage' | 'BusinessNameEditPage' | 'CountryListPage';

/** How each choice of a picker is kept. */
const keepers: Partial<Record<PostTypeValue | string, (choice: any) => AppAction>> = {
  [PostType.MODIFY_BUSINESS_TYPE]: setBusinessType,
  [PostType.MODIFY_BUSINESS_CATEGORY]: setBusinessCategory,
  [PostType.MODIFY_BUSINESS_NAME_LIST]: setBusinessName,
  [PostType.MODIFY_BUSINESS_AREA]: setBusinessArea,
};

export function RegisterBusinessInfoInputPage({
  navigation,
  route,
}: ScreenProps<{post?: PostBack} | undefined>) {
  const dispatch = useAppDispatch();
  const {businessType, businessCategory, businessNameList, area} = useAppSelector(
    state => state.registerInfo,
  );
  const detectedRegion = useAppSelector(state => state.start.regionInfo);
  const signIn = useRegistrationEnd();

  useEffect(() => {
    if (detectedRegion) dispatch(setBusinessArea(detectedRegion));
  }, [dispatch, detectedRegion]);

  usePostBack<PostBack>(route, ({type, curParams}) => {
    const keep = keepers[type];
    if (keep && curParams) dispatch(keep(curParams));
  });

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
    const problem: MessageKey | false =
      (!businessType && 'register_tips_5') ||
      (!businessNameList?.length && 'register_tips_6') ||
      (!businessCategory && 'register_tips_7') ||
      (!area && 'regbusinessinputpage_14');
    if (problem) showToast(i18nt(problem));
    else dispatch(goStep4(() => navigation.push('RegisterSuccessPage')));
  };

  const pick = (page: PickerName, type: PostTypeValue, curParams: any, title: MessageKey) => () =>
    navigation.push(page, {type, curParams, name: i18nt(title)});
  const [firstName] = businessNameList;

  return (
    <RegisterForm
      navigation={navigation}
      onBack={askToLeave}
      nextTitle={i18nt('regbusinessinputpage_10')}
      onNext={next}
    >
      <PageHeading>{i18nt('regbusinessinputpage_1')}</PageHeading>
      <ExistingAccountNotice onSignIn={signIn} />
      <View>
        <SettingItem
          isMandatory
          leftTitle={i18nt('plant170')}
          rightValue={
            firstName && firstAndCount('regbusinessinputpage_11', firstName.name, businessNameList.length)
          }
          rightHint={i18nt('regbusinessinputpage_5')}
          numberOfLines={2}
          style={styles.row}
          onPress={pick(
            'BusinessNameEditPage',
            PostType.MODIFY_BUSINESS_NAME_LIST,
            businessNameList,
            'regbusinessinputpage_13',
          )}
        />
        <HorizontalSeparator />
        <SettingItem
          leftTitle={i18nt('manage128')}
          rightValue={area?.name}
          rightHint={i18nt('regbusinessinputpage_7')}
          numberOfLines={2}
          style={styles.row}
          onPress={pick('CountryListPage', PostType.MODIFY_BUSINESS_AREA, area, 'regbusinessinputpage_14')}
        />
        <HorizontalSeparator />
        <SettingItem
          leftTitle={i18nt('manage224')}
          rightValue={businessCategory && i18nt(businessCategory.title)}
          rightHint={i18nt('regbusinessinputpage_9')}
          numberOfLines={2}
          style={styles.row}
          onPress={pick(
            'SingleSelectionListPage',
            PostType.MODIFY_BUSINESS_CATEGORY,
            businessCategory,
            'regbusinessinputpage_15',
          )}
        />
        <HorizontalSeparator />
      </View>
    </RegisterForm>
  );
}

const styles = StyleSheet.create({
  row: {paddingHorizontal: 0},
});
