import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {clearTokenTemp, getWholeTokenTemp} from '@/foundation/storage/tokens';
import {sha256Hex} from '@/foundation/text/digest';
import {connectService} from '@/testing/testService';
import {settle, startStore} from '@/testing/testStore';
import {registerEffects} from './registerEffects';
import {registerFormEffects} from './registerFormEffects';

const GERMANY = {countryCode: 'DE', countryName: 'Germany', phonePrefix: '49'};
const PASSWORD = 'Sunny-2025';

const show = jest.fn();
jest.spyOn(LoadingManager, 'showLoading').mockImplementation(() => undefined);
jest.spyOn(LoadingManager, 'dismissLoading').mockImplementation(() => undefined);
let service: ReturnType<typeof connectService>;
let store: ReturnType<typeof startStore>;

beforeEach(async () => {
  jest.clearAllMocks();
  toastHostRef.current = {show};
  await clearTokenTemp();
  service = connectService();
  store = startStore(registerEffects, registerFormEffects);
  store.dispatch({type: 'saveCountryCodeInfo', payload: GERMANY});
});

/** Each field as the screens send it. */
const type = (entries: Record<string, [field: string, value: unknown]>) =>
  Object.entries(entries).forEach(([name, [field, value]]) =>
    store.dispatch({type: `EFFECT/SET_REG_${name}`, payload: {[field]: value}}),
  );
const toasts = () => show.mock.calls.map(([{text}]) => text);
const lastCode = () => service.worlds.CHINA.codes.at(-1)?.code;

async function proveEmail(email: string) {
  type({INPUT_MODE: ['isEmailInput', true], EMAIL: ['email', email]});
  expect(await store.ask('EFFECT/GET_REG_VER_CODE')).toEqual([true, '']);
  type({VER_CODE: ['verCode', lastCode()]});
  return store.ask('EFFECT/GO_REG_STEP2');
}

const typePerson = () =>
  type({
    NAME: ['name', 'Nina'],
    PASSWORD: ['password', PASSWORD],
    PASSWORD_AGAIN: ['passwordAagin', PASSWORD],
  });

test('a new user gets an account and an organisation', async () => {
  expect(await proveEmail('  new@vantrelo.test ')).toEqual([true, {isRegistered: false}]);
  expect(await getWholeTokenTemp()).toBeTruthy();

  typePerson();
  type({AREA: ['regArea', 'DE']});
  await store.ask('EFFECT/GO_REG_STEP3');
  const account = service.worlds.CHINA.accounts.find(({email}) => email === 'new@vantrelo.test');
  expect(account).toMatchObject({name: 'Nina', credentials: [sha256Hex(PASSWORD)]});

  type({
    BUS_NAME: ['businessNameList', [{language: 'en', name: 'Nina Solar'}]],
    BUS_AREA: ['area', {id: 49, name: 'Germany', code: 'DE', defaultTimezone: 'Europe/Berlin'}],
  });
  await store.ask('EFFECT/GO_REG_STEP4');
  expect(toasts()).toEqual([]);

  expect(await proveEmail('new@vantrelo.test')).toEqual([true, {isRegistered: true}]);
  expect(store.getState().registerInfo).toMatchObject({orgName: 'Nina Solar', orgNum: 1});
});

test('a second press registers nobody twice, and an account that cannot be read holds nobody up', async () => {
  await proveEmail('new@vantrelo.test');
  typePerson();
  service.force({path: '/user-s/acc/org/login-user', status: 500, body: {}});
  const goOn = jest.fn();
  const press = () => store.dispatch({type: 'EFFECT/GO_REG_STEP3', payload: {goNextCallback: goOn}});
  press();
  press();
  await settle();
  expect(goOn.mock.calls).toEqual([[true], [true]]);
  expect(toasts()).toEqual([]);
});

const LOST_NETWORK = 'Network connection failed. Please check your network settings and try again.';

test.each([
  ['at once', 1, [[true]], [], false],
  ['with the next press, which is refused', 2, [[false], [true]], [LOST_NETWORK], false],
  ['with the next press, when the service was still at work', 1, [[false], [true]], [LOST_NETWORK], true],
])('who hears nothing of his registration goes on as soon as it is found out: %s', async (_, ...expected) => {
  const [lostAnswers, ends, messages, isStillAtWork] = expected;
  await proveEmail('new@vantrelo.test');
  typePerson();
  const organisation = {
    BUS_NAME: ['businessNameList', [{language: 'en', name: 'Nina Solar'}]],
    BUS_AREA: ['area', {id: 49, name: 'Germany', code: 'DE', defaultTimezone: 'Europe/Berlin'}],
  } as const;
  type(organisation as never);
  if (isStillAtWork) {
    service.force({path: '/user-s/acc/password/check/*', status: 200, body: false});
    service.force({path: '/user-s/acc/org/my', status: 200, body: []});
  }
  for (const step of ['EFFECT/GO_REG_STEP3', 'EFFECT/GO_REG_STEP4']) {
    show.mockClear();
    service.loseAnswers(lostAnswers);
    for (const end of ends) expect(await store.ask(step)).toEqual(end);
    expect(toasts()).toEqual(messages);
  }
  const names = service.worlds.CHINA.organisations.map(({nameList}) => nameList[0]?.name);
  expect(names.filter(name => name === 'Nina Solar')).toHaveLength(1);
});

test('who corrects his entries after an answer was lost goes on, and signs in with the last password', async () => {
  await proveEmail('new@vantrelo.test');
  typePerson();
  const press = async (password: string, name: string) => {
    type({
      NAME: ['name', name],
      PASSWORD: ['password', password],
      PASSWORD_AGAIN: ['passwordAagin', password],
    });
    return store.ask('EFFECT/GO_REG_STEP3');
  };
  // Of the registration, and of the question what has come of it.
  service.loseAnswers(2);
  expect(await press(PASSWORD, 'Nina')).toEqual([false]);
  service.loseAnswerTo('/my/password');
  expect(await press('Cloudy-2026', 'Nina Berg')).toEqual([false]);
  expect(await press('Stormy-2027', 'Nina Berg')).toEqual([true]);
  const account = service.worlds.CHINA.accounts.find(({email}) => email === 'new@vantrelo.test')!;
  expect([account.name, account.credentials[0]]).toEqual(['Nina Berg', sha256Hex('Stormy-2027')]);
  expect(toasts()).toEqual([LOST_NETWORK, LOST_NETWORK]);
});

test('corrected entries arrive although the new password ends the sign-in', async () => {
  await proveEmail('new@vantrelo.test');
  typePerson();
  service.loseAnswers(2);
  expect(await store.ask('EFFECT/GO_REG_STEP3')).toEqual([false]);
  show.mockClear();

  const {fetch} = globalThis;
  globalThis.fetch = async (address, options) => {
    const answer = await fetch(address, options);
    if (String(address).includes('/my/password')) service.worlds.CHINA.sessions.clear();
    return answer;
  };
  type({
    NAME: ['name', 'Nina Berg'],
    PASSWORD: ['password', 'Cloudy-2026'],
    PASSWORD_AGAIN: ['passwordAagin', 'Cloudy-2026'],
  });
  expect(await store.ask('EFFECT/GO_REG_STEP3')).toEqual([true]);
  const account = service.worlds.CHINA.accounts.find(({email}) => email === 'new@vantrelo.test')!;
  expect([account.name, account.credentials[0]]).toEqual(['Nina Berg', sha256Hex('Cloudy-2026')]);
  expect([toasts(), await getWholeTokenTemp()]).toEqual([[], expect.any(String)]);
});

test('nobody gets a second organisation by another name for the first', async () => {
  await proveEmail('new@vantrelo.test');
  typePerson();
  await store.ask('EFFECT/GO_REG_STEP3');
  type({BUS_AREA: ['area', {id: 49, name: 'Germany', code: 'DE', defaultTimezone: 'Europe/Berlin'}]});
  const {organisations} = service.worlds.CHINA;
  const count = organisations.length;
  service.loseAnswers(2);
  for (const [name, isDone] of Object.entries({'Nina Solar': false, 'Nina Berg Solar': true})) {
    type({BUS_NAME: ['businessNameList', [{language: 'en', name}]]});
    expect(await store.ask('EFFECT/GO_REG_STEP4')).toEqual([isDone]);
  }
  expect(organisations).toHaveLength(count + 1);
});

test('who has left a registration is led to no further page by it', async () => {
  type({EMAIL: ['email', 'new@vantrelo.test']});
  await store.ask('EFFECT/GET_REG_VER_CODE');
  type({VER_CODE: ['verCode', lastCode()]});
  const goOn = jest.fn();
  store.dispatch({type: 'EFFECT/GO_REG_STEP2', payload: {goNextCallback: goOn}});
  store.dispatch({type: 'EFFECT/RESET_REG_INFO'});
  await settle();
  expect(goOn).not.toHaveBeenCalled();
  expect(await getWholeTokenTemp()).toBeNull();
});

test('a mobile number follows its calling code, also before the country is known', async () => {
  type({INPUT_MODE: ['isEmailInput', false], PHONE: ['phone', '15112345678']});
  await store.ask('EFFECT/GET_REG_VER_CODE');
  store.dispatch({type: 'saveCountryCodeInfo', payload: {}});
  await store.ask('EFFECT/GET_REG_VER_CODE');
  expect(service.worlds.CHINA.codes.map(({to}) => to)).toEqual(['4915112345678', '15112345678']);
});

test('a code that comes too often is left for the slider, without a message', async () => {
  service.force({path: '/user-s/acc/user/email/*', status: 429, body: {code: 'CAPTCHA_TOO_FREQUENTLY'}});
  type({EMAIL: ['email', 'new@vantrelo.test']});
  expect(await store.ask('EFFECT/GET_REG_VER_CODE')).toEqual([false, '', 429]);
  expect(toasts()).toEqual([]);
});

test.each([
  ['no address', {}, 'Email cannot be empty'],
  ['half an address', {EMAIL: ['email', 'new@vantrelo']}, 'Incorrect email format'],
  ['no code', {EMAIL: ['email', 'new@vantrelo.test']}, 'Verification code cannot be empty'],
  [
    'no number',
    {INPUT_MODE: ['isEmailInput', false], PHONE: ['phone', ' ']},
    'Mobile phone number cannot be empty',
  ],
  [
    'a number with signs',
    {INPUT_MODE: ['isEmailInput', false], PHONE: ['phone', '0151/123']},
    'Incorrect mobile phone number format',
  ],
])('%s stops the proof of the account', (_, entries, expected) => {
  type(entries as never);
  store.dispatch({type: 'EFFECT/GO_REG_STEP2', payload: {}});
  expect(toasts()).toEqual([expected]);
});

test.each([
  ['no name', {NAME: ['name', '']}, 'Name cannot be empty'],
  ['a username with a blank', {USERNAME: ['username', 'ni na']}, 'Incorrect username format'],
  [
    'blanks around a short password',
    {PASSWORD: ['password', ' Sunny-1  ']},
    'Password must be at least 8 digits',
  ],
  [
    'a simple password',
    {PASSWORD: ['password', 'aaaaa12345']},
    'Password is too simple. Please change it and try again.',
  ],
  ['a blank more', {PASSWORD_AGAIN: ['passwordAagin', `${PASSWORD} `]}, 'The two passwords do not match'],
])('%s stops the registration', (_, entries, expected) => {
  typePerson();
  type(entries as never);
  store.dispatch({type: 'EFFECT/GO_REG_STEP3', payload: {}});
  expect(toasts()).toEqual([expected]);
});

test('a text that is too long leaves the one before', () => {
  type({EMAIL: ['email', 'a'.repeat(50)], VER_CODE: ['verCode', '123456']});
  type({EMAIL: ['email', 'a'.repeat(51)], VER_CODE: ['verCode', '1234567']});
  expect(store.getState().registerInfo).toMatchObject({email: 'a'.repeat(50), verCode: '123456'});
});
