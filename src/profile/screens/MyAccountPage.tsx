import {useEffect, useEffectEvent} from 'react';
import {Image, ScrollView, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {checkAccountIsBusiness, checkAccountIsBusinessByKey} from '@/foundation/enums/accountType';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {i18nt} from '@/foundation/i18n/i18n';
import wordmark from '@/resources/assets/ic_launch_c_bottom.png';
import {REQUEST_INIT_INFO_B, REQUEST_INIT_INFO_C} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {useInsets} from '@/ui/useInsets';
import {DeferredContent} from '@/ui/DeferredContent';
import {ScreenReaderHeading} from '@/ui/text/ScreenReaderHeading';
import {LinkCard} from './LinkCard';
import {myAccountPageCards} from './mine/myAccountPageCards';
import {OrganisationRow} from './mine/OrganisationRow';
import {OnSiteToolButtons} from './mine/OnSiteToolButtons';
import {SignOutButton} from './mine/SignOutButton';
import {UserRow} from './mine/UserRow';
import {SwitchAccountViewButton} from './mine/SwitchAccountViewButton';

/** The "My" tab: the user, the organisation of the current view, the settings, and the button that signs out. */
export function MyAccountPage({navigation}: ScreenProps) {
  const {userInfo, organization} = useAppSelector(state => state.mine);
  const accountType = useAppSelector(state => state.permissionInfo.accountType);
  const isBusiness = checkAccountIsBusiness(accountType);
  const {top} = useInsets();
  useReloadAccount(accountType.key);

  return (
    // Without `bounces={false}`, pulling the page down on iOS would show its grey background above the coloured header.
    <ScrollView bounces={false} style={CommonStyles.container} contentContainerStyle={styles.page}>
      <ThemedStatusBar />
      <ScreenReaderHeading>{i18nt('home_tab_5')}</ScreenReaderHeading>
      <View style={[styles.top, {paddingTop: top}]}>
        <SwitchAccountViewButton navigation={navigation} />
        <UserRow user={userInfo} isMember={isBusiness} navigation={navigation} />
      </View>
      <DeferredContent>
        <View style={styles.cards}>
          {isBusiness && <OrganisationRow organization={organization} navigation={navigation} />}
          <OnSiteToolButtons navigation={navigation} isMember={isBusiness} />
          {myAccountPageCards.map((rows, index) => (
            <LinkCard key={index} rows={rows} navigation={navigation} />
          ))}
          <SignOutButton />
        </View>
        <Image source={wordmark} aria-hidden style={styles.wordmark} />
      </DeferredContent>
    </ScrollView>
  );
}

/** Reloads the account when the page opens, and after the user has switched the view. */
function useReloadAccount(accountKey: string | undefined) {
  const dispatch = useAppDispatch();

  const load = useEffectEvent((key: string) => {
    const type = checkAccountIsBusinessByKey(key) ? REQUEST_INIT_INFO_B : REQUEST_INIT_INFO_C;
    dispatch({type, payload: withoutErrorMessages});
  });
  useEffect(() => {
    if (accountKey) load(accountKey);
  }, [accountKey]);
}

/** The first card overlaps the coloured header by this height. */
const CARD_OVERLAP = spacing.s24;

const styles = StyleSheet.create({
  page: {flexGrow: 1},
  top: {
    paddingHorizontal: spacing.s16,
    paddingBottom: spacing.s24 + CARD_OVERLAP,
    backgroundColor: ThemePalette.themeColor,
  },
  cards: {
    gap: spacing.s12,
    marginTop: -CARD_OVERLAP,
    paddingHorizontal: spacing.s16,
    paddingBottom: spacing.s16,
  },
  // Moves the logo to the bottom of the screen if the cards do not fill it.
  wordmark: {
    alignSelf: 'center',
    width: scaleSize(85),
    height: scaleSize(32),
    marginTop: 'auto',
    marginBottom: spacing.s16,
    opacity: 0.4,
  },
});
