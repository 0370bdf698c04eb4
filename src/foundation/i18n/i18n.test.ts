import AsyncStorage from '@react-native-async-storage/async-storage';

type Start = {chosen?: string; phone?: string[]};

/** The engine as a new run of the application finds it: what was chosen earlier, and the phone's languages. */
async function start({chosen, phone = ['en-US']}: Start) {
  await AsyncStorage.clear();
  if (chosen !== undefined) await AsyncStorage.setItem('languageSelect', chosen);

  jest.resetModules();
  jest.doMock('expo-localization', () => ({getLocales: () => phone.map(languageTag => ({languageTag}))}));
  jest.doMock('@/catalogue', () => ({
    ...jest.requireActual('@/catalogue'),
    loadTables: jest.fn(async (code: string) => (code === 'de' ? [{user97: 'Passwort'}] : [])),
  }));
  const engine = jest.requireActual<typeof import('./i18n')>('./i18n');
  expect(engine.getCurrentLanguage()).toBe('en');
  expect(engine.i18nt('user97')).toBe('Password');

  await engine.initI18n();
  return engine;
}

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => jest.restoreAllMocks());

test('a text comes from the chosen language, else from English, else it is the key', async () => {
  const {i18nt, i18nComposed, getLanguageCode4API} = await start({chosen: '"de"', phone: ['fr-FR']});

  expect(i18nt('user97')).toBe('Passwort');
  expect(i18nt('loginpage_6')).toBe('Username');
  expect(i18nComposed('user97')).toBe('Passwort');
  expect(i18nComposed('firmware_code_never_heard_of')).toBe('firmware_code_never_heard_of');
  expect(i18nComposed('constructor')).toBe('constructor');
  expect(getLanguageCode4API()).toBe('de');
});

test.each([
  ['the first language decides', ['pt-BR', 'en-US'], 'pt'],
  ['script and region do not matter', ['zh-Hans-CN'], 'zh'],
  ['a later language is not looked at', ['nb-NO', 'sv-SE'], 'en'],
  ['a language whose code only begins like a known one is unknown', ['kok-IN'], 'en'],
  ['a variant that contains another code does not mislead', ['ca-ES-valencia'], 'ca'],
  ['no language at all', [], 'en'],
])('without a choice it follows the phone: %s', async (_, phone, language) => {
  const {getCurrentLanguage, getAppLanguage} = await start({phone});

  expect(getCurrentLanguage()).toBe(language);
  expect(await getAppLanguage()).toBeNull();
});

test('a choice that cannot be read counts as none', async () => {
  const {getCurrentLanguage} = await start({chosen: '{broken', phone: ['it-IT']});
  expect(getCurrentLanguage()).toBe('it');
});

test('a choice that cannot be stored holds for this run', async () => {
  const {changeLanguage, getCurrentLanguage, i18nt} = await start({});
  jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('disk full'));

  await changeLanguage('de');

  expect(getCurrentLanguage()).toBe('de');
  expect(i18nt('user97')).toBe('Passwort');
});

test.each([
  ['once come a moment later', 1, 'de', 'Passwort'],
  ['again and again leave the application in English, which then is its language', 9, 'en', 'Password'],
])('texts that cannot be fetched %s', async (_, failures, language, text) => {
  const {changeLanguage, getCurrentLanguage, i18nt} = await start({});
  const {loadTables} = jest.requireMock('@/catalogue');
  for (let failure = 0; failure < failures; failure++) loadTables.mockRejectedValueOnce(new Error('offline'));
  jest.useFakeTimers();
  const change = changeLanguage('de');
  await jest.advanceTimersByTimeAsync(10_000);
  await change;
  jest.useRealTimers();
  expect([getCurrentLanguage(), i18nt('user97')]).toEqual([language, text]);
});

test('of two quick choices the last one wins', async () => {
  const {changeLanguage, i18nt} = await start({});
  await Promise.all([changeLanguage('de'), changeLanguage('en')]);
  expect(i18nt('user97')).toBe('Password');
});

test('the service and its web pages have their own codes for two languages', async () => {
  const swedish = await start({chosen: '"sv"'});
  expect([swedish.getLanguageCode4API(), swedish.getLanguageCode4Webview()]).toEqual(['sw', 'sv']);

  const chinese = await start({chosen: '"zh"'});
  expect([chinese.getLanguageCode4API(), chinese.getLanguageCode4Webview()]).toEqual(['zh', 'zh-cn']);
});

test('the language menu begins with the current language', async () => {
  const {getSupportedLanguageListByLocal} = await start({chosen: '"it"'});
  expect(
    getSupportedLanguageListByLocal()
      .map(({code}) => code)
      .join(' '),
  ).toBe('it zh en pt es nl pl fr ko ja vi de sv sl cs ca tr el');
});
