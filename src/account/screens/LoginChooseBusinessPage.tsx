/** Where somebody who belongs to several organisations chooses the one to enter. */
import {useEffect, useEffectEvent, useState} from 'react';
import {ScrollView, StatusBar, StyleSheet, View} from 'react-native';
import type {OrgSwitchRequest} from '@/account/effects/signInEffects';
import {rememberLogin} from '@/account/rememberedLogin';
import {HeaderBackButton} from '@/common/navigation/HeaderBackButton';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {i18nt} from '@/foundation/i18n/i18n';
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import type {LoginInfo} from '@/foundation/storage/loginInfo';
import {getAccessToken, getWholeToken} from '@/foundation/storage/tokens';
import {REQUEST_LOGIN4_SWITCH} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {PageHeading} from '@/ui/text/PageHeading';
import {useInsets} from '@/ui/useInsets';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {OrganisationCard} from './login/OrganisationCard';

type ChooseBusinessParams = LoginInfo & {
  /** The bare token of the personal view. */
  access_token: string;
};

export function LoginChooseBusinessPage({route}: ScreenProps<ChooseBusinessParams>) {
  const {access_token, account, password, loginType, phonePrefix} = route.params;
  const dispatch = useAppDispatch();
  const insets = useInsets();
  const orgList = useAppSelector(state => state.mine.orgList);
  // Entering an organisation empties the list while this page still shows it.
  const [organisations] = useState(orgList);
  const [chosen, setChosen] = useState(0);

  /** A refused organisation leaves the personal view, which is open already. */
  const goHome = useEffectEvent(async () => {
    await rememberLogin({loginType, account, password, phonePrefix});
    // Without a token the service has ended the sign-in, and the sign-in page is on its way.
    if (await getWholeToken()) popToAndPushActionByRoot('Root', 'HomeCard');
  });
  useEffect(() => appEventEmitter.addListener(REQUEST_LOGIN4_SWITCH, () => void goHome()), []);

  const confirm = async () => {
    const organisation = organisations[chosen];
    if (!organisation) return;
    const payload: OrgSwitchRequest = {
      org_id: organisation.org.id,
      org: organisation,
      isShowLoading: true,
      access_token: access_token || (await getAccessToken()) || '',
    };
    dispatch({type: REQUEST_LOGIN4_SWITCH, payload});
  };

  return (
    <View style={[CommonStyles.containerWhite, {paddingTop: insets.top, paddingBottom: insets.bottom}]}>
      <StatusBar barStyle="dark-content" backgroundColor={ColorPalette.white} />
      <HeaderBackButton />
      <PageHeading style={styles.title}>{i18nt('loginpage_12')}</PageHeading>
      <ScrollView contentContainerStyle={styles.cards}>
        {organisations.map(({org}, index) => (
          <OrganisationCard
            key={org.id}
            organisation={org}
            isChosen={index === chosen}
            onPress={() => setChosen(index)}
          />
        ))}
      </ScrollView>
      <ActiveButton title={i18nt('loginpage_13')} onPress={confirm} style={styles.confirm} />
    </View>
  );
}

const styles = StyleSheet.create({
  title: {margin: spacing.s24, marginTop: spacing.s12},
  cards: {paddingHorizontal: spacing.s24},
  confirm: {marginHorizontal: spacing.s24, marginVertical: spacing.s12},
});
