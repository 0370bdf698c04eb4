import {toastHostRef} from '@/foundation/holders/toastHost';
import {i18nt} from '@/foundation/i18n/i18n';
import {queryLoginInfo, saveLoginInfo} from '@/foundation/storage/loginInfo';
import {saveDataAsync, Storage} from '@/foundation/storage/storage';
import {clearTokens, getWholeToken, saveToken} from '@/foundation/storage/tokens';
import {sha256Hex} from '@/foundation/text/digest';
import {
  REQUEST_CHECK_PASSWORD,
  REQUEST_EDIT_USER_AVATAR,
  REQUEST_EDIT_USER_EMAIL,
  REQUEST_EDIT_USER_PHONE,
  REQUEST_LOGOUT,
  REQUEST_RESET_USER_PASSWORD,
  REQUEST_SEND_EMAIL_VERIFY_CODE,
  REQUEST_UPDATE_USER_PREFERENCE,
  REQUEST_USER_LOGOUT_ACCOUNT,
} from '@/store/actionTypes';
import {watchScreens} from '@/testing/testService';
import {serve, settle, startStore} from '@/testing/testStore';
import {profileEffects} from './profileEffects';

const show = jest.fn();
beforeEach(() => {
  show.mockClear();
  toastHostRef.current = {show};
});

test('passwords leave the phone as digests of what was typed, blanks included', async () => {
  const requests = serve({'/acc/my/password/': {}});
  const {ask} = startStore(profileEffects);
  const change = {oldPassword: ' old ', newPassword: 'new', isShowLoading: false};
  expect(await ask(REQUEST_RESET_USER_PASSWORD, change)).toEqual([true]);
  expect(requests[0]!.address).toMatch(new RegExp(`/my/password/${sha256Hex(' old ')}/${sha256Hex('new')}$`));
  expect(requests[0]!.options.body).toBe('{}');
});

test('a second press does not change the password again, and hears the same answer', async () => {
  const requests = serve({'/acc/my/password/': {}});
  const {dispatch} = startStore(profileEffects);
  const goNextCallback = jest.fn();
  const press = {
    type: REQUEST_RESET_USER_PASSWORD,
    payload: {oldPassword: 'a', newPassword: 'b', goNextCallback},
  };
  dispatch(press);
  dispatch(press);
  await settle();
  expect(requests).toHaveLength(1);
  expect(goNextCallback.mock.calls).toEqual([[true], [true]]);
});

test.each([
  ['is taken over', {url: 'http://127.0.0.1/ada.png'}, {}, [true, {url: 'http://127.0.0.1/ada.png'}], 2],
  ['is refused', {url: 'http://127.0.0.1/ada.png'}, 400, [false, {url: 'http://127.0.0.1/ada.png'}], 2],
  ['has no address', {}, {}, [false], 1],
  ['does not arrive', 400, {}, [false], 1],
])('a new portrait %s', async (_, upload, change, answer, sent) => {
  const requests = serve({'/v2/uploadObject': upload, '/acc/my/info': change});
  const {ask} = startStore(profileEffects);
  expect(await ask(REQUEST_EDIT_USER_AVATAR, {path: 'file:///ada.png'})).toEqual(answer);
  expect(requests).toHaveLength(sent);
});

test.each([
  [
    'a new number',
    REQUEST_EDIT_USER_PHONE,
    {countryCode: '39', phone: '3331234567'},
    {userInfo: {countryCode: '39', phoneNumber: '3331234567'}},
  ],
  ['another unit', REQUEST_UPDATE_USER_PREFERENCE, {tempUnit: 2}, {tempUnit: {value: 'F'}}],
])('%s shows although the account cannot be loaded anew', async (_, type, change, shown) => {
  serve({'/acc/my/phone-number/': {}, '/acc/my/config': {}});
  const {ask, getState} = startStore(profileEffects);
  expect(await ask(type, change)).toEqual([true]);
  expect(getState().mine).toMatchObject(shown);
});

test('a change of the account before does not show in the next one', async () => {
  serve({'/acc/my/email/': {}});
  const {dispatch, getState} = startStore(profileEffects);
  await saveToken({access_token: 'first', token_type: 'bearer'});
  dispatch({type: REQUEST_EDIT_USER_EMAIL, payload: {email: 'ada@vantrelo.test', captcha: '123456'}});
  await saveToken({access_token: 'second', token_type: 'bearer'});
  await settle();
  expect(getState().mine.userInfo.email).toBe('');
});

const slider = {awscToken: 't', awscSessionId: 's', googleResponse: 'g'};

test.each([
  ['without a verification', undefined, null, ''],
  ['with a slide, even beside another proof', slider, 'ali', 't'],
  ['with reCAPTCHA', {googleResponse: 'g'}, 'google', ''],
])('a code is asked for %s', async (_, awscInfo, verificationType, token) => {
  const requests = serve({'/captcha': '123456'});
  const {ask} = startStore(profileEffects);
  const request = {email: 'a/b#@vantrelo.test', captchaPurpose: 'bind', awscInfo};
  expect(await ask(REQUEST_SEND_EMAIL_VERIFY_CODE, request)).toEqual([true, '123456']);

  const {pathname, searchParams} = new URL(requests[0]!.address);
  expect(pathname).toMatch(/\/email\/a%2Fb%23@vantrelo\.test\/captcha$/);
  expect(searchParams.get('type')).toBe('mail');
  expect(searchParams.get('verificationType')).toBe(verificationType);
  const body = JSON.parse(requests[0]!.options.body as string);
  expect(Object.keys(body)).toHaveLength(8);
  expect(body.token).toBe(token);
});

test.each([
  [
    'too many codes: the screen offers the slider',
    429,
    [
      [false, '', 429],
      [false, ''],
    ],
    0,
  ],
  ['any other refusal: the client explains it', 400, [[false, '']], 1],
  ['a service out of order: likewise', 500, [[false, '']], 1],
])('%s', async (_, status, answers, messages) => {
  serve({'/captcha': status});
  const goNextCallback = jest.fn();
  const payload = {email: 'ada@vantrelo.test', captchaPurpose: 'bind', goNextCallback};
  startStore(profileEffects).dispatch({type: REQUEST_SEND_EMAIL_VERIFY_CODE, payload});
  await settle();
  expect(goNextCallback.mock.calls).toEqual(answers);
  expect(show).toHaveBeenCalledTimes(messages);
});

test.each([
  ['done', {cancelSuccess: true}, [true, {cancelSuccess: true}], undefined],
  ['not done, although the request succeeded', {}, [false], 'logout_failed_tip'],
  ['refused for the state of the account', 401, [false], 'logout_failed_tip'],
] as const)('the cancellation is %s', async (_, answer, expected, message) => {
  serve({'/cancel/5': answer});
  const {ask} = startStore(profileEffects);
  const request = {userId: 5, identifier: 'ada@vantrelo.test', identityType: 2, captcha: '123456'};
  expect(await ask(REQUEST_USER_LOGOUT_ACCOUNT, request)).toEqual(expected);
  expect(show.mock.calls.map(([{text}]) => text)).toEqual(message ? [i18nt(message)] : []);
});

test('the sign-in page is filled with the name that the account has now, and with none that is gone', async () => {
  serve({'/acc/my/phone-number/': {}, '/acc/my/email/': {}, '/cancel/5': {cancelSuccess: true}});
  const {ask} = startStore(profileEffects);
  const login = {
    loginType: 'mobile',
    account: '447700900001',
    password: 'secret',
    phonePrefix: '44',
  } as const;
  await saveLoginInfo(login);
  await ask(REQUEST_EDIT_USER_EMAIL, {email: 'ada@vantrelo.test'});
  expect(await queryLoginInfo()).toEqual(login);
  await ask(REQUEST_EDIT_USER_PHONE, {countryCode: '39', phone: '3331234567'});
  expect(await queryLoginInfo()).toEqual({...login, account: '393331234567', phonePrefix: '39'});

  await ask(REQUEST_USER_LOGOUT_ACCOUNT, {userId: 5, identifier: '', identityType: 1, captcha: '123456'});
  expect(await queryLoginInfo()).toMatchObject({loginType: 'email', account: '', phonePrefix: ''});
});

test.each([
  ['right', true, [true, true]],
  ['wrong', false, [true, false]],
  ['not known to be either when the service fails', 500, [false, undefined]],
])('a password is %s', async (_, answer, expected) => {
  serve({'/password/check/': answer});
  const {ask} = startStore(profileEffects);
  expect(await ask(REQUEST_CHECK_PASSWORD, {password: 'Sunny-2024'})).toEqual(expected);
});

test.each([
  ['a new password', REQUEST_RESET_USER_PASSWORD, {oldPassword: 'a', newPassword: 'b'}],
  ['the end of the account', REQUEST_USER_LOGOUT_ACCOUNT, {userId: 5, errorHandler: () => false}],
])('who orders %s with a sign-in that has ended is led to a new one', async (_, type, order) => {
  serve({'/my/password/': 401, '/cancel/5': 401});
  const screens = watchScreens('Root', 'HomeCard');
  await saveToken({access_token: 'over', token_type: 'bearer'});
  expect(await startStore(profileEffects).ask(type, order)).toEqual([false]);
  await settle();
  expect(screens().at(-1)!.name).toBe('LoginPage');
});

describe('what ends the sign-in leads to a new one, wherever the user is by then', () => {
  const other = {access_token: 'other', token_type: 'bearer'};

  test.each([
    ['a sign-out', REQUEST_LOGOUT, undefined],
    ['a changed password', REQUEST_RESET_USER_PASSWORD, {oldPassword: 'a', newPassword: 'b'}],
  ])('%s, unless somebody else has signed in', async (_, type, payload) => {
    serve({'/oauth/logout': {}, '/my/password/': {}});
    const {dispatch} = startStore(profileEffects);
    const end = async (meanwhile: () => Promise<void>) => {
      const screens = watchScreens('Root', 'HomeCard');
      await saveToken({access_token: 'first', token_type: 'bearer'});
      await saveDataAsync(Storage.LOGIN_INFO_PASSWORD, 'Sunny-2024');
      dispatch({type, payload});
      await meanwhile();
      await settle();
      const {password} = (await queryLoginInfo())!;
      return [screens().at(-1)!.name, await getWholeToken(), password];
    };
    expect(await end(async () => {})).toEqual(['LoginPage', null, '']);
    // Such as by an answer that the service no longer knows the sign-in.
    expect(await end(clearTokens)).toEqual(['LoginPage', null, '']);
    expect(await end(() => saveToken(other))).toEqual(['HomeCard', 'bearer other', 'Sunny-2024']);
  });
});
