/*
 * Runs the registration from the verification code to the organisation, with real effects, a store
 * and a test service that keeps accounts, codes and organisations. Helpers enter fields through
 * the same actions as the pages, and `dispatchAndWait` returns the arguments that a step passes to
 * its callback. The steps build on each other: `verifyEmail` has to come before the user is
 * registered, and the user before the organisation. Many tests drop or force answers of the
 * service, then check that a repeated attempt neither creates a duplicate nor loses a correction.
 */
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {i18nt} from '@/foundation/i18n/i18n';
import {clearTokenTemp, getWholeTokenTemp} from '@/foundation/storage/tokens';
import {sha256Hex} from '@/foundation/text/sha256Hex';
import {connectService} from '@/testing/testService';
import {createTestStore, waitForPromises} from '@/testing/testStore';
import {registerEffects} from './registerEffects';
import {registerFormEffects} from './registerFormEffects';

const GERMANY = {countryCode: 'DE', countryName: 'Germany', phonePrefix: '49'};
const PASSWORD = 'Sunny-2025';

const show = jest.fn();
// The loading overlay is replaced because the steps open and close it, but no test looks at it.
jest.spyOn(LoadingManager, 'showLoading').mockImplementation(() => undefined);
jest.spyOn(LoadingManager, 'dismissLoading').mockImplementation(() => undefined);
let service: ReturnType<typeof connectService>;
let store: ReturnType<typeof createTestStore>;

beforeEach(async () => {
  // This forgets the recorded calls but keeps the mocked implementations, so the overlay stays
  // disabled for the next test.
  jest.clearAllMocks();
  toastHostRef.current = {show};
  await clearTokenTemp();
  service = connectService();
  store = createTestStore(registerEffects, registerFormEffects);
  // The prefix 49 of this country is what the test with the mobile number expects in front of the
  // number.
  store.dispatch({type: 'saveCountryCodeInfo', payload: GERMANY});
});

/** Dispatches the actions with which the pages store their input, such as `NAME: ['name', 'Nina']`. */
const enterFields = (fields: Record<string, [field: string, value: unknown]>) =>
  Object.entries(fields).forEach(([name, [field, value]]) =>
    store.dispatch({type: `EFFECT/SET_REG_${name}`, payload: {[field]: value}}),
  );
const toasts = () => show.mock.calls.map(([{text}]) => text);
/**
 * Reads the newest code directly from the test service, in place of the message that a user would
 * receive.
 */
const lastCode = () => service.worlds.CHINA.codes.at(-1)?.code;

/**
 * Runs the first two steps with a correct code. The result is `[false]` after a failure, or
 * `[true, {isRegistered}]`.
 */
async function verifyEmail(email: string) {
  enterFields({INPUT_MODE: ['isEmailInput', true], EMAIL: ['email', email]});
  expect(await store.dispatchAndWait('EFFECT/GET_REG_VER_CODE')).toEqual([true, '']);
  enterFields({VER_CODE: ['verCode', lastCode()]});
  return store.dispatchAndWait('EFFECT/GO_REG_STEP2');
}

/**
 * Enters a valid user, so that a test can afterwards replace a single field and get exactly the
 * error for that field.
 */
const enterUser = () =>
  enterFields({
    NAME: ['name', 'Nina'],
    PASSWORD: ['password', PASSWORD],
    PASSWORD_AGAIN: ['passwordAagin', PASSWORD],
  });

test('registers a new user with an organisation', async () => {
  // The spaces around the address are removed before it is sent, which is why the account is found
  // under the plain address below. A new account has no name yet, hence `isRegistered: false`.
  expect(await verifyEmail('  new@vantrelo.test ')).toEqual([true, {isRegistered: false}]);
  expect(await getWholeTokenTemp()).toBeTruthy();

  enterUser();
  enterFields({AREA: ['regArea', 'DE']});
  await store.dispatchAndWait('EFFECT/GO_REG_STEP3');
  const account = service.worlds.CHINA.accounts.find(({email}) => email === 'new@vantrelo.test');
  // The service receives the SHA-256 hash of the password, not the password itself.
  expect(account).toMatchObject({name: 'Nina', credentials: [sha256Hex(PASSWORD)]});

  enterFields({
    BUS_NAME: ['businessNameList', [{language: 'en', name: 'Nina Solar'}]],
    BUS_AREA: ['area', {id: 49, name: 'Germany', code: 'DE', defaultTimezone: 'Europe/Berlin'}],
  });
  await store.dispatchAndWait('EFFECT/GO_REG_STEP4');
  expect(toasts()).toEqual([]);

  // The same address now belongs to an account with a name, so the step also loads the
  // organisations and stores the name and number of them.
  expect(await verifyEmail('new@vantrelo.test')).toEqual([true, {isRegistered: true}]);
  expect(store.getState().registerInfo).toMatchObject({orgName: 'Nina Solar', orgNum: 1});
});

test('shows a message if the account cannot be loaded after the verification code was accepted', async () => {
  // This request follows the one for the token, so the code has already been accepted when the
  // step fails. The handler adds no message for this case; the single toast comes from the
  // request.
  service.force({path: '/user-s/acc/org/login-user', status: 500, body: {}});
  expect(await verifyEmail('new@vantrelo.test')).toEqual([false]);
  expect(toasts()).toEqual([i18nt('servicesutils_5')]);
});

test('a double tap registers the user only once, and succeeds even if the new account cannot be loaded', async () => {
  await verifyEmail('new@vantrelo.test');
  enterUser();
  // Forced only after `verifyEmail`, which requests the same path and would otherwise receive this
  // answer.
  service.force({path: '/user-s/acc/org/login-user', status: 500, body: {}});
  const goNextCallback = jest.fn();
  const press = () => store.dispatch({type: 'EFFECT/GO_REG_STEP3', payload: {goNextCallback}});
  press();
  press();
  await waitForPromises();
  // Both taps report success, so neither leaves the page waiting, and the failed loading of the
  // account does not count as a failed registration.
  expect(goNextCallback.mock.calls).toEqual([[true], [true]]);
  expect(toasts()).toEqual([]);
});

const LOST_NETWORK = 'Network connection failed. Please check your network settings and try again.';

// Each row gives the number of lost responses, the callback arguments of each attempt, the
// expected toasts, and whether the service still seems to be processing. With two lost responses,
// the registration and the check after it both fail, so the first attempt returns `[false]` and
// the second one `[true]`.
test.each([
  ['continues immediately if the response is lost', 1, [[true]], [], false],
  [
    'continues at the second attempt if the check after a lost response fails, too',
    2,
    [[false], [true]],
    [LOST_NETWORK],
    false,
  ],
  [
    'continues at the second attempt if the service was still processing the first one',
    1,
    [[false], [true]],
    [LOST_NETWORK],
    true,
  ],
])('the registration %s', async (_, ...expected) => {
  const [lostResponses, results, messages, isStillProcessing] = expected;
  await verifyEmail('new@vantrelo.test');
  enterUser();
  const organisation = {
    BUS_NAME: ['businessNameList', [{language: 'en', name: 'Nina Solar'}]],
    BUS_AREA: ['area', {id: 49, name: 'Germany', code: 'DE', defaultTimezone: 'Europe/Berlin'}],
  } as const;
  enterFields(organisation as never);
  // These answers make the checks after a lost response look as if neither the user nor the
  // organisation had been saved yet.
  if (isStillProcessing) {
    service.force({path: '/user-s/acc/password/check/*', status: 200, body: false});
    service.force({path: '/user-s/acc/org/my', status: 200, body: []});
  }
  for (const step of ['EFFECT/GO_REG_STEP3', 'EFFECT/GO_REG_STEP4']) {
    // Both steps have to produce the same messages, so the toasts of the user step must not count
    // for the organisation step.
    show.mockClear();
    service.loseAnswers(lostResponses);
    for (const result of results) expect(await store.dispatchAndWait(step)).toEqual(result);
    expect(toasts()).toEqual(messages);
  }
  const names = service.worlds.CHINA.organisations.map(({nameList}) => nameList[0]?.name);
  // Repeated attempts must not leave a second organisation with this name.
  expect(names.filter(name => name === 'Nina Solar')).toHaveLength(1);
});

test('the registration saves a name and password that the user has corrected after a lost response', async () => {
  await verifyEmail('new@vantrelo.test');
  enterUser();
  const press = async (password: string, name: string) => {
    enterFields({
      NAME: ['name', name],
      PASSWORD: ['password', password],
      PASSWORD_AGAIN: ['passwordAagin', password],
    });
    return store.dispatchAndWait('EFFECT/GO_REG_STEP3');
  };
  // The response to the registration, and the response to the request that checks whether it has succeeded.
  service.loseAnswers(2);
  expect(await press(PASSWORD, 'Nina')).toEqual([false]);
  // Only the answer to the password change is lost here. The app cannot tell whether the account
  // now has the first or the second password, and the third attempt has to succeed regardless.
  service.loseAnswerTo('/my/password');
  expect(await press('Cloudy-2026', 'Nina Berg')).toEqual([false]);
  expect(await press('Stormy-2027', 'Nina Berg')).toEqual([true]);
  const account = service.worlds.CHINA.accounts.find(({email}) => email === 'new@vantrelo.test')!;
  // The values of the last attempt win, although the account was created with 'Nina' and the first
  // password.
  expect([account.name, account.credentials[0]]).toEqual(['Nina Berg', sha256Hex('Stormy-2027')]);
  expect(toasts()).toEqual([LOST_NETWORK, LOST_NETWORK]);
});

test('the registration saves a corrected name and password even if changing the password ends the session', async () => {
  await verifyEmail('new@vantrelo.test');
  enterUser();
  service.loseAnswers(2);
  expect(await store.dispatchAndWait('EFFECT/GO_REG_STEP3')).toEqual([false]);
  show.mockClear();

  // The current `fetch` is kept before it is replaced, because the replacement calls it; otherwise
  // it would call itself endlessly.
  const {fetch} = globalThis;
  globalThis.fetch = async (address, options) => {
    const response = await fetch(address, options);
    // The sessions are removed after the response has arrived, so the password change itself
    // succeeds and only later requests meet an ended session.
    if (String(address).includes('/my/password')) service.worlds.CHINA.sessions.clear();
    return response;
  };
  enterFields({
    NAME: ['name', 'Nina Berg'],
    PASSWORD: ['password', 'Cloudy-2026'],
    PASSWORD_AGAIN: ['passwordAagin', 'Cloudy-2026'],
  });
  expect(await store.dispatchAndWait('EFFECT/GO_REG_STEP3')).toEqual([true]);
  const account = service.worlds.CHINA.accounts.find(({email}) => email === 'new@vantrelo.test')!;
  expect([account.name, account.credentials[0]]).toEqual(['Nina Berg', sha256Hex('Cloudy-2026')]);
  // A temporary token must still be stored, because the organisation step that follows depends on
  // it.
  expect([toasts(), await getWholeTokenTemp()]).toEqual([[], expect.any(String)]);
});

test('does not register a second organisation if the user changes its name after a lost response', async () => {
  await verifyEmail('new@vantrelo.test');
  enterUser();
  await store.dispatchAndWait('EFFECT/GO_REG_STEP3');
  enterFields({BUS_AREA: ['area', {id: 49, name: 'Germany', code: 'DE', defaultTimezone: 'Europe/Berlin'}]});
  const {organisations} = service.worlds.CHINA;
  // Counted before the first attempt, since the test service may already contain organisations.
  const count = organisations.length;
  // Drops the response to the registration and the one to the check, so the first attempt fails
  // although the organisation exists.
  service.loseAnswers(2);
  // `Object.entries` keeps the order of these keys: 'Nina Solar' is sent first and fails, then the
  // changed name succeeds.
  for (const [name, isDone] of Object.entries({'Nina Solar': false, 'Nina Berg Solar': true})) {
    enterFields({BUS_NAME: ['businessNameList', [{language: 'en', name}]]});
    expect(await store.dispatchAndWait('EFFECT/GO_REG_STEP4')).toEqual([isDone]);
  }
  // One more than before means that the second attempt recognised the organisation of the first
  // one in spite of its new name.
  expect(organisations).toHaveLength(count + 1);
});

test('leaving the registration cancels the pending step, which then stores no token and opens no page', async () => {
  enterFields({EMAIL: ['email', 'new@vantrelo.test']});
  await store.dispatchAndWait('EFFECT/GET_REG_VER_CODE');
  enterFields({VER_CODE: ['verCode', lastCode()]});
  const goNextCallback = jest.fn();
  store.dispatch({type: 'EFFECT/GO_REG_STEP2', payload: {goNextCallback}});
  // Dispatched without waiting, so the request for the token is still pending. This page action
  // has to lead to `resetRegInfo`, the action that cancels the step.
  store.dispatch({type: 'EFFECT/RESET_REG_INFO'});
  await waitForPromises();
  // A cancelled step does not even report `false`, since the page that would handle the result has
  // been left.
  expect(goNextCallback).not.toHaveBeenCalled();
  expect(await getWholeTokenTemp()).toBeNull();
});

test('the registration sends a mobile number with the calling code, unless the country is unknown', async () => {
  enterFields({INPUT_MODE: ['isEmailInput', false], PHONE: ['phone', '15112345678']});
  await store.dispatchAndWait('EFFECT/GET_REG_VER_CODE');
  // Without a country there is no prefix, so the second code goes to '15112345678' instead of
  // '4915112345678'.
  store.dispatch({type: 'saveCountryCodeInfo', payload: {}});
  await store.dispatchAndWait('EFFECT/GET_REG_VER_CODE');
  expect(service.worlds.CHINA.codes.map(({to}) => to)).toEqual(['4915112345678', '15112345678']);
});

test('too many requests for a verification code return status 429 without an error message', async () => {
  service.force({path: '/user-s/acc/user/email/*', status: 429, body: {code: 'CAPTCHA_TOO_FREQUENTLY'}});
  enterFields({EMAIL: ['email', 'new@vantrelo.test']});
  // The third argument lets the page recognise this case and respond to it itself, as no toast
  // appears.
  expect(await store.dispatchAndWait('EFFECT/GET_REG_VER_CODE')).toEqual([false, '', 429]);
  expect(toasts()).toEqual([]);
});

test.each([
  ['an empty e-mail address', {}, 'Email cannot be empty'],
  ['an incomplete e-mail address', {EMAIL: ['email', 'new@vantrelo']}, 'Incorrect email format'],
  [
    'an empty verification code',
    {EMAIL: ['email', 'new@vantrelo.test']},
    'Verification code cannot be empty',
  ],
  [
    'an empty mobile number',
    {INPUT_MODE: ['isEmailInput', false], PHONE: ['phone', ' ']},
    'Mobile phone number cannot be empty',
  ],
  [
    'a mobile number with a slash',
    {INPUT_MODE: ['isEmailInput', false], PHONE: ['phone', '0151/123']},
    'Incorrect mobile phone number format',
  ],
])('verifying an account shows an error for %s', (_, fields, expected) => {
  enterFields(fields as never);
  // The input is checked before the first request, so the toast is there without waiting. The
  // payload must be an object, because the error handling reads `onFieldError` from it.
  store.dispatch({type: 'EFFECT/GO_REG_STEP2', payload: {}});
  expect(toasts()).toEqual([expected]);
});

// ' Sunny-1  ' has 10 characters but only 7 without the outer spaces, so these do not count
// towards the minimum of 8. The repeated password, however, is compared with its spaces. The rows
// with a changed password also differ from the repeated one, which shows that the mismatch is
// reported last.
test.each([
  ['an empty name', {NAME: ['name', '']}, 'Name cannot be empty'],
  ['a username with a space', {USERNAME: ['username', 'ni na']}, 'Incorrect username format'],
  [
    'a short password between spaces',
    {PASSWORD: ['password', ' Sunny-1  ']},
    'Password must be at least 8 digits',
  ],
  [
    'five equal characters in a row in the password',
    {PASSWORD: ['password', 'aaaaa12345']},
    'Password is too simple. Please change it and try again.',
  ],
  [
    'an additional space in the repeated password',
    {PASSWORD_AGAIN: ['passwordAagin', `${PASSWORD} `]},
    'The two passwords do not match',
  ],
])('registering a user shows an error for %s', (_, fields, expected) => {
  enterUser();
  enterFields(fields as never);
  store.dispatch({type: 'EFFECT/GO_REG_STEP3', payload: {}});
  expect(toasts()).toEqual([expected]);
});

test('the registration form ignores an e-mail address or verification code that is too long', () => {
  enterFields({EMAIL: ['email', 'a'.repeat(50)], VER_CODE: ['verCode', '123456']});
  // With 51 characters and 7 digits, both values are just over the limits of 50 and 6, and the
  // state keeps showing the values entered before.
  enterFields({EMAIL: ['email', 'a'.repeat(51)], VER_CODE: ['verCode', '1234567']});
  expect(store.getState().registerInfo).toMatchObject({email: 'a'.repeat(50), verCode: '123456'});
});
