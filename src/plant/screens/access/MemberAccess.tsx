/*
 * Loads the members who have access to a plant and maps them to the rows of the shared access
 * card. The loaded list is also handed to the removal hook, and a change of access elsewhere
 * triggers its reload. Permissions decide whether the handlers for adding and removing are passed
 * or left undefined, which makes the card leave out the button.
 */
import {unlessDemonstration} from '@/common/unlessDemonstration';
import {confirmRemoval} from '@/domain/parties/confirmRemoval';
import {parsDefaultRoleNameByRole} from '@/domain/parties/defaultRoles';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkPlantIsCanAddAuthMember, checkPlantIsCanRemoveAuthMember} from '@/rights/plantRights';
import {REQUEST_DEL_MEMBER, REQUEST_PLANT_MEMBER} from '@/store/actionTypes';
import {useAnswer} from '@/store/useAnswer';
import {AccessCard} from './AccessCard';
import type {AccessProps} from './PartyAccess';
import {useAccessChange} from './useAccessChange';
import {useRemovals} from './useRemovals';

/** The card with the members of the account's own organisation who have access to the plant. */
export function MemberAccess({plantId, may, navigation}: AccessProps) {
  const list = useAnswer(REQUEST_PLANT_MEMBER, {plantId});
  const {data, hasFailed, hasRenewalFailed, reload} = list;
  useAccessChange(reload);
  const {remove, isLeaving} = useRemovals(REQUEST_DEL_MEMBER, list);

  // Stays undefined until the data has arrived. That differs from an empty array, for which the
  // card shows its empty text or just the add button.
  const rows = data?.data.flatMap(({orgUserDto, role}) => {
    const member = orgUserDto?.userInfo;
    // An entry without user data has no id or name to show. The empty array makes flatMap drop it.
    if (!member) return [];
    return {
      ...member,
      roleName: role && parsDefaultRoleNameByRole(role.roleId, role.roleName),
      isLeaving: isLeaving(member.id),
      onRemove: may(checkPlantIsCanRemoveAuthMember)
        ? () =>
            confirmRemoval(
              member.name,
              'plant_delete1',
              unlessDemonstration(() => remove(member.id, {plantId, userId: member.id})),
            )
        : undefined,
    };
  });
  // The search page needs the plant id to know which plant the chosen member is for.
  const add = () => navigateByMerge(navigation, 'SearchMemberPage', {plantId});

  return (
    <AccessCard
      title={i18nt('manage156')}
      {...{rows, hasFailed, hasRenewalFailed, reload}}
      emptyText={i18nt('member_list_empty')}
      addText={i18nt(rows?.length ? 'plant_detail238' : 'manage289')}
      onAdd={may(checkPlantIsCanAddAuthMember) ? unlessDemonstration(add) : undefined}
    />
  );
}
