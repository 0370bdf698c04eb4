import * as actions from '@/account/recovery/actions';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {publishStore} from '@/foundation/holders/globalStore';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {clearToken, clearTokenTemp} from '@/foundation/storage/tokens';
import {sha256Hex} from '@/foundation/text/digest';
import {connectService} from '@/testing/testService';
import {startStore} from '@/testing/testStore';
import {forgotPasswordEffects} from './forgotPasswordEffects';

const toast = jest.fn();
const showLoading = jest.spyOn(LoadingManager, 'showLoading').mockReturnValue();
let service: ReturnType<typeof connectService>;
let store: ReturnType<typeof startStore>;

beforeEach(async () => {
  toast.mockClear();
  showLoading.mockClear();
  toastHostRef.current = {show: toast};
  await clearToken();
  await clearTokenTemp();
  service = connectService();
  store = startStore(forgotPasswordEffects);
  publishStore(store);
});

const typed = () => store.getState().forgotPwdInfo;
const type = (...typing: {type: string}[]) => typing.forEach(store.dispatch);
const settled = (begin: (goOn: () => void) => {type: string}) =>
  new Promise<void>(resolve => store.dispatch(begin(resolve)));

function typeAccount(isEmail: boolean) {
  store.dispatch({type: 'saveCountryCodeInfo', payload: {countryCode: 'GB', phonePrefix: '44'}});
  type(
    actions.setInputMode(isEmail),
    isEmail ? actions.setEmail('owner@vantrelo.test') : actions.setPhone('7700900001'),
  );
}

test.each([
  ['an e-mail address', true],
  ['a mobile number', false],
])('a code sent to %s leads to a new password, with the blanks that belong to it', async (_, isEmail) => {
  typeAccount(isEmail);
  expect(typed().isGetVerCodeBtnEnable).toBe(true);
  await settled(actions.getVerCode);

  const {accounts, codes} = service.worlds.CHINA;
  type(actions.setVerCode(codes[0]!.code));
  expect(await store.ask('EFFECT/GO_F_PWD_STEP2')).toEqual([true]);
  type(actions.setNewPassword(' Cloudy-2025'), actions.setNewPassword2(' Cloudy-2025'));
  // The service does it, and only the answer gets lost.
  service.loseAnswers(1);
  currentRouteNameRef.current = 'PasswordAuthentificationPage';
  expect(await store.ask('EFFECT/GO_F_PWD_STEP3', {newPassword: ' Cloudy-2025'})).toEqual([true]);

  expect(accounts[0]!.credentials[0]).toBe(sha256Hex(' Cloudy-2025'));
  expect(toast).not.toHaveBeenCalled();
});

test('of two new passwords the one that was given last holds, however slow the service is', async () => {
  typeAccount(true);
  await settled(actions.getVerCode);
  type(actions.setVerCode(service.worlds.CHINA.codes[0]!.code));
  await store.ask('EFFECT/GO_F_PWD_STEP2');
  service.force({path: '/user-s/acc/my/password/*', delay: 100});
  const answers = ['Cloudy-2025', 'Stormy-2026'].map(newPassword => {
    type(actions.setNewPassword(newPassword), actions.setNewPassword2(newPassword));
    return store.ask('EFFECT/GO_F_PWD_STEP3', {newPassword});
  });
  expect(await Promise.all(answers)).toEqual([[true], [true]]);
  expect(service.worlds.CHINA.accounts[0]!.credentials[0]).toBe(sha256Hex('Stormy-2026'));
});

test('a new password that the service has not heard of is not reset', async () => {
  typeAccount(true);
  await settled(actions.getVerCode);
  type(actions.setVerCode(service.worlds.CHINA.codes[0]!.code));
  await store.ask('EFFECT/GO_F_PWD_STEP2');
  type(actions.setNewPassword('Cloudy-2025'), actions.setNewPassword2('Cloudy-2025'));
  service.force({path: '/user-s/acc/my/password/*', status: 502, body: {}});
  expect(await store.ask('EFFECT/GO_F_PWD_STEP3', {newPassword: 'Cloudy-2025'})).toEqual([false]);
  expect(toast.mock.calls.map(([{text}]) => text)).toEqual(['Server error. Please try again later']);
});

test('too many codes are answered with the status first and without a message', async () => {
  typeAccount(true);
  service.force({path: '/user-s/acc/user/email/owner@vantrelo.test/captcha', status: 429, body: {code: 'X'}});
  const answers = await new Promise<unknown[]>(resolve => {
    const heard: unknown[] = [];
    store.dispatch(actions.getVerCode((...answer) => heard.push(answer) === 2 && resolve(heard)));
  });
  expect(answers).toEqual([
    [false, '', 429],
    [false, {code: 'X'}],
  ]);
  expect(toast).not.toHaveBeenCalled();
});

test('two different passwords are not sent, and nothing waits for them', () => {
  type(actions.setNewPassword('Cloudy-2025'), actions.setNewPassword2('Cloudy-2026'));
  store.dispatch({type: 'EFFECT/GO_F_PWD_STEP3', payload: {newPassword: 'Cloudy-2025'}});
  expect(service.requests()).toEqual([]);
  expect(showLoading).not.toHaveBeenCalled();
});

test('a change to the mobile number keeps the address but no code, and asks for the number anew', () => {
  typeAccount(false);
  typeAccount(true);
  type(actions.setVerCode('123456'), actions.setInputMode(false));
  expect(typed()).toMatchObject({
    isEmailInput: false,
    email: 'owner@vantrelo.test',
    phone: '',
    verCode: '',
    isGetVerCodeBtnEnable: false,
  });
});
