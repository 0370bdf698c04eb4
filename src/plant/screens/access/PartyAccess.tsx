/*
 * Lists the users or the organisations with access to a plant, with `kind` supplying the requests,
 * permission checks, pages and texts. The relations and the role list are loaded by separate
 * queries and joined into rows, so a row can appear before the name of its role is known. Both
 * queries are reloaded when access changes. The loaded list is also passed to the removal hook.
 */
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

/**
 * MemberAccess takes the same props. `may` receives a check function and tells whether the account
 * passes it.
 */
export type AccessProps = {plantId: PlantId; may: (check: RightCheck) => boolean; navigation: Navigation};

/** The card with the users, or with the organisations, that have access to the account's own plant. */
export function PartyAccess({kind, plantId, may, navigation}: AccessProps & {kind: PartyKind}) {
  const isBusiness = checkAccountIsBusiness(useAppSelector(state => state.permissionInfo.accountType));
  // Returns a function that is called on a press, not a boolean for the render. The button for
  // changing a role is therefore visible even if this check then stops the navigation.
  const mayChooseRole = useRequiredRight(checkIsCanChooseGrantedRole);
  const openGrantPage = useGrantPages(navigation);
  const list = useAnswer(kind.list, {plantId});
  const {data, hasFailed, hasRenewalFailed, reload} = list;
  // The relations contain only role ids, so the names have to come from this list.
  const roles = useAnswer(kind.roles, {});
  useAccessChange(() => {
    reload();
    // The new role of an entry may have been created after the roles were loaded.
    roles.reload();
  });
  const {remove, isLeaving} = useRemovals(kind.unbind, list);

  // Undefined until the relations are loaded, and an array, possibly empty, after that.
  const rows = data?.data.flatMap(relation => {
    const {entityRel} = relation;
    const party = relatedPartyOf(relation);
    // A row needs a party to show and a relation to act on, so entries that lack either are left
    // out.
    if (!party || !entityRel) return [];
    // The id of the relation, not of the user or organisation, identifies the entry. Role changes
    // and removals refer to this id.
    const {id: entityRelId, roleId} = entityRel;
    // The role page receives the action type and payload with the current role id, so it can serve
    // both kinds without knowing this card.
    const changeRole = () =>
      mayChooseRole() &&
      navigateByMerge(navigation, 'RoleListPage', {
        type: kind.editRole,
        payload: {plantId, entityRelId, roleId},
      });
    // The id has to follow the spread, or an id in `party` would replace the relation id.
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
  // In the organisation view, the form creates a new account. In the personal view, the user searches for an existing
  // one.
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
