/*
 * Renders one access card for either users or organisations, with everything that differs between
 * them taken from `kind`. It joins the relations of the plant with a separately loaded role list,
 * and passes the relations on to the removal hook, which tracks pending removals by relation id.
 * Changes of access reload both queries. Adding entries and changing roles happens on other pages,
 * which get the plant and relation ids as parameters.
 */
import type {Navigation} from '@/common/navigation/rootStack';
import {unlessDemoAccount} from '@/common/unlessDemoAccount';
import {confirmAccessRemoval} from '@/domain/parties/confirmAccessRemoval';
import {parsRoleNameByRoleList} from '@/domain/parties/defaultRoles';
import {getUserOrOrganisation} from '@/domain/parties/getUserOrOrganisation';
import {useOpenGrantPage} from '@/domain/parties/useOpenGrantPage';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkIsCanSelectRole} from '@/rights/organisationRights';
import type {PermissionCheck} from '@/rights/permissions';
import {usePermissionCheck} from '@/rights/usePermissionCheck';
import {useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {useQuery} from '@/store/useQuery';
import {AccessCard} from './AccessCard';
import type {AccessCardOptions} from './accessCardOptions';
import {useAccessRemoval} from './useAccessRemoval';
import {useOnAccessChange} from './useOnAccessChange';

/**
 * Shared with MemberAccessCard. `may` applies a permission check and returns the result at once,
 * so it can be used during rendering.
 */
export type PlantAccessProps = {
  plantId: PlantId;
  may: (check: PermissionCheck) => boolean;
  navigation: Navigation;
};

/** The card that lists either the users or the organisations with access to a plant. `kind` selects one of the two. */
export function UserOrOrganisationAccessCard({
  kind,
  plantId,
  may,
  navigation,
}: PlantAccessProps & {kind: AccessCardOptions}) {
  // Only affects which page the add button opens. Whether the button exists depends on
  // `kind.mayAdd`.
  const isBusiness = checkAccountIsBusiness(useAppSelector(state => state.permissionInfo.accountType));
  // This check runs on the press and can stop the navigation, whereas `kind.mayChangeRole` already
  // decides whether the button is shown.
  const mayChooseRole = usePermissionCheck(checkIsCanSelectRole);
  const openGrantPage = useOpenGrantPage(navigation);
  const list = useQuery(kind.listRequest, {plantId});
  const {data, hasFailed, hasReloadFailed, reload} = list;
  // Loaded without the plant id, because the roles are not specific to a plant. The rows do not
  // wait for them.
  const roles = useQuery(kind.rolesRequest, {});
  useOnAccessChange(() => {
    reload();
    // The new role of an entry may have been created after the roles were loaded.
    roles.reload();
  });
  // Needs the whole query result and not just the rows, as the hook works on the same list that
  // the card shows.
  const {remove, isRemovalPending} = useAccessRemoval(kind.removeRequest, list);

  // Keeps undefined for a list that is not loaded, which the card treats differently from an empty
  // one.
  const rows = data?.data.flatMap(relation => {
    const {entityRel} = relation;
    const party = getUserOrOrganisation(relation);
    // Skips relations without a user or organisation to show, or without the relation data that
    // the actions need.
    if (!party || !entityRel) return [];
    // Two ids are in play here: this one belongs to the grant, the one in `party` to the user or
    // organisation. Requests for a removal or a new role use the id of the grant.
    const {id: entityRelId, roleId} = entityRel;
    // Passes the action type along with its payload, so the role page can submit the new role for
    // either kind. The current role id is included.
    const changeRole = () =>
      mayChooseRole() &&
      navigateByMerge(navigation, 'RoleListPage', {
        type: kind.rolePostType,
        payload: {plantId, entityRelId, roleId},
      });
    // `id` comes after the spread so that the relation id wins over an id in `party`. It becomes
    // the key of the row and must match the id given to `remove`, or the pending state would not
    // reach this row.
    return {
      ...party,
      id: entityRelId,
      roleName: parsRoleNameByRoleList(roleId, roles.data),
      isRemovalPending: isRemovalPending(entityRelId),
      onChangeRole: may(kind.mayChangeRole) ? unlessDemoAccount(changeRole) : undefined,
      onRemove: may(kind.mayRemove)
        ? () =>
            confirmAccessRemoval(
              party.name,
              kind.removalPrompt,
              unlessDemoAccount(() => remove(entityRelId, {plantId, entityRelId})),
            )
        : undefined,
    };
  });
  // In the organisation view, the form creates a new account. In the personal view, the user searches for an existing
  // one.
  const add = () =>
    openGrantPage(isBusiness ? kind.creationPage : kind.searchPage, {plantId, backTo: 'PlantDetailPage'});

  // The text of the add button differs for the first entry. While the list is loading, the first
  // text is chosen too, but the card hides the button until there are rows.
  return (
    <AccessCard
      title={i18nt(kind.title)}
      {...{rows, hasFailed, hasReloadFailed, reload}}
      emptyText={i18nt(kind.emptyText)}
      defaultPicture={kind.defaultPicture}
      addText={i18nt(rows?.length ? kind.addFurther : kind.addFirst)}
      onAdd={may(kind.mayAdd) ? unlessDemoAccount(add) : undefined}
    />
  );
}
