/**
 * Handlers that load the departments and the members of the user's organisation. Accounts without the permission get
 * empty lists.
 */
import {getData, type ResultCallback} from '@/common/effects/results';
import {getOrgGroupStructure} from '@/domain/parties/services/ownOrganisation';
import {getGroupMemberList} from '@/domain/parties/services/parties';
import type {PlantMember} from '@/domain/parties/services/plantRelations';
import {PermissionType} from '@/foundation/enums';
import {buildDepartmentTree, type DepartmentNode} from '@/organisation/departments';
import {checkMemberPermission} from '@/rights/checkMemberPermission';
import type {Action} from '@/store/action';
import {REQUEST_MEMBER_DEPT_LIST, REQUEST_MEMBER_LIST} from '@/store/actionTypes';
import {call, select} from '@/store/effects/saga';

/**
 * Without the permission, no request is sent and the result is a success with an empty list, so
 * callers cannot tell this from an organisation without departments. A failed request gives
 * `false` and no list.
 */
export function* listDepartment({payload: {callback}}: Action<{callback: ResultCallback<DepartmentNode[]>}>) {
  if (!(yield* checkMemberPermission(PermissionType.MANAGE_ORG_MEMBER))) return callback(true, []);
  const departments = getData(yield* call(getOrgGroupStructure));
  const {id, topGroupId} = yield* select(({mine}) => mine.organization);
  // An empty list is still turned into a tree, because only undefined stands for a failure.
  callback(departments !== undefined, departments && buildDepartmentTree(departments, [id, topGroupId]));
}

type MemberRequest = {
  /** If it is missing, the members of all departments are loaded. */
  deptId?: number;
  name?: string;
  callback: ResultCallback<PlantMember[]>;
};

/**
 * This checks a different permission from `listDepartment`, so an account may receive one list but
 * not the other. The request names no page or size, and the callback receives just the entries of
 * the page that is returned.
 */
export function* listMemberInDept({payload: {deptId, name, callback}}: Action<MemberRequest>) {
  if (!(yield* checkMemberPermission(PermissionType.MANAGE_ORG_MEMBER_LIST))) return callback(true, []);
  const page = getData(yield* call(getGroupMemberList, {selectGroupId: deptId, name}));
  callback(page !== undefined, page?.data);
}

/**
 * Both handlers answer through the callback alone and leave the store unchanged.
 */
export const memberEffects = {
  [REQUEST_MEMBER_DEPT_LIST]: listDepartment,
  [REQUEST_MEMBER_LIST]: listMemberInDept,
};
