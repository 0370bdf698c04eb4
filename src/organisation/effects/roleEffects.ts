/** The roles on offer when plants are opened to users and organisations, those of the own members, and any one role. */
import {dataOf, type FromScreen} from '@/common/effects/answer';
import {getBuisnessOuterRoleList4C, inOurWords} from '@/domain/parties/defaultRoles';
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
import {mayRead} from '@/rights/mayRead';
import type {Action} from '@/store/action';
import {
  REQUEST_BUSINESS_ROLES,
  REQUEST_INNER_ROLES,
  REQUEST_OUTER_ROLES,
  REQUEST_ROLE_INFO,
  REQUEST_ROLE_NAME,
  REQUEST_USER_ROLES,
} from '@/store/actionTypes';
import {withLoading} from '@/store/effects/loading';
import {call, put, select, type SagaGenerator} from '@/store/effects/saga';
import type {Role} from '@/store/slices/role';

type Question<More = unknown> = Action<(FromScreen<Role[]> & More) | undefined>;
type Search = Question<{searchName?: string}>;
type OfRole<Data> = {type: string; payload: FromScreen<Data> & {roleId?: RoleId}};

/** To whom a role can be granted. */
const scopes = {user: 1, business: 2};

/** Only members see the roles of their organisation. */
const isMember = () => select(({permissionInfo}) => checkAccountIsBusiness(permissionInfo.accountType));

const maySeeGrantedRoles = () => mayRead(PermissionType.MANAGE_RELATION_ROLE_LIST);

type Saved = 'saveUserRoles' | 'saveBusinessRoles' | 'saveOuterRoles' | 'saveInnerRoles';

/** After a failure the list stays as it was. */
function* load(
  type: Saved,
  {isShowLoading, goNextCallback}: FromScreen<Role[]>,
  ask: () => Promise<RequestResult<{roleList: Role[]}>>,
): SagaGenerator<void> {
  const answer = dataOf(yield* withLoading(isShowLoading, () => call(ask)));
  const roles = answer?.roleList
    .filter(({roleId}) => roleId)
    .map(role => inOurWords({...role, roleId: Number(role.roleId)}));
  if (roles) yield* put({type, payload: roles});
  goNextCallback?.(roles !== undefined, roles);
}

/** The page of somebody who may not see the list has nothing to offer, and nothing has failed. */
const offerNothing = (question: FromScreen<Role[]>) => question.goNextCallback?.(true, []);

export function* getUserRoleList({payload = {}}: Question<ErrorHandlers>) {
  if (!(yield* maySeeGrantedRoles())) return offerNothing(payload);
  const {errorHandler, fetchErrorHandler} = payload;
  yield* load('saveUserRoles', payload, () =>
    getOuterRoleListByScope({errorHandler, fetchErrorHandler, applyScope: scopes.user}),
  );
}

/** Users choose between two roles that go without asking. */
export function* getBusinessRoleList({payload = {}}: Question<ErrorHandlers>) {
  if (!(yield* isMember())) {
    const roles = getBuisnessOuterRoleList4C().map(inOurWords);
    yield* put({type: 'saveBusinessRoles', payload: roles});
    return payload.goNextCallback?.(true, roles);
  }
  if (!(yield* maySeeGrantedRoles())) return offerNothing(payload);
  const {errorHandler, fetchErrorHandler} = payload;
  yield* load('saveBusinessRoles', payload, () =>
    getOuterRoleListByScope({errorHandler, fetchErrorHandler, applyScope: scopes.business}),
  );
}

export function* getOuterRoleList({payload = {}}: Search) {
  yield* load('saveOuterRoles', payload, () => getAllOuterRoleList({searchName: payload.searchName}));
}

export function* getInnerRoleList({payload = {}}: Search) {
  if (!(yield* isMember())) return offerNothing(payload);
  yield* load('saveInnerRoles', payload, () => getAllInnerRoleList({searchName: payload.searchName}));
}

/** Accounts without a role have none, or a number below 0. */
const aboutRole = <Data>(ask: (role: {roleId: RoleId}) => Promise<RequestResult<Data>>) =>
  function* ({payload: {roleId, goNextCallback, isShowLoading}}: OfRole<Data>) {
    if (!roleId || Number(roleId) < 0) return goNextCallback?.(false);
    const {status = false, data} = yield* withLoading(isShowLoading, () => call(ask, {roleId}));
    goNextCallback?.(status, data);
  };

export const requestRoleName = aboutRole(getRoleName);
export const requestRoleInfo = aboutRole(getRolePermissionList);

export const roleEffects = {
  [REQUEST_USER_ROLES]: getUserRoleList,
  [REQUEST_BUSINESS_ROLES]: getBusinessRoleList,
  [REQUEST_OUTER_ROLES]: getOuterRoleList,
  [REQUEST_INNER_ROLES]: getInnerRoleList,
  [REQUEST_ROLE_NAME]: requestRoleName,
  [REQUEST_ROLE_INFO]: requestRoleInfo,
};
