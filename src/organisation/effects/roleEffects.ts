/**
 * Handlers that load lists of roles, and the name and the permissions of a single role. "Inner" roles are for the
 * members of the organisation, "outer" roles for users and other organisations with access to its plants.
 */
import {getData, type WithCallback} from '@/common/effects/results';
import {getBuisnessOuterRoleList4C, translateRole} from '@/domain/parties/defaultRoles';
import {
  getAllInnerRoleList,
  getAllOuterRoleList,
  getOuterRoleListByScope,
  getRoleName,
  getRolePermissionList,
  type RoleId,
} from '@/domain/parties/services/roleService';
import {PermissionType} from '@/foundation/enums';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import type {ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {checkMemberPermission} from '@/rights/checkMemberPermission';
import type {Action} from '@/store/action';
import {
  REQUEST_BUSINESS_ROLES,
  REQUEST_INNER_ROLES,
  REQUEST_OUTER_ROLES,
  REQUEST_ROLE_INFO,
  REQUEST_ROLE_NAME,
  REQUEST_USER_ROLES,
} from '@/store/actionTypes';
import {call, put, type SagaGenerator, select} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {Role} from '@/store/slices/role';

type RoleListAction<More = unknown> = Action<(WithCallback<Role[]> & More) | undefined>;
type RoleSearchAction = RoleListAction<{searchName?: string}>;
type RoleAction<Data> = {type: string; payload: WithCallback<Data> & {roleId?: RoleId}};

/** The values of the request parameter `applyScope`, which selects the roles for users or for organisations. */
const scopes = {user: 1, business: 2};

/** Whether the account is a member of an organisation. Personal accounts cannot load the roles of an organisation. */
const isMember = () => select(({permissionInfo}) => checkAccountIsBusiness(permissionInfo.accountType));

const maySeeGrantedRoles = () => checkMemberPermission(PermissionType.MANAGE_RELATION_ROLE_LIST);

type SaveActionType = 'saveUserRoles' | 'saveBusinessRoles' | 'saveOuterRoles' | 'saveInnerRoles';

/** Loads roles and stores them with the action `type`. After a failure, the stored roles do not change. */
function* loadRoles(
  type: SaveActionType,
  {isShowLoading, goNextCallback}: WithCallback<Role[]>,
  sendRequest: () => Promise<RequestResult<{roleList: Role[]}>>,
): SagaGenerator<void> {
  const response = getData(yield* withLoadingOverlay(isShowLoading, () => call(sendRequest)));
  const roles = response?.roleList
    .filter(({roleId}) => roleId)
    .map(role => translateRole({...role, roleId: Number(role.roleId)}));
  if (roles) yield* put({type, payload: roles});
  goNextCallback?.(roles !== undefined, roles);
}

/** Returns an empty list to accounts without the permission. This does not count as an error. */
const returnNoRoles = (payload: WithCallback<Role[]>) => payload.goNextCallback?.(true, []);

export function* getUserRoleList({payload = {}}: RoleListAction<ErrorHandlers>) {
  if (!(yield* maySeeGrantedRoles())) return returnNoRoles(payload);
  const {errorHandler, fetchErrorHandler} = payload;
  yield* loadRoles('saveUserRoles', payload, () =>
    getOuterRoleListByScope({errorHandler, fetchErrorHandler, applyScope: scopes.user}),
  );
}

/** Loads the roles for organisations. In the personal view, these are two predefined roles, so no request is sent. */
export function* getBusinessRoleList({payload = {}}: RoleListAction<ErrorHandlers>) {
  if (!(yield* isMember())) {
    const roles = getBuisnessOuterRoleList4C().map(translateRole);
    yield* put({type: 'saveBusinessRoles', payload: roles});
    return payload.goNextCallback?.(true, roles);
  }
  if (!(yield* maySeeGrantedRoles())) return returnNoRoles(payload);
  const {errorHandler, fetchErrorHandler} = payload;
  yield* loadRoles('saveBusinessRoles', payload, () =>
    getOuterRoleListByScope({errorHandler, fetchErrorHandler, applyScope: scopes.business}),
  );
}

export function* getOuterRoleList({payload = {}}: RoleSearchAction) {
  yield* loadRoles('saveOuterRoles', payload, () => getAllOuterRoleList({searchName: payload.searchName}));
}

export function* getInnerRoleList({payload = {}}: RoleSearchAction) {
  if (!(yield* isMember())) return returnNoRoles(payload);
  yield* loadRoles('saveInnerRoles', payload, () => getAllInnerRoleList({searchName: payload.searchName}));
}

/** Creates a handler that loads data about a role. Accounts without a role have no `roleId`, or a negative one. */
const createRoleDataHandler = <Data>(sendRequest: (role: {roleId: RoleId}) => Promise<RequestResult<Data>>) =>
  function* ({payload: {roleId, goNextCallback, isShowLoading}}: RoleAction<Data>) {
    if (!roleId || Number(roleId) < 0) return goNextCallback?.(false);
    const {status = false, data} = yield* withLoadingOverlay(isShowLoading, () =>
      call(sendRequest, {roleId}),
    );
    goNextCallback?.(status, data);
  };

export const requestRoleName = createRoleDataHandler(getRoleName);
export const requestRoleInfo = createRoleDataHandler(getRolePermissionList);

export const roleEffects = {
  [REQUEST_USER_ROLES]: getUserRoleList,
  [REQUEST_BUSINESS_ROLES]: getBusinessRoleList,
  [REQUEST_OUTER_ROLES]: getOuterRoleList,
  [REQUEST_INNER_ROLES]: getInnerRoleList,
  [REQUEST_ROLE_NAME]: requestRoleName,
  [REQUEST_ROLE_INFO]: requestRoleInfo,
};
