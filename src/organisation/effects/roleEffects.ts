/** The roles on offer when plants are opened to users and organisations, and those of the own members. */
import {dataOf} from '@/common/effects/answer';
import {getBuisnessOuterRoleList4C, inOurWords} from '@/domain/parties/defaultRoles';
import {
  getAllInnerRoleList,
  getAllOuterRoleList,
  getOuterRoleListByScope,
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
  REQUEST_USER_ROLES,
} from '@/store/actionTypes';
import {withLoading} from '@/store/effects/loading';
import {put, select} from '@/store/effects/saga';
import {openAccount, whileOpen} from '@/store/effects/whileOpen';
import type {Role} from '@/store/slices/role';

type Granted = Action<(ErrorHandlers & {isLoading?: boolean}) | undefined>;
type Search = Action<{searchName?: string; isLoading?: boolean} | undefined>;

/** To whom a role can be granted. */
const scopes = {user: 1, business: 2};

/** Only members see the roles of their organisation. */
const isMember = () => select(({permissionInfo}) => checkAccountIsBusiness(permissionInfo.accountType));

const maySeeGrantedRoles = () => mayRead(PermissionType.MANAGE_RELATION_ROLE_LIST);

/** After a failure the list stays as it was. */
function* load(isLoading: boolean | undefined, ask: () => Promise<RequestResult<{roleList: Role[]}>>) {
  const answer = yield* withLoading(isLoading, () => whileOpen(openAccount, ask));
  return dataOf(answer)?.roleList.map(inOurWords);
}

export function* getUserRoleList({payload: {isLoading: _, ...handlers} = {}}: Granted) {
  if (!(yield* maySeeGrantedRoles())) return;
  const roles = yield* load(true, () => getOuterRoleListByScope({...handlers, applyScope: scopes.user}));
  if (roles) yield* put({type: 'saveUserRoles', payload: roles});
}

/** Users choose between two roles that go without asking. */
export function* getBusinessRoleList({payload: {isLoading, ...handlers} = {}}: Granted) {
  if (!(yield* isMember())) {
    yield* put({type: 'saveBusinessRoles', payload: getBuisnessOuterRoleList4C().map(inOurWords)});
    return;
  }
  if (!(yield* maySeeGrantedRoles())) return;
  const roles = yield* load(isLoading, () =>
    getOuterRoleListByScope({...handlers, applyScope: scopes.business}),
  );
  if (roles) yield* put({type: 'saveBusinessRoles', payload: roles});
}

export function* getOuterRoleList({payload: {searchName, isLoading} = {}}: Search) {
  const roles = yield* load(isLoading, () => getAllOuterRoleList({searchName}));
  if (roles) yield* put({type: 'saveOuterRoles', payload: roles});
}

export function* getInnerRoleList({payload: {searchName, isLoading} = {}}: Search) {
  if (!(yield* isMember())) return;
  const roles = yield* load(isLoading, () => getAllInnerRoleList({searchName}));
  if (roles) yield* put({type: 'saveInnerRoles', payload: roles});
}

export const roleEffects = {
  [REQUEST_USER_ROLES]: getUserRoleList,
  [REQUEST_BUSINESS_ROLES]: getBusinessRoleList,
  [REQUEST_OUTER_ROLES]: getOuterRoleList,
  [REQUEST_INNER_ROLES]: getInnerRoleList,
};
