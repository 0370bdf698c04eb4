import {useEffect, useEffectEvent, useState} from 'react';
import {ScrollView, StatusBar, StyleSheet, View} from 'react-native';
import {completeSignIn} from '@/account/completeSignIn';
import {HeaderBackButton} from '@/common/navigation/HeaderBackButton';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useOnLeave} from '@/common/navigation/useOnLeave';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {i18nt} from '@/foundation/i18n/i18n';
import type {LoginInfo} from '@/foundation/storage/loginInfo';
import {clearToken} from '@/foundation/storage/tokens';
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
  /** The token of the personal view, without the prefix "bearer". */
  access_token: string;
};

/** Users who belong to several organisations select one of them here after signing in. */
export function LoginChooseBusinessPage({navigation, route}: ScreenProps<ChooseBusinessParams>) {
  const {access_token, ...login} = route.params;
  const dispatch = useAppDispatch();
  const insets = useInsets();
  const organisations = useAppSelector(state => state.mine.orgList);
  const [selectedIndex, setSelectedIndex] = useState(0);

  /** If the service rejects the organisation, the home screen opens in the personal view. */
  const goHome = useEffectEvent(() => void completeSignIn(login));
  useEffect(() => appEventEmitter.addListener(REQUEST_LOGIN4_SWITCH, () => goHome()), []);
  // Going back cancels the sign-in. `RESET` means that the home screen has replaced all pages instead.
  useOnLeave(navigation, ({type}) => type !== 'RESET' && void clearToken());

  const confirm = () => {
    const organisation = organisations[selectedIndex];
    if (!organisation) return;
    dispatch({
      type: REQUEST_LOGIN4_SWITCH,
      payload: {org_id: organisation.org.id, org: organisation, access_token},
    });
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
            isSelected={index === selectedIndex}
            onPress={() => setSelectedIndex(index)}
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
