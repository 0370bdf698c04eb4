/*
 * Runs the profile effects in a test store against prepared responses and checks what they send,
 * what they pass to the callback, and what they leave in the store, in storage and on the screen.
 * `mockResponses` maps part of an address to a response body, or to a number that stands for an
 * error status, and returns the list of requests made. Before each test only the message mock is
 * renewed, so a test that depends on a token or a stored sign-in saves it first. Where timing
 * matters, tests use `dispatch` and act before the pending promises are settled.
 */
import {toastHostRef} from '@/foundation/holders/toastHost';
import {i18nt} from '@/foundation/i18n/i18n';
import {queryLoginInfo, saveLoginInfo} from '@/foundation/storage/loginInfo';
import {saveDataAsync, Storage} from '@/foundation/storage/storage';
import {clearTokens, getWholeToken, saveToken} from '@/foundation/storage/tokens';
import {sha256Hex} from '@/foundation/text/sha256Hex';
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
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {profileEffects} from './profileEffects';

const show = jest.fn();
beforeEach(() => {
  // The mock is shared by all tests, so its recorded calls must be erased for the message counts
  // to apply to one test.
  show.mockClear();
  toastHostRef.current = {show};
});

// The spaces around ' old ' matter: trimming the password would give another digest, and the
// address would no longer match.
test('changing the password sends the SHA-256 digests of both passwords, including outer spaces', async () => {
  const requests = mockResponses({'/acc/my/password/': {}});
  const {dispatchAndWait} = createTestStore(profileEffects);
  const change = {oldPassword: ' old ', newPassword: 'new', isShowLoading: false};
  expect(await dispatchAndWait(REQUEST_RESET_USER_PASSWORD, change)).toEqual([true]);
  expect(requests[0]!.address).toMatch(new RegExp(`/my/password/${sha256Hex(' old ')}/${sha256Hex('new')}$`));
  // The digests travel in the address alone; the body stays an empty object.
  expect(requests[0]!.options.body).toBe('{}');
});

test('sends only one password change after a double tap, and reports its result for both taps', async () => {
  const requests = mockResponses({'/acc/my/password/': {}});
  const {dispatch} = createTestStore(profileEffects);
  const goNextCallback = jest.fn();
  const action = {
    type: REQUEST_RESET_USER_PASSWORD,
    payload: {oldPassword: 'a', newPassword: 'b', goNextCallback},
  };
  dispatch(action);
  // The second tap follows at once, while the first change is still running. `oneAtATime` wraps
  // this handler, and both taps must get a result although one request is sent.
  dispatch(action);
  await waitForPromises();
  expect(requests).toHaveLength(1);
  expect(goNextCallback.mock.calls).toEqual([[true], [true]]);
});

// The columns are the response to the upload, the response to saving the URL, the callback
// arguments and the number of requests. Without a URL from the upload there is nothing to save, so
// the count stays at 1. If only the saving is refused, the callback still receives the URL along
// with false.
test.each([
  [
    'saves the URL of an uploaded avatar',
    {url: 'http://127.0.0.1/ada.png'},
    {},
    [true, {url: 'http://127.0.0.1/ada.png'}],
    2,
  ],
  [
    'reports an error if the service refuses the URL of an uploaded avatar',
    {url: 'http://127.0.0.1/ada.png'},
    400,
    [false, {url: 'http://127.0.0.1/ada.png'}],
    2,
  ],
  ['reports an error if the upload of an avatar returns no URL', {}, {}, [false], 1],
  ['reports an error if the upload of an avatar is refused', 400, {}, [false], 1],
])('%s', async (_, upload, change, expected, requestCount) => {
  const requests = mockResponses({'/v2/uploadObject': upload, '/acc/my/info': change});
  const {dispatchAndWait} = createTestStore(profileEffects);
  expect(await dispatchAndWait(REQUEST_EDIT_USER_AVATAR, {path: 'file:///ada.png'})).toEqual(expected);
  expect(requests).toHaveLength(requestCount);
});

test.each([
  [
    'the new mobile number',
    REQUEST_EDIT_USER_PHONE,
    {countryCode: '39', phone: '3331234567'},
    {userInfo: {countryCode: '39', phoneNumber: '3331234567'}},
  ],
  ['the new temperature unit', REQUEST_UPDATE_USER_PREFERENCE, {tempUnit: 2}, {tempUnit: {value: 'F'}}],
])('shows %s after saving it, even if the account cannot be reloaded', async (_, type, change, shown) => {
  // Only the saving requests have a response here, not the reload. The expected values therefore
  // come from the payload, which the handlers write to the store before they ask for a reload:
  // `tempUnit` 2 appears as 'F'.
  mockResponses({'/acc/my/phone-number/': {}, '/acc/my/config': {}});
  const {dispatchAndWait, getState} = createTestStore(profileEffects);
  expect(await dispatchAndWait(type, change)).toEqual([true]);
  expect(getState().mine).toMatchObject(shown);
});

test('does not store a new e-mail address if another account was opened before the response', async () => {
  mockResponses({'/acc/my/email/': {}});
  const {dispatch, getState} = createTestStore(profileEffects);
  await saveToken({access_token: 'first', token_type: 'bearer'});
  dispatch({type: REQUEST_EDIT_USER_EMAIL, payload: {email: 'ada@vantrelo.test', captcha: '123456'}});
  // The token is replaced after the dispatch but before the response is handled. The late success
  // belongs to the first account and must not change the data shown for the second.
  await saveToken({access_token: 'second', token_type: 'bearer'});
  await waitForPromises();
  expect(getState().mine.userInfo.email).toBe('');
});

/**
 * Contains both kinds of token, so that the second row can show which one wins: 't' is sent, not
 * 'g'.
 */
const slider = {awscToken: 't', awscSessionId: 's', googleResponse: 'g'};

test.each([
  ['without a slider or reCAPTCHA token', undefined, null, ''],
  ['with the slider token if there is also a reCAPTCHA token', slider, 'ali', 't'],
  ['with a reCAPTCHA token', {googleResponse: 'g'}, 'google', ''],
])('requests a verification code %s', async (_, awscInfo, verificationType, token) => {
  const requests = mockResponses({'/captcha': '123456'});
  const {dispatchAndWait} = createTestStore(profileEffects);
  // The slash and the hash would split the path or start a fragment if they were not encoded. They
  // must arrive as %2F and %23, while the @ may stay as it is.
  const request = {email: 'a/b#@vantrelo.test', captchaPurpose: 'bind', awscInfo};
  expect(await dispatchAndWait(REQUEST_SEND_EMAIL_VERIFY_CODE, request)).toEqual([true, '123456']);

  const {pathname, searchParams} = new URL(requests[0]!.address);
  expect(pathname).toMatch(/\/email\/a%2Fb%23@vantrelo\.test\/captcha$/);
  expect(searchParams.get('type')).toBe('mail');
  // `get` returns null for an absent parameter, so the first row requires that no verification
  // type is sent at all.
  expect(searchParams.get('verificationType')).toBe(verificationType);
  const body = JSON.parse(requests[0]!.options.body as string);
  // The number of fields is the same in all three cases, so a missing token does not shorten the
  // body.
  expect(Object.keys(body)).toHaveLength(8);
  expect(body.token).toBe(token);
});

test.each([
  [
    'shows no message, but passes status 429 to the screen, after too many requests for a verification code',
    429,
    [
      [false, '', 429],
      [false, ''],
    ],
    0,
  ],
  ['shows a message if a request for a verification code is refused', 400, [[false, '']], 1],
  ['shows a message if a request for a verification code gets a server error', 500, [[false, '']], 1],
])('%s', async (_, status, results, messageCount) => {
  mockResponses({'/captcha': status});
  // A separate mock records every call, because status 429 leads to two: the first carries the
  // status as a third argument, the second is the usual failure.
  const goNextCallback = jest.fn();
  const payload = {email: 'ada@vantrelo.test', captchaPurpose: 'bind', goNextCallback};
  createTestStore(profileEffects).dispatch({type: REQUEST_SEND_EMAIL_VERIFY_CODE, payload});
  await waitForPromises();
  expect(goNextCallback.mock.calls).toEqual(results);
  expect(show).toHaveBeenCalledTimes(messageCount);
});

// Success needs `cancelSuccess` in the body. An empty object arrives without an HTTP error and
// still counts as a failure, with the same message as a refusal.
test.each([
  ['reports that the account was deleted', {cancelSuccess: true}, [true, {cancelSuccess: true}], undefined],
  [
    'shows a message if the response does not confirm that the account was deleted',
    {},
    [false],
    'logout_failed_tip',
  ],
  ['shows a message if the service refuses to delete the account', 401, [false], 'logout_failed_tip'],
] as const)('%s', async (_, response, expected, message) => {
  mockResponses({'/cancel/5': response});
  const {dispatchAndWait} = createTestStore(profileEffects);
  const request = {userId: 5, identifier: 'ada@vantrelo.test', identityType: 2, captcha: '123456'};
  expect(await dispatchAndWait(REQUEST_USER_LOGOUT_ACCOUNT, request)).toEqual(expected);
  // Compares the complete list of messages, so the successful row also proves that none was shown.
  expect(show.mock.calls.map(([{text}]) => text)).toEqual(message ? [i18nt(message)] : []);
});

test('updates the mobile number stored for the next sign-in, and deletes it with the account', async () => {
  mockResponses({'/acc/my/phone-number/': {}, '/acc/my/email/': {}, '/cancel/5': {cancelSuccess: true}});
  const {dispatchAndWait} = createTestStore(profileEffects);
  const login = {
    loginType: 'mobile',
    account: '447700900001',
    password: 'secret',
    phonePrefix: '44',
  } as const;
  await saveLoginInfo(login);
  await dispatchAndWait(REQUEST_EDIT_USER_EMAIL, {email: 'ada@vantrelo.test'});
  // The stored sign-in uses the mobile number, so a new e-mail address must leave it untouched.
  expect(await queryLoginInfo()).toEqual(login);
  await dispatchAndWait(REQUEST_EDIT_USER_PHONE, {countryCode: '39', phone: '3331234567'});
  // The stored account is the country code followed by the number: '39' and '3331234567' give
  // '393331234567'. The prefix has to change with it, while the stored password stays.
  expect(await queryLoginInfo()).toEqual({...login, account: '393331234567', phonePrefix: '39'});

  await dispatchAndWait(REQUEST_USER_LOGOUT_ACCOUNT, {
    userId: 5,
    identifier: '',
    identityType: 1,
    captcha: '123456',
  });
  expect(await queryLoginInfo()).toMatchObject({loginType: 'email', account: '', phonePrefix: ''});
});

// The first callback argument says whether the check could be made, the second whether the
// password is correct. A wrong password is thus [true, false], and only a failed request gives
// false first, with the second left undefined.
test.each([
  ['reports a correct password as correct', true, [true, true]],
  ['reports a wrong password as wrong', false, [true, false]],
  ['reports an error if the password check fails', 500, [false, undefined]],
])('%s', async (_, response, expected) => {
  mockResponses({'/password/check/': response});
  const {dispatchAndWait} = createTestStore(profileEffects);
  expect(await dispatchAndWait(REQUEST_CHECK_PASSWORD, {password: 'Sunny-2024'})).toEqual(expected);
});

// The `errorHandler` of the deletion returns false, meaning that it has not dealt with the error.
// In `endingOrder` only true stops `explainEnd` from asking for a new sign-in.
test.each([
  ['a password change', REQUEST_RESET_USER_PASSWORD, {oldPassword: 'a', newPassword: 'b'}],
  ['an account deletion', REQUEST_USER_LOGOUT_ACCOUNT, {userId: 5, errorHandler: () => false}],
])('opens the sign-in page if %s is requested after the session has ended', async (_, type, params) => {
  mockResponses({'/my/password/': 401, '/cancel/5': 401});
  const screens = watchScreens('Root', 'HomeCard');
  await saveToken({access_token: 'over', token_type: 'bearer'});
  expect(await createTestStore(profileEffects).dispatchAndWait(type, params)).toEqual([false]);
  // The sign-in page may open after the callback has been called, so the remaining promises are
  // settled before the screens are read.
  await waitForPromises();
  expect(screens().at(-1)!.name).toBe('LoginPage');
});

describe('the sign-in page', () => {
  const other = {access_token: 'other', token_type: 'bearer'};

  test.each([
    ['signing out', REQUEST_LOGOUT, undefined],
    ['changing the password', REQUEST_RESET_USER_PASSWORD, {oldPassword: 'a', newPassword: 'b'}],
  ])('opens after %s, unless another user has signed in before the response', async (_, type, payload) => {
    mockResponses({'/oauth/logout': {}, '/my/password/': {}});
    const {dispatch} = createTestStore(profileEffects);
    // Runs one order from a fresh start: home screen, first token and stored password.
    // `beforeResponse` runs between the dispatch and the handling of the response, and the result
    // lists the last screen, the token and the stored password.
    const endSession = async (beforeResponse: () => Promise<void>) => {
      const screens = watchScreens('Root', 'HomeCard');
      await saveToken({access_token: 'first', token_type: 'bearer'});
      await saveDataAsync(Storage.LOGIN_INFO_PASSWORD, 'Sunny-2024');
      // Not awaited, since `beforeResponse` has to act while the order is still under way.
      dispatch({type, payload});
      await beforeResponse();
      await waitForPromises();
      const {password} = (await queryLoginInfo())!;
      return [screens().at(-1)!.name, await getWholeToken(), password];
    };
    expect(await endSession(async () => {})).toEqual(['LoginPage', null, '']);
    // Another request may have deleted the token after a response with status 401.
    expect(await endSession(clearTokens)).toEqual(['LoginPage', null, '']);
    // The token is neither the first one nor null, so it belongs to somebody else. That user keeps
    // the screen, the token and the stored password.
    expect(await endSession(() => saveToken(other))).toEqual(['HomeCard', 'bearer other', 'Sunny-2024']);
  });
});
