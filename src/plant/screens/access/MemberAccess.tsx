/** The members of the own organisation who look after the plant. */
import {unlessDemonstration} from '@/common/unlessDemonstration';
import {confirmRemoval} from '@/domain/parties/confirmRemoval';
import {parsDefaultRoleNameByRole} from '@/domain/parties/defaultRoles';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkPlantIsCanAddAuthMember, checkPlantIsCanRemoveAuthMember} from '@/rights/plantRights';
import {EVENT_UPDATE_PLANT_LIST, REQUEST_DEL_MEMBER, REQUEST_PLANT_MEMBER} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useAnswer} from '@/store/useAnswer';
import {useSave} from '@/store/useSave';
import {AccessCard} from './AccessCard';
import type {AccessProps} from './PartyAccess';
import {useAccessChange} from './useAccessChange';

export function MemberAccess({plantId, may, navigation}: AccessProps) {
  const ownId = useAppSelector(state => state.mine.orgUser.userId);
  const {data, hasFailed, reload} = useAnswer(REQUEST_PLANT_MEMBER, {plantId});
  useAccessChange(reload);
  const {save} = useSave(REQUEST_DEL_MEMBER);

  const remove = (userId: number) => {
    const isOneself = String(userId) === String(ownId);
    save({plantId, userId, isAutoRefresh: !isOneself}, ok => {
      if (!ok || !isOneself) return;
      // The plant is out of sight now.
      appEventEmitter.emit(EVENT_UPDATE_PLANT_LIST);
      navigateByMerge(navigation, 'Monitor');
    });
  };
  const rows = data?.data.flatMap(({orgUserDto, role}) => {
    const member = orgUserDto?.userInfo;
    if (!member) return [];
    return {
      ...member,
      roleName: role && parsDefaultRoleNameByRole(role.roleId, role.roleName),
      onRemove: may(checkPlantIsCanRemoveAuthMember)
        ? () =>
            confirmRemoval(
              'plant_delete1',
              unlessDemonstration(() => remove(member.id)),
            )
        : undefined,
    };
  });
  const add = () => navigateByMerge(navigation, 'SearchMemberPage', {plantId});

  return (
    <AccessCard
      title={i18nt('manage156')}
      {...{rows, hasFailed, reload}}
      emptyText={i18nt('member_list_empty')}
      addText={i18nt(rows?.length ? 'plant_detail238' : 'manage289')}
      onAdd={may(checkPlantIsCanAddAuthMember) ? unlessDemonstration(add) : undefined}
    />
  );
}
