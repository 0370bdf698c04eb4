/*
 * Runs the role handlers against a test store and checks which role names end up in the list that
 * belongs to each request. Every case first puts an account type, one permission and an old
 * business role into the store, then dispatches the request under test. The mocked response holds
 * the same two roles each time, so the differences in the result come from the account and the
 * request.
 */
import {AccountType} from '@/foundation/enums/accountType';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {
  REQUEST_BUSINESS_ROLES,
  REQUEST_INNER_ROLES,
  REQUEST_OUTER_ROLES,
  REQUEST_USER_ROLES,
  UPDATE_ACCOUNT_TYPE,
  UPDATE_PERMISSION_INFO,
} from '@/store/actionTypes';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {roleEffects} from './roleEffects';

jest.spyOn(LoadingManager, 'showLoading').mockReturnValue();
jest.spyOn(LoadingManager, 'dismissLoading').mockReturnValue();

/**
 * The mocked name is not the expected one: the handlers pass loaded roles through `translateRole`,
 * so role 9 is expected as "View + edit power plant", while role 120 keeps its own name.
 */
const predefinedRole = {roleId: 9, roleName: '业主'};
const customRole = {roleId: 120, roleName: 'Roof team'};
const loadedNames = ['View + edit power plant', 'Roof team'];
const before = ['before'];

const {BUSINESS_MEMBER, PERSONAL_USER} = AccountType;

test.each([
  [
    'an organisation member with the permission gets the roles for users',
    BUSINESS_MEMBER,
    1,
    REQUEST_USER_ROLES,
    'userRoleList',
    loadedNames,
  ],
  [
    'an organisation member with the permission gets the roles for other organisations',
    BUSINESS_MEMBER,
    1,
    REQUEST_BUSINESS_ROLES,
    'businessRoleList',
    loadedNames,
  ],
  [
    'an organisation member without the permission gets no new roles',
    BUSINESS_MEMBER,
    0,
    REQUEST_BUSINESS_ROLES,
    'businessRoleList',
    before,
  ],
  [
    'a personal account gets the two predefined roles for organisations',
    PERSONAL_USER,
    0,
    REQUEST_BUSINESS_ROLES,
    'businessRoleList',
    ['Ordinary member', 'Admin'],
  ],
  [
    'a personal account gets no roles for members',
    PERSONAL_USER,
    1,
    REQUEST_INNER_ROLES,
    'innerRoleList',
    [],
  ],
  [
    'an organisation member gets the roles for members',
    BUSINESS_MEMBER,
    0,
    REQUEST_INNER_ROLES,
    'innerRoleList',
    loadedNames,
  ],
  [
    'a personal account gets all roles for users and organisations',
    PERSONAL_USER,
    0,
    REQUEST_OUTER_ROLES,
    'outerRoleList',
    loadedNames,
  ],
] as const)(
  'loads the roles that the account may select: %s',
  async (_, accountType, isOn, type, list, expected) => {
    mockResponses({'/roles': {roleList: [predefinedRole, customRole]}});
    const {dispatch, getState} = createTestStore(roleEffects);
    dispatch({type: UPDATE_ACCOUNT_TYPE, payload: accountType});
    dispatch({type: UPDATE_PERMISSION_INFO, payload: {codeList: [{code: 'D/D/A10', isOn}]}});
    // Fills the business list beforehand, so that a request that stores nothing can be told from
    // one that stores an empty list. The member without the permission must still see "before"
    // afterwards.
    dispatch({type: 'saveBusinessRoles', payload: [{roleId: 121, roleName: 'before'}]});
    dispatch({type});
    // The handler stores the roles only after the mocked response has resolved, so the state must
    // not be read earlier.
    await waitForPromises();
    expect(getState().role[list].map(({roleName}) => roleName)).toEqual(expected);
  },
);
