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
import {serve, settle, startStore} from '@/testing/testStore';
import {roleEffects} from './roleEffects';

jest.spyOn(LoadingManager, 'showLoading').mockReturnValue();
jest.spyOn(LoadingManager, 'dismissLoading').mockReturnValue();

const known = {roleId: 9, roleName: '业主'};
const own = {roleId: 120, roleName: 'Roof team'};
const offered = ['View + edit power plant', 'Roof team'];
const before = ['before'];

const {BUSINESS_MEMBER, PERSONAL_USER} = AccountType;

test.each([
  [
    'what users may be granted, for a member with the right',
    BUSINESS_MEMBER,
    1,
    REQUEST_USER_ROLES,
    'userRoleList',
    offered,
  ],
  [
    'what organisations may be granted, for a member with the right',
    BUSINESS_MEMBER,
    1,
    REQUEST_BUSINESS_ROLES,
    'businessRoleList',
    offered,
  ],
  [
    'nothing new for a member without the right',
    BUSINESS_MEMBER,
    0,
    REQUEST_BUSINESS_ROLES,
    'businessRoleList',
    before,
  ],
  [
    'two roles for organisations, for a user',
    PERSONAL_USER,
    0,
    REQUEST_BUSINESS_ROLES,
    'businessRoleList',
    ['Ordinary member', 'Admin'],
  ],
  ['no roles of members, for a user', PERSONAL_USER, 1, REQUEST_INNER_ROLES, 'innerRoleList', []],
  ['the roles of the members', BUSINESS_MEMBER, 0, REQUEST_INNER_ROLES, 'innerRoleList', offered],
  ['every role that can be granted', PERSONAL_USER, 0, REQUEST_OUTER_ROLES, 'outerRoleList', offered],
] as const)('the lists offer %s', async (_, accountType, isOn, type, list, expected) => {
  serve({'/roles': {roleList: [known, own]}});
  const {dispatch, getState} = startStore(roleEffects);
  dispatch({type: UPDATE_ACCOUNT_TYPE, payload: accountType});
  dispatch({type: UPDATE_PERMISSION_INFO, payload: {codeList: [{code: 'D/D/A10', isOn}]}});
  dispatch({type: 'saveBusinessRoles', payload: [{roleId: 121, roleName: 'before'}]});
  dispatch({type});
  await settle();
  expect(getState().role[list].map(({roleName}) => roleName)).toEqual(expected);
});
