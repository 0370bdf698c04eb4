/** The users or the organisations to whom the own plant is open. */
import type {Navigation} from '@/common/navigation/rootStack';
import {unlessDemonstration} from '@/common/unlessDemonstration';
import {confirmRemoval} from '@/domain/parties/confirmRemoval';
import {parsRoleNameByRoleList} from '@/domain/parties/defaultRoles';
import {relatedPartyOf} from '@/domain/parties/relatedParty';
import {useGrantPages} from '@/domain/parties/useGrantPages';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkIsCanChooseGrantedRole} from '@/rights/organisationRights';
import type {RightCheck} from '@/rights/permissions';
import {useRequiredRight} from '@/rights/useRequiredRight';
import {useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {useAnswer} from '@/store/useAnswer';
import {AccessCard} from './AccessCard';
import type {PartyKind} from './partyKinds';
import {useAccessChange} from './useAccessChange';
import {useRemovals} from './useRemovals';

export type AccessProps = {plantId: PlantId; may: (check: RightCheck) => boolean; navigation: Navigation};

export function PartyAccess({kind, plantId, may, navigation}: AccessProps & {kind: PartyKind}) {
  const isBusiness = checkAccountIsBusiness(useAppSelector(state => state.permissionInfo.accountType));
  const mayChooseRole = useRequiredRight(checkIsCanChooseGrantedRole);
  const openGrantPage = useGrantPages(navigation);
  const list = useAnswer(kind.list, {plantId});
  const {data, hasFailed, hasRenewalFailed, reload} = list;
  const roles = useAnswer(kind.roles, {});
  useAccessChange(() => {
    reload();
    // Somebody may have got a role that did not exist before.
    roles.reload();
  });
  const {remove, isLeaving} = useRemovals(kind.unbind, list);

  const rows = data?.data.flatMap(relation => {
    const {entityRel} = relation;
    const party = relatedPartyOf(relation);
    if (!party || !entityRel) return [];
    const {id: entityRelId, roleId} = entityRel;
    const changeRole = () =>
      mayChooseRole() &&
      navigateByMerge(navigation, 'RoleListPage', {
        type: kind.editRole,
        payload: {plantId, entityRelId, roleId},
      });
    return {
      ...party,
      id: entityRelId,
      roleName: parsRoleNameByRoleList(roleId, roles.data),
      isLeaving: isLeaving(entityRelId),
      onChangeRole: may(kind.mayChangeRole) ? unlessDemonstration(changeRole) : undefined,
      onRemove: may(kind.mayRemove)
        ? () =>
            confirmRemoval(
              party.name,
              kind.removal,
              unlessDemonstration(() => remove(entityRelId, {plantId, entityRelId})),
            )
        : undefined,
    };
  });
  // Members make an account for whoever has none; users find those who have one.
  const add = () =>
    openGrantPage(isBusiness ? kind.creation : kind.search, {plantId, backTo: 'PlantDetailPage'});

  return (
    <AccessCard
      title={i18nt(kind.title)}
      {...{rows, hasFailed, hasRenewalFailed, reload}}
      emptyText={i18nt(kind.emptyText)}
      defaultPicture={kind.defaultPicture}
      addText={i18nt(rows?.length ? kind.addFurther : kind.addFirst)}
      onAdd={may(kind.mayAdd) ? unlessDemonstration(add) : undefined}
    />
  );
}
