/** The user's own corner: who is signed in and for whom, the settings, and the way out. */
import {useEffect, useEffectEvent} from 'react';
import {ScrollView, StatusBar, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {REQUEST_INIT_INFO_B, REQUEST_INIT_INFO_C} from '@/core/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {checkAccountIsBusiness, checkAccountIsBusinessByKey} from '@/foundation/enums/accountType';
import {silently} from '@/foundation/http/silently';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {useInsets} from '@/ui/dialogs/useInsets';
import {MineCard} from './mine/MineCard';
import {mineCards} from './mine/mineCards';
import {OrganisationRow} from './mine/OrganisationRow';
import {SignOutButton} from './mine/SignOutButton';
import {UserRow} from './mine/UserRow';
import {ViewSwitch} from './mine/ViewSwitch';

/**
 * Draws what the store already holds and does not wait for a request. `useFreshAccount` only
 * dispatches; when the reloaded account reaches the store, the selectors render the page again.
 */
export function MinePage({navigation}: ScreenProps) {
  const {userInfo, organization} = useAppSelector(state => state.mine);
  const accountType = useAppSelector(state => state.permissionInfo.accountType);
  // Decides both whether the user is shown as a member and whether the row of the organisation
  // appears, so the two cannot disagree.
  const isBusiness = checkAccountIsBusiness(accountType);
  const {top} = useInsets();
  useFreshAccount(accountType.key);

  return (
    <View style={[CommonStyles.container, {paddingTop: top}]}>
      <StatusBar backgroundColor={ColorPalette.backgroundColor} barStyle="dark-content" />
      <ScrollView contentContainerStyle={styles.content}>
        <ViewSwitch navigation={navigation} />
        <UserRow user={userInfo} isMember={isBusiness} />
        {isBusiness && <OrganisationRow organization={organization} />}
        {mineCards.map((rows, index) => (
          <MineCard key={index} rows={rows} navigation={navigation} />
        ))}
        <SignOutButton />
      </ScrollView>
    </View>
  );
}

/** Loads the account again when the page opens and after each change of view. */
function useFreshAccount(accountKey: string | undefined) {
  const dispatch = useAppDispatch();

  // An effect event can use the current `dispatch` without being a dependency of the effect. The
  // request therefore depends on the account key alone and is not repeated by other renders.
  const load = useEffectEvent((key: string) => {
    // The key of a business account selects the request ending in `B`, any other key the one
    // ending in `C`.
    const type = checkAccountIsBusinessByKey(key) ? REQUEST_INIT_INFO_B : REQUEST_INIT_INFO_C;
    dispatch({type, payload: silently});
  });
  useEffect(() => {
    // Without a key, nothing is requested. As soon as the store supplies one, the changed
    // dependency runs the effect again and the account is loaded then.
    if (accountKey) load(accountKey);
  }, [accountKey]);
}

const styles = StyleSheet.create({
  content: {gap: spacing.s12, padding: spacing.s16, paddingTop: spacing.s4},
});
