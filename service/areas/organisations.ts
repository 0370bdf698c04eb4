/*
 * Serves a member's own organisation, its departments and members, and searches over accounts and
 * organisations. Each handler first identifies the caller with authenticate or authenticateMember,
 * and the organisation handlers take their scope from that result, not from an id in the request.
 * All data live in the arrays of c.var.world, which are filtered anew for each request. The paged
 * lists share one path: filter, sort with sortRows, cut with getRequestedPage, and describe only
 * the rows of that page.
 */
import {PermissionType} from '@/foundation/enums/permission';
import {ApiError} from '../apiError';
import {
  describeMember,
  describeOrganisation,
  describeOrganisationWithAdmin,
  describeUser,
} from '../describeUsersAndOrganisations';
import {
  authenticate,
  authenticateMember,
  createRouter,
  describeRelation,
  getRequestedPage,
  matchesKeyword,
  parseJsonBody,
  type ServiceContext,
  sortRows,
} from '../endpointHelpers';
import {isRegistered} from '../world/identity';
import type {LocalisedName, Organisation} from '../world/people';
import {validateOrganisationNames} from '../world/registration';

/** The caller's organisation with its departments and members, and the search for other users and organisations. */
export const organisationRoutes = createRouter();

const {MANAGE_ORG_MEMBER_LIST, MANAGE_RELATION_BUSINESS_EDIT} = PermissionType;

// An account can have several memberships, so this returns a list. Without a membership the list
// is empty, and no error is thrown.
organisationRoutes.get('/user-s/acc/org/my', c => {
  const {account} = authenticate(c);
  const {organisations, memberships} = c.var.world;
  const own = memberships.filter(one => one.accountId === account.id).map(one => one.organisationId);
  return c.json(
    organisations
      .filter(({id}) => own.includes(id))
      .map(organisation => ({
        org: describeOrganisation(c, organisation),
        nameList: organisation.nameList,
      })),
  );
});

organisationRoutes.get('/user-s/acc/org', c => {
  const member = authenticateMember(c);
  return c.json(describeOrganisationWithAdmin(c, member, member.organisation));
});

/** Replaces the whole record of the organisation, except its id and administrator. */
organisationRoutes.post('/user-s/acc/org/my', async c => {
  const {organisation} = authenticateMember(c, MANAGE_RELATION_BUSINESS_EDIT);
  const {nameList, org = {}} = await parseJsonBody<{nameList?: LocalisedName[]; org?: Partial<Organisation>}>(
    c,
  );
  // Both values come from the stored record, because the request may change neither.
  const {id, adminId} = organisation;
  // The id is optional and may arrive as text: for organisation 7, both 7 and "7" pass, while 8 is
  // refused before anything changes.
  if (org.id !== undefined && Number(org.id) !== id) throw new ApiError('NOT_PERMITTED');
  const {world} = c.var;
  const names = validateOrganisationNames(world, nameList, organisation);
  // The order matters: the body comes first, so that the stored id and administrator and the
  // validated names override whatever it contains. Fields that the body lacks are not carried over
  // from the old record, so clients must send the complete record.
  const replacement = {...org, id, adminId, nameList: names} as Organisation;
  // The comparison is by identity, so it needs the very object that the array holds; a copy would
  // match nothing. The replacement is a new object, and references taken earlier still show the
  // old record.
  world.organisations = world.organisations.map(one => (one === organisation ? replacement : one));
  return c.json({});
});

organisationRoutes.post('/user-s/acc/org/my/logo', async c => {
  const {organisation} = authenticateMember(c, MANAGE_RELATION_BUSINESS_EDIT);
  // With only logoUrl given, such as "a.png", both fields become "a.png". The second default can
  // use logoUrl because destructuring goes from left to right.
  const {logoUrl = '', originalLogo = logoUrl} = await parseJsonBody<{
    logoUrl?: string;
    originalLogo?: string;
  }>(c);
  Object.assign(organisation, {logo: logoUrl, originalLogo});
  return c.json({});
});

// Returns a flat list in which parentId forms the tree. A department's userCount includes the
// departments below it: with 2 direct members and 3 in a child department, the parent shows 5 and
// the child 3.
organisationRoutes.get('/user-s/acc/group/structure', c => {
  const {organisation} = authenticateMember(c);
  const {departments, memberships} = c.var.world;
  return c.json(
    departments
      .filter(({organisationId}) => organisationId === organisation.id)
      .map(({id, parentId, name}) => ({
        id,
        parentId,
        name,
        userCount: memberships.filter(one => getDepartmentTreeIds(c, id).includes(one.departmentId)).length,
      })),
  );
});

/** Returns the id of a department and of all departments below it. */
function getDepartmentTreeIds(c: ServiceContext, departmentId: number): number[] {
  // The recursion ends at departments without children, so the parent links must not form a
  // circle. If 2 and 3 are below 1, and 4 is below 2, the result for 1 is [1, 2, 4, 3].
  const below = c.var.world.departments.filter(({parentId}) => parentId === departmentId);
  return [departmentId, ...below.flatMap(({id}) => getDepartmentTreeIds(c, id))];
}

organisationRoutes.get('/user-s/acc/org/users', c => {
  const {organisation} = authenticateMember(c, MANAGE_ORG_MEMBER_LIST);
  const {accounts, memberships} = c.var.world;
  const {selectGroupId, roleId, name} = c.req.query();
  // Undefined means no restriction by department, which differs from an empty list that would
  // match nobody.
  const wanted = selectGroupId ? getDepartmentTreeIds(c, Number(selectGroupId)) : undefined;
  // The test of the organisation applies whatever the filters say, so a department id of another
  // organisation cannot bring in its members.
  const members = memberships.filter(
    one =>
      one.organisationId === organisation.id &&
      (!wanted || wanted.includes(one.departmentId)) &&
      (!roleId || one.roleId === Number(roleId)) &&
      matchesKeyword(name, accounts.find(({id}) => id === one.accountId)?.name ?? ''),
  );
  const {total, data} = getRequestedPage(
    c,
    sortRows(c, members, one => one.accountId),
  );
  return c.json({total, data: data.map(one => describeMember(c, one))});
});

organisationRoutes.get('/user-s/acc/org/user/:memberId', c => {
  const {organisation} = authenticateMember(c, MANAGE_ORG_MEMBER_LIST);
  // The memberId is an account id. Somebody who belongs only to another organisation gives the
  // same error as an unknown id.
  const member = c.var.world.memberships.find(
    one => one.organisationId === organisation.id && one.accountId === Number(c.req.param('memberId')),
  );
  if (!member) throw new ApiError('USER_NOT_EXIST_IN_ORGANIZATION');
  return c.json(describeMember(c, member));
});

organisationRoutes.get('/user-s/acc/users', c => {
  const caller = authenticate(c);
  // Searches the accounts of the whole world, not just those of the caller's organisation, but
  // leaves out those that are not registered.
  const found = c.var.world.accounts.filter(
    account =>
      isRegistered(account) &&
      matchesKeyword(
        c.req.query('keyword'),
        account.name,
        account.email,
        account.phoneNumber,
        account.username,
      ),
  );
  const {total, data} = getRequestedPage(
    c,
    sortRows(c, found, ({id}) => id),
  );
  return c.json({
    total,
    data: data.map(account => ({
      userInfo: describeUser(account),
      entityRel: describeRelation(c, caller, {kind: 'user', id: account.id}),
    })),
  });
});

organisationRoutes.get('/user-s/acc/orgs', c => {
  const caller = authenticate(c);
  const {keyword, areaId, type, category} = c.req.query();
  // A filter that is missing from the query does not restrict the result. The others are converted
  // first, because query values are text and the stored ones are compared as numbers.
  const found = c.var.world.organisations.filter(
    organisation =>
      matchesKeyword(keyword, ...organisation.nameList.map(({name}) => name)) &&
      (!areaId || organisation.areaId === Number(areaId)) &&
      (!type || organisation.type === Number(type)) &&
      (!category || organisation.category === Number(category)),
  );
  const {total, data} = getRequestedPage(
    c,
    sortRows(c, found, ({id}) => id),
  );
  return c.json({total, data: data.map(one => describeOrganisationWithAdmin(c, caller, one))});
});
