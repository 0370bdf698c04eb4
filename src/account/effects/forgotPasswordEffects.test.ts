/*
 * Runs the password reset on a test store against a simulated service, and checks the input slice,
 * the saved password hash, the callbacks and the messages. A complete run enters an account,
 * requests a code, reads that code from the state of the service, exchanges it in step 2 and saves
 * the password in step 3. The tests share the store, the service and the mocks through module
 * variables, which `beforeEach` replaces or clears.
 */
import * as actions from '@/account/recovery/actions';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {publishStore} from '@/foundation/holders/globalStore';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {clearToken, clearTokenTemp} from '@/foundation/storage/tokens';
import {sha256Hex} from '@/foundation/text/sha256Hex';
import {connectService} from '@/testing/testService';
import {createTestStore} from '@/testing/testStore';
import {forgotPasswordEffects} from './forgotPasswordEffects';

const toast = jest.fn();
const showLoading = jest.spyOn(LoadingManager, 'showLoading').mockReturnValue();
let service: ReturnType<typeof connectService>;
let store: ReturnType<typeof createTestStore>;

beforeEach(async () => {
  // The mocks outlive a single test, so earlier calls would otherwise count in the expectations of
  // the next one.
  toast.mockClear();
  showLoading.mockClear();
  toastHostRef.current = {show: toast};
  await clearToken();
  await clearTokenTemp();
  service = connectService();
  store = createTestStore(forgotPasswordEffects);
  publishStore(store);
});

const getInput = () => store.getState().forgotPwdInfo;
const dispatchAll = (...actionsToDispatch: {type: string}[]) => actionsToDispatch.forEach(store.dispatch);
/**
 * For action creators that take the callback as their argument. The promise settles on the first
 * call, so later calls are not seen here.
 */
const dispatchAndWait = (createAction: (onDone: () => void) => {type: string}) =>
  new Promise<void>(resolve => store.dispatch(createAction(resolve)));

function enterAccount(isEmail: boolean) {
  // The saga takes the phone prefix from this entry in the store, not from the phone input.
  store.dispatch({type: 'saveCountryCodeInfo', payload: {countryCode: 'GB', phonePrefix: '44'}});
  dispatchAll(
    actions.setInputMode(isEmail),
    isEmail ? actions.setEmail('owner@vantrelo.test') : actions.setPhone('7700900001'),
  );
}

test.each([
  ['an e-mail address', true],
  ['a mobile number', false],
])('saves the new password after verifying %s, even if the last response is lost', async (_, isEmail) => {
  enterAccount(isEmail);
  expect(getInput().isGetVerCodeBtnEnable).toBe(true);
  await dispatchAndWait(actions.getVerCode);

  const {accounts, codes} = service.worlds.CHINA;
  dispatchAll(actions.setVerCode(codes[0]!.code));
  expect(await store.dispatchAndWait('EFFECT/GO_F_PWD_STEP2')).toEqual([true]);
  dispatchAll(actions.setNewPassword(' Cloudy-2025'), actions.setNewPassword2(' Cloudy-2025'));
  // The service saves the password, but its response is lost.
  service.loseAnswers(1);
  // On this route the saga leaves the success message to the next page. On another route it would
  // show a toast, and the last expectation would fail.
  currentRouteNameRef.current = 'PasswordAuthentificationPage';
  // The step still succeeds without a response, because `makeIdempotent` receives
  // `isCurrentPassword` to find out whether the password is already saved.
  expect(await store.dispatchAndWait('EFFECT/GO_F_PWD_STEP3', {newPassword: ' Cloudy-2025'})).toEqual([true]);

  // The hash includes the leading space, so trimming the input anywhere on the way would give a
  // different value.
  expect(accounts[0]!.credentials[0]).toBe(sha256Hex(' Cloudy-2025'));
  expect(toast).not.toHaveBeenCalled();
});

test('the password reset saves the second password if the user submits two while the service is slow', async () => {
  enterAccount(true);
  await dispatchAndWait(actions.getVerCode);
  dispatchAll(actions.setVerCode(service.worlds.CHINA.codes[0]!.code));
  await store.dispatchAndWait('EFFECT/GO_F_PWD_STEP2');
  // The delay keeps the first request pending while the second password is submitted.
  service.force({path: '/user-s/acc/my/password/*', delay: 100});
  const results = ['Cloudy-2025', 'Stormy-2026'].map(newPassword => {
    // The slice has to match the payload at each dispatch. Otherwise the saga returns early and
    // does not call back.
    dispatchAll(actions.setNewPassword(newPassword), actions.setNewPassword2(newPassword));
    return store.dispatchAndWait('EFFECT/GO_F_PWD_STEP3', {newPassword});
  });
  expect(await Promise.all(results)).toEqual([[true], [true]]);
  expect(service.worlds.CHINA.accounts[0]!.credentials[0]).toBe(sha256Hex('Stormy-2026'));
});

test('shows an error and reports a failure if the service cannot save the new password', async () => {
  enterAccount(true);
  await dispatchAndWait(actions.getVerCode);
  dispatchAll(actions.setVerCode(service.worlds.CHINA.codes[0]!.code));
  await store.dispatchAndWait('EFFECT/GO_F_PWD_STEP2');
  dispatchAll(actions.setNewPassword('Cloudy-2025'), actions.setNewPassword2('Cloudy-2025'));
  service.force({path: '/user-s/acc/my/password/*', status: 502, body: {}});
  expect(await store.dispatchAndWait('EFFECT/GO_F_PWD_STEP3', {newPassword: 'Cloudy-2025'})).toEqual([false]);
  // Comparing the whole list also proves that the user sees one message, not one per attempt.
  expect(toast.mock.calls.map(([{text}]) => text)).toEqual(['Server error. Please try again later']);
});

test('too many requests for a verification code return status 429 without an error message', async () => {
  enterAccount(true);
  service.force({path: '/user-s/acc/user/email/owner@vantrelo.test/captcha', status: 429, body: {code: 'X'}});
  const results = await new Promise<unknown[]>(resolve => {
    const calls: unknown[] = [];
    // The callback is called twice for one request: first with the status 429 as third argument,
    // then with the body. `push` returns the new length, so the promise resolves when that reaches
    // 2.
    store.dispatch(actions.getVerCode((...result) => calls.push(result) === 2 && resolve(calls)));
  });
  expect(results).toEqual([
    [false, '', 429],
    [false, {code: 'X'}],
  ]);
  expect(toast).not.toHaveBeenCalled();
});

test('the password reset does not start a request if the two new passwords are different', () => {
  dispatchAll(actions.setNewPassword('Cloudy-2025'), actions.setNewPassword2('Cloudy-2026'));
  // A plain `dispatch`, because the saga returns without calling back if the passwords differ,
  // which leaves no result to wait for.
  store.dispatch({type: 'EFFECT/GO_F_PWD_STEP3', payload: {newPassword: 'Cloudy-2025'}});
  expect(service.requests()).toEqual([]);
  expect(showLoading).not.toHaveBeenCalled();
});

test('changing from e-mail address to mobile number clears the verification code, but not the e-mail address', () => {
  // A phone number is entered first, so the empty `phone` at the end shows that it was cleared and
  // not merely never set.
  enterAccount(false);
  enterAccount(true);
  dispatchAll(actions.setVerCode('123456'), actions.setInputMode(false));
  expect(getInput()).toMatchObject({
    isEmailInput: false,
    email: 'owner@vantrelo.test',
    phone: '',
    verCode: '',
    isGetVerCodeBtnEnable: false,
  });
});
