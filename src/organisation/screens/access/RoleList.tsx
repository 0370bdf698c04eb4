import {getListRefreshProps} from '@/common/screens/getListRefreshProps';
import {RadioRow} from '@/common/screens/RadioRow';
import type {RoleId} from '@/domain/parties/services/roleService';
import {REQUEST_BUSINESS_ROLES, REQUEST_USER_ROLES} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import type {Role} from '@/store/slices/role';
import {useQuery} from '@/store/useQuery';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {EmptyView} from '@/ui/lists/EmptyView';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';

/** Returns the roles from the store. While the list is loading, these are the roles from an earlier request. */
export const useStoredRoles = (isForBusiness: boolean) =>
  useAppSelector(({role}) => (isForBusiness ? role.businessRoleList : role.userRoleList));

type RoleListProps = {isForBusiness: boolean; chosenId?: RoleId; onChoose: (role: Role) => void};

/** A list of the roles that a user or an organisation can have in a plant. The user selects one of them. */
export function RoleList({isForBusiness, chosenId, onChoose}: RoleListProps) {
  const roles = useStoredRoles(isForBusiness);
  const query = useQuery(isForBusiness ? REQUEST_BUSINESS_ROLES : REQUEST_USER_ROLES, {});
  return (
    <RefreshListView
      {...getListRefreshProps(query)}
      data={roles}
      extraData={chosenId}
      keyExtractor={({roleId}) => String(roleId)}
      ItemSeparatorComponent={HorizontalSeparator}
      emptyDataComponent={<EmptyView />}
      style={CommonStyles.container}
      renderItem={({item}) => (
        <RadioRow isSelected={String(item.roleId) === String(chosenId)} onPress={() => onChoose(item)}>
          {item.roleName}
          {item.description ? (
            <SubText t12 color={ColorPalette.f707487}>{`\n${item.description}`}</SubText>
          ) : null}
        </RadioRow>
      )}
    />
  );
}
