import {getLoginBusinessInfo, queryLoginInfo, saveLoginInfo} from '@/foundation/storage/loginInfo';
import {saveToken} from '@/foundation/storage/tokens';
import {getTempUnitFromLocal, TempUnit} from '@/foundation/units/temperature';
import {
  REQUEST_PERMISSION_LIST,
  REQUEST_USER_INFO,
  REQUEST_USER_PREFERENCES_INFO,
  UPDATE_MINE_INFO,
} from '@/store/actionTypes';
import {serve, settle, startStore} from '@/testing/testStore';
import {accountEffects} from './accountEffects';

const userInfo = {id: 5, name: 'Ada'};
const member = {
  userInfo,
  orgUser: {roleId: 2},
  roleName: 'Planner',
  groupName: 'North',
  organization: {id: 9, businessType: '1,3', logo: 'http://127.0.0.1/logo.png'},
};

test('the user comes into the store as a member, and leaves the organisation in the personal view', async () => {
  const {ask, dispatch, getState} = startStore(accountEffects);

  serve({'/acc/org/login-user': member});
  expect(await ask(REQUEST_USER_INFO)).toEqual([true, member]);
  expect(getState().mine).toMatchObject({
    userInfo: {id: 5, roleId: 2, roleName: 'Planner'},
    orgUser: {roleId: 2, roleName: 'Planner', groupName: 'North'},
    organization: {id: 9},
  });
  expect(getState().permissionInfo.viewPermissionList).toEqual(['1', '3']);
  expect(await getLoginBusinessInfo()).toEqual({logo: member.organization.logo});

  serve({'/acc/org/login-user': 400});
  expect(await ask(REQUEST_USER_INFO)).toEqual([false, {code: 'REFUSED'}]);
  expect(getState().mine.organization.id).toBe(9);

  // Its own pages know more of an organisation than a sign-in does.
  const nameList = [{language: 'en', name: 'Feld Solar'}];
  dispatch({type: UPDATE_MINE_INFO, payload: {organization: {id: 9, nameList}}});
  serve({'/acc/org/login-user': member});
  await ask(REQUEST_USER_INFO);
  expect(getState().mine.organization).toMatchObject({nameList, businessType: '1,3'});

  serve({'/acc/org/login-user': {userInfo}});
  // Without a membership in it: that is how callers know a personal account.
  expect(await ask(REQUEST_USER_INFO)).toEqual([true, {userInfo}]);
  expect(getState().mine.organization).toEqual({});
  expect(getState().permissionInfo.viewPermissionList).toEqual([]);
  expect(await getLoginBusinessInfo()).toEqual({});
});

test('the next sign-in is offered the address that the account has by now, but not that of another one', async () => {
  const {ask} = startStore(accountEffects);
  await saveLoginInfo({loginType: 'email', account: 'ada@old.test', password: '', phonePrefix: ''});
  const offered = async (id: number, email: string) => {
    serve({'/acc/org/login-user': {userInfo: {id, email}}});
    await ask(REQUEST_USER_INFO);
    return (await queryLoginInfo())!.account;
  };
  expect(await offered(5, 'ada@old.test')).toBe('ada@old.test');
  expect(await offered(5, 'ada@new.test')).toBe('ada@new.test');
  expect(await offered(6, 'ben@new.test')).toBe('ada@new.test');
});

test('a mobile number without its calling code leaves the remembered one alone', async () => {
  const {ask} = startStore(accountEffects);
  await saveLoginInfo({loginType: 'mobile', account: '491234', password: '', phonePrefix: '49'});
  for (const [countryCode, account] of [
    ['49', '491234'],
    [undefined, '491234'],
    ['39', '391234'],
  ]) {
    serve({'/acc/org/login-user': {userInfo: {id: 5, phoneNumber: '1234', countryCode}}});
    await ask(REQUEST_USER_INFO);
    expect(await queryLoginInfo()).toMatchObject({account, phonePrefix: account!.slice(0, 2)});
  }
});

test('an answer that comes after a change of account is not kept, and nobody waits for it', async () => {
  const {dispatch, getState} = startStore(accountEffects);
  const goNextCallback = jest.fn();
  await saveToken({token_type: 'bearer', access_token: 'before'});
  serve({'/acc/org/login-user': member});
  const answerOfBefore = globalThis.fetch;
  globalThis.fetch = async (...request) => {
    await saveToken({token_type: 'bearer', access_token: 'after'});
    return answerOfBefore(...request);
  };

  dispatch({type: REQUEST_USER_INFO, payload: {goNextCallback}});
  await settle();
  expect(getState().mine.userInfo.name).toBe('');
  expect(goNextCallback).not.toHaveBeenCalled();
});

test.each([
  ['Fahrenheit', 2, TempUnit.F],
  ['Celsius, as for every value but 2,', undefined, TempUnit.C],
])('the preference for %s is kept', async (_, tempUnit, unit) => {
  serve({'/acc/my/config': {id: 1, userId: 5, tempUnit}});
  const {dispatch, getState} = startStore(accountEffects);
  dispatch({type: REQUEST_USER_PREFERENCES_INFO});
  await settle();
  expect(getState().mine.tempUnit).toEqual(unit);
  expect(await getTempUnitFromLocal()).toEqual(unit);
});

test.each([
  ['of a role', 4, 1, ['A/B']],
  ['of no role', 0, 0, []],
])('the rights %s', async (_, roleId, sent, codes) => {
  const requests = serve({'/auth/role/4': {roleId: 4, codeList: [{code: 'A/B', isOn: 2}]}});
  const {dispatch, getState} = startStore(accountEffects);
  dispatch({type: REQUEST_PERMISSION_LIST, payload: {roleId}});
  await settle();
  expect(requests).toHaveLength(sent);
  expect(getState().permissionInfo.codeList.map(({code}) => code)).toEqual(codes);
});
