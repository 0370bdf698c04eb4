/*
 * Shows who granted the access and, below it, the role of the account as a link to its
 * permissions. The owner and the role id come from the parent, and only the name of the role is
 * queried here. The name is loaded again when access changes.
 */
import {StyleSheet, View} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {parsDefaultRoleNameByRole} from '@/domain/parties/defaultRoles';
import {GrantedByText} from '@/domain/plants/GrantedByText';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {REQUEST_ROLE_NAME} from '@/store/actionTypes';
import {useQuery} from '@/store/useQuery';
import {ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SettingCard} from '@/ui/widgets/SettingCard';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {useOnAccessChange} from './useOnAccessChange';

/**
 * Both values are optional, because a plant record may lack a creator name or a relation with a
 * role.
 */
type OwnRoleCardProps = {owner?: string; roleId?: number; navigation: Navigation};

/**
 * Shows which user or organisation has given the account access to the plant, and the role of the account. A press on
 * the role opens its permissions.
 */
export function OwnRoleCard({owner, roleId, navigation}: OwnRoleCardProps) {
  // Without a role id, the query gets undefined in place of parameters, as there is no role to ask
  // for. An id of 0 counts as missing too.
  const {data: roleName, reload} = useQuery(REQUEST_ROLE_NAME, roleId ? {roleId} : undefined);
  useOnAccessChange(reload);
  return (
    <SettingCard>
      <View style={styles.text}>
        <GrantedByText name={owner} />
      </View>
      <SubTouchableOpacity
        onPress={() => navigateByMerge(navigation, 'FunctionalAuthorityPage')}
        style={styles.role}
      >
        <SubText t15 bold theme style={styles.roleName}>
          {parsDefaultRoleNameByRole(roleId, roleName)}
        </SubText>
        <Icon name="arrow-into" size={scaleSize(18)} color={ThemePalette.themeColor} />
      </SubTouchableOpacity>
    </SettingCard>
  );
}

/**
 * The name of the role takes up the free width, which pushes the arrow to the end of the row.
 */
const styles = StyleSheet.create({
  text: {padding: spacing.s16},
  role: {flexDirection: 'row', alignItems: 'center', minHeight: touchTarget, padding: spacing.s16},
  roleName: {flex: 1},
});
