/*
 * Shows who granted access to the open plant, the role that came with it, and a numbered list of
 * permissions with a mark for each. The plant id and the account type come from the store, and the
 * plant record brings both the relation and `may`, which evaluates a permission check for this
 * plant. The account type decides which permissions are listed, while `may` decides which of them
 * are marked as granted. Until the plant record is there, a loading or retry view takes the place
 * of the page.
 */
import {StyleSheet, View} from 'react-native';
import {CardPage} from '@/common/screens/CardPage';
import {parsDefaultRoleNameByRole} from '@/domain/parties/defaultRoles';
import {GrantedByText} from '@/domain/plants/GrantedByText';
import {usePlantRecord} from '@/domain/plants/usePlantRecord';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_ROLE_NAME} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useQuery} from '@/store/useQuery';
import {ColorPalette} from '@/theme/palette';
import {LoadingOrRetry} from '@/ui/lists/LoadingOrRetry';
import {SubText} from '@/ui/text/SubText';
import {SectionCard} from '@/ui/widgets/SectionCard';
import {PlantPermissionRow} from './PlantPermissionRow';
import {getPlantPermissionChecks} from './plantPermissions';

/** Shows what the account can do with the open plant, which belongs to another owner. */
export function FunctionalAuthorityPage() {
  const plantId = useAppSelector(state => state.plantDetail.plantId);
  const accountType = useAppSelector(state => state.permissionInfo.accountType);
  const {plant, may, hasFailed, reload} = usePlantRecord(plantId);
  // The fallback to an empty object is needed because this line also runs before the plant has
  // loaded, ahead of the early return.
  const {roleId, organization, userInfo} = plant?.entityRel ?? {};
  const {data: roleName} = useQuery(REQUEST_ROLE_NAME, roleId ? {roleId} : undefined);

  if (!plant) return <LoadingOrRetry hasFailed={hasFailed} reload={reload} />;
  return (
    <CardPage>
      <SectionCard>
        <GrantedByText name={organization?.name ?? userInfo?.name} />
        <SubText t18 bold theme accessibilityRole="header" style={styles.role}>
          {parsDefaultRoleNameByRole(roleId, roleName)}
        </SubText>
        <SubText t14 color={ColorPalette.f707487}>
          {i18nt('plant609')}
        </SubText>
        <View>
          {getPlantPermissionChecks(accountType).map(({title, isGranted}, index) => (
            <PlantPermissionRow
              key={title}
              name={`${index + 1}. ${i18nt(title)}`}
              isGranted={may(isGranted)}
            />
          ))}
        </View>
      </SectionCard>
    </CardPage>
  );
}

const styles = StyleSheet.create({role: {textAlign: 'center'}});
