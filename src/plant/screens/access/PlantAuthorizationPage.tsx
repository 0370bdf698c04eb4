/*
 * Puts together the access tab of a plant from cards that load their own lists. The plant record
 * and the account determine the owner, and ownership and account type then decide which cards
 * appear. Until the record is there, a loading or retry view takes their place. Pulling down
 * refreshes the plant and also emits an event about its access.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {usePlantRecord} from '@/domain/plants/usePlantRecord';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {getPlantOwner} from '@/plant/getPlantOwner';
import {EVENT_UPDATE_PLANT_AUTH} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';
import {LoadingOrRetry} from '@/ui/lists/LoadingOrRetry';
import {PullToRefresh} from '@/ui/lists/PullToRefresh';
import {PlantHeader} from '../PlantHeader';
import {usePlantPage} from '../plantPageContext';
import {usePlantDetailRefresh} from '../usePlantDetailRefresh';
import {accessCardOptions} from './accessCardOptions';
import {MemberAccessCard} from './MemberAccessCard';
import {OwnerCard} from './OwnerCard';
import {OwnRoleCard} from './OwnRoleCard';
import {UserOrOrganisationAccessCard} from './UserOrOrganisationAccessCard';

/** The tab of the plant page that shows the owner of the plant and everyone else who has access to it. */
export function PlantAuthorizationPage({navigation}: ScreenProps) {
  // The plant comes from the context of the plant page and not from the parameters of this screen.
  const {plantId} = usePlantPage();
  const {plant, may, hasFailed, reload} = usePlantRecord(plantId);
  const mine = useAppSelector(state => state.mine);
  const isBusiness = checkAccountIsBusiness(mine.accountType);
  const {refreshing, onRefresh} = usePlantDetailRefresh();
  // The refresh of the plant details alone is not enough, because the cards hold lists from
  // separate queries. The event tells its listeners that access data may have changed.
  const refresh = () => {
    onRefresh();
    appEventEmitter.emit(EVENT_UPDATE_PLANT_AUTH);
  };

  // The cards depend on the owner, so they are shown only after the record of the plant is loaded.
  const owner = plant && getPlantOwner(plant, mine);
  // A business account sees the owner, users, organisations and members of its own plant. A
  // personal account sees the owner and organisations. For a plant of someone else, the own role
  // replaces the owner, and only a business account also sees its members.
  const cardProps = {plantId, may, navigation};
  return (
    <View style={CommonStyles.container}>
      <PlantHeader />
      <ScrollView
        refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={refresh} />}
        contentContainerStyle={styles.content}
      >
        {!owner && <LoadingOrRetry hasFailed={hasFailed} reload={reload} />}
        {owner &&
          (owner.isOwnedPlant ? (
            <OwnerCard owner={owner} />
          ) : (
            <OwnRoleCard owner={owner.creatorName} roleId={plant.entityRel?.roleId} navigation={navigation} />
          ))}
        {owner?.isOwnedPlant && isBusiness && (
          <UserOrOrganisationAccessCard {...cardProps} kind={accessCardOptions.user} />
        )}
        {owner?.isOwnedPlant && (
          <UserOrOrganisationAccessCard {...cardProps} kind={accessCardOptions.business} />
        )}
        {owner && isBusiness && <MemberAccessCard {...cardProps} />}
      </ScrollView>
    </View>
  );
}

/**
 * flexGrow lets the content fill the screen even if it is short, for example while only the
 * loading view is shown.
 */
const styles = StyleSheet.create({
  content: {flexGrow: 1, rowGap: spacing.s12, padding: spacing.s16},
});
