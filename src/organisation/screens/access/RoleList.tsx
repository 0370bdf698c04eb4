import {getPickerListState} from '@/common/screens/pickerListState';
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

/** Returns the roles from the store. Those of an earlier request are shown while the list is loading. */
export const useStoredRoles = (isForBusiness: boolean) =>
  useAppSelector(({role}) => (isForBusiness ? role.businessRoleList : role.userRoleList));

type RoleListProps = {isForBusiness: boolean; chosenId?: RoleId; onChoose: (role: Role) => void};

/** The roles that a user or an organisation can have in a plant. One of them is selected. */
export function RoleList({isForBusiness, chosenId, onChoose}: RoleListProps) {
  const roles = useStoredRoles(isForBusiness);
  const query = useQuery(isForBusiness ? REQUEST_BUSINESS_ROLES : REQUEST_USER_ROLES, {});
  return (
    <RefreshListView
      {...getPickerListState(query)}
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
