/*
 * Tests what the account effects write to the store and to the local storage after the user, the
 * preferences or the permissions of a role have been requested. Each test creates its own store,
 * mocks the responses by path, dispatches a request and then reads both places. Within a test the
 * steps build on each other, because the effects compare a response with the data left by the one
 * before.
 */
import {getLoginBusinessInfo, queryLoginInfo, saveLoginInfo} from '@/foundation/storage/loginInfo';
import {saveToken} from '@/foundation/storage/tokens';
import {getTempUnitFromLocal, TempUnit} from '@/foundation/units/temperature';
import {
  REQUEST_PERMISSION_LIST,
  REQUEST_USER_INFO,
  REQUEST_USER_PREFERENCES_INFO,
  UPDATE_MINE_INFO,
} from '@/store/actionTypes';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {accountEffects} from './accountEffects';

const userInfo = {id: 5, name: 'Ada'};
const member = {
  userInfo,
  orgUser: {roleId: 2},
  roleName: 'Planner',
  groupName: 'North',
  organization: {id: 9, businessType: '1,3', logo: 'http://127.0.0.1/logo.png'},
};

test('stores the organisation of the signed-in user until a response without an organisation arrives', async () => {
  const {dispatchAndWait, dispatch, getState} = createTestStore(accountEffects);

  mockResponses({'/acc/org/login-user': member});
  expect(await dispatchAndWait(REQUEST_USER_INFO)).toEqual([true, member]);
  expect(getState().mine).toMatchObject({
    userInfo: {id: 5, roleId: 2, roleName: 'Planner'},
    orgUser: {roleId: 2, roleName: 'Planner', groupName: 'North'},
    organization: {id: 9},
  });
  // The permissions to view come from `businessType`: '1,3' is split into '1' and '3'.
  expect(getState().permissionInfo.viewPermissionList).toEqual(['1', '3']);
  expect(await getLoginBusinessInfo()).toEqual({logo: member.organization.logo});

  // A refused request must leave the organisation as it was. Only a successful response without an
  // organisation, as in the last step, clears it.
  mockResponses({'/acc/org/login-user': 400});
  expect(await dispatchAndWait(REQUEST_USER_INFO)).toEqual([false, {code: 'REFUSED'}]);
  expect(getState().mine.organization.id).toBe(9);

  // `nameList` is loaded by the organisation's own pages, and has to survive a reload of the user.
  const nameList = [{language: 'en', name: 'Feld Solar'}];
  dispatch({type: UPDATE_MINE_INFO, payload: {organization: {id: 9, nameList}}});
  mockResponses({'/acc/org/login-user': member});
  await dispatchAndWait(REQUEST_USER_INFO);
  expect(getState().mine.organization).toMatchObject({nameList, businessType: '1,3'});

  mockResponses({'/acc/org/login-user': {userInfo}});
  // The result must not contain an `orgUser`: its absence marks a personal account.
  expect(await dispatchAndWait(REQUEST_USER_INFO)).toEqual([true, {userInfo}]);
  // The store, the permissions and the saved logo all have to be emptied, or a personal account
  // would go on showing the former organisation.
  expect(getState().mine.organization).toEqual({});
  expect(getState().permissionInfo.viewPermissionList).toEqual([]);
  expect(await getLoginBusinessInfo()).toEqual({});
});

test('updates the e-mail address on the sign-in page if the user has changed it, but not if another user signs in', async () => {
  const {dispatchAndWait} = createTestStore(accountEffects);
  await saveLoginInfo({loginType: 'email', account: 'ada@old.test', password: '', phonePrefix: ''});
  const loadUserAndGetLogin = async (id: number, email: string) => {
    mockResponses({'/acc/org/login-user': {userInfo: {id, email}}});
    await dispatchAndWait(REQUEST_USER_INFO);
    return (await queryLoginInfo())!.account;
  };
  // The order matters. The first call puts user 5 into the store, the second has the same id with
  // a new address, so the saved login follows. The third has id 6, so the address of user 5 stays.
  expect(await loadUserAndGetLogin(5, 'ada@old.test')).toBe('ada@old.test');
  expect(await loadUserAndGetLogin(5, 'ada@new.test')).toBe('ada@new.test');
  expect(await loadUserAndGetLogin(6, 'ben@new.test')).toBe('ada@new.test');
});

test('updates the phone number on the sign-in page, unless the response lacks the calling code', async () => {
  const {dispatchAndWait} = createTestStore(accountEffects);
  await saveLoginInfo({loginType: 'mobile', account: '491234', password: '', phonePrefix: '49'});
  // The saved account is the calling code followed by the number: '49' and '1234' give '491234'.
  // Without a code the saved login stays as it is, and '39' then changes both the account and the
  // prefix.
  for (const [countryCode, account] of [
    ['49', '491234'],
    [undefined, '491234'],
    ['39', '391234'],
  ]) {
    mockResponses({'/acc/org/login-user': {userInfo: {id: 5, phoneNumber: '1234', countryCode}}});
    await dispatchAndWait(REQUEST_USER_INFO);
    // The first two characters are the expected prefix, as both codes have two digits.
    expect(await queryLoginInfo()).toMatchObject({account, phonePrefix: account!.slice(0, 2)});
  }
});

test('does not store the data of a user if another account has signed in before the response arrives', async () => {
  const {dispatch, getState} = createTestStore(accountEffects);
  const goNextCallback = jest.fn();
  await saveToken({token_type: 'bearer', access_token: 'before'});
  mockResponses({'/acc/org/login-user': member});
  const fetchMember = globalThis.fetch;
  // Changes the token while the request is under way, so the response belongs to an account that
  // is no longer signed in. The mocked `fetch` kept above still delivers it.
  globalThis.fetch = async (...request) => {
    await saveToken({token_type: 'bearer', access_token: 'after'});
    return fetchMember(...request);
  };

  dispatch({type: REQUEST_USER_INFO, payload: {goNextCallback}});
  await waitForPromises();
  // The name is still the empty one of a new store, and the callback must not lead the new user
  // onwards.
  expect(getState().mine.userInfo.name).toBe('');
  expect(goNextCallback).not.toHaveBeenCalled();
});

// The unit has to arrive both in the store and in the local storage.
test.each([
  ['Fahrenheit if `tempUnit` is 2', 2, TempUnit.F],
  ['Celsius if `tempUnit` is missing', undefined, TempUnit.C],
])('stores the temperature unit: %s', async (_, tempUnit, unit) => {
  mockResponses({'/acc/my/config': {id: 1, userId: 5, tempUnit}});
  const {dispatch, getState} = createTestStore(accountEffects);
  dispatch({type: REQUEST_USER_PREFERENCES_INFO});
  await waitForPromises();
  expect(getState().mine.tempUnit).toEqual(unit);
  expect(await getTempUnitFromLocal()).toEqual(unit);
});

// The columns are the title, the id of the role, the number of requests expected and the codes
// stored. The id 0 stands for no role.
test.each([
  ['stores the permissions of a role', 4, 1, ['A/B']],
  ['sends no request for the permissions of a member without a role', 0, 0, []],
])('%s', async (_, roleId, sent, codes) => {
  const requests = mockResponses({'/auth/role/4': {roleId: 4, codeList: [{code: 'A/B', isOn: 2}]}});
  const {dispatch, getState} = createTestStore(accountEffects);
  dispatch({type: REQUEST_PERMISSION_LIST, payload: {roleId}});
  await waitForPromises();
  expect(requests).toHaveLength(sent);
  expect(getState().permissionInfo.codeList.map(({code}) => code)).toEqual(codes);
});
