/*
 * Connects the list of members with access to a plant to the shared access card. One query result
 * supplies the rows, the loading and failure states and the input of the removal hook. The removal
 * hook in turn reports per member id whether a removal is pending, which disables the buttons of
 * that row. Missing permissions turn into undefined handlers, and the card then shows no button
 * for them.
 */
import {unlessDemoAccount} from '@/common/unlessDemoAccount';
import {confirmAccessRemoval} from '@/domain/parties/confirmAccessRemoval';
import {parsDefaultRoleNameByRole} from '@/domain/parties/defaultRoles';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkPlantIsCanAddAuthMember, checkPlantIsCanRemoveAuthMember} from '@/rights/plantRights';
import {REQUEST_DEL_MEMBER, REQUEST_PLANT_MEMBER} from '@/store/actionTypes';
import {useQuery} from '@/store/useQuery';
import {AccessCard} from './AccessCard';
import {useAccessRemoval} from './useAccessRemoval';
import {useOnAccessChange} from './useOnAccessChange';
import type {PlantAccessProps} from './UserOrOrganisationAccessCard';

/** The card with the members of the account's own organisation who have access to the plant. */
export function MemberAccessCard({plantId, may, navigation}: PlantAccessProps) {
  const list = useQuery(REQUEST_PLANT_MEMBER, {plantId});
  const {data, hasFailed, hasReloadFailed, reload} = list;
  useOnAccessChange(reload);
  const {remove, isRemovalPending} = useAccessRemoval(REQUEST_DEL_MEMBER, list);

  // While there is no data, the rows stay undefined and the card shows a loading indicator or a
  // retry button. An empty array means that the list is loaded and has no members.
  const rows = data?.data.flatMap(({orgUserDto, role}) => {
    const member = orgUserDto?.userInfo;
    // Entries without user data are dropped, since the row needs the id as its key and for the
    // removal.
    if (!member) return [];
    return {
      ...member,
      roleName: role && parsDefaultRoleNameByRole(role.roleId, role.roleName),
      isRemovalPending: isRemovalPending(member.id),
      onRemove: may(checkPlantIsCanRemoveAuthMember)
        ? () =>
            confirmAccessRemoval(
              member.name,
              'plant_delete1',
              unlessDemoAccount(() => remove(member.id, {plantId, userId: member.id})),
            )
        : undefined,
    };
  });
  // The page opens with the plant id, so that it can add the chosen member to this plant.
  const add = () => navigateByMerge(navigation, 'SearchMemberPage', {plantId});

  return (
    <AccessCard
      title={i18nt('manage156')}
      {...{rows, hasFailed, hasReloadFailed, reload}}
      emptyText={i18nt('member_list_empty')}
      addText={i18nt(rows?.length ? 'plant_detail238' : 'manage289')}
      onAdd={may(checkPlantIsCanAddAuthMember) ? unlessDemoAccount(add) : undefined}
    />
  );
}
