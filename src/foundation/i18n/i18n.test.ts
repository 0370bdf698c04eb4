/*
 * Starts the translation module afresh for each scenario and checks which language and texts it
 * ends up with. `start` prepares the storage, the phone's languages and the message tables before
 * it initialises the module. The tests then call the functions of the returned instance, because
 * the language and its tables live in module variables.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

type StartOptions = {
  /** The language that the user has selected earlier, as it is stored: in JSON. */
  stored?: string;
  /** The languages of the phone. */
  phone?: string[];
};

/** Imports the module again, as at a new start of the application. */
async function start({stored, phone = ['en-US']}: StartOptions) {
  await AsyncStorage.clear();
  if (stored !== undefined) await AsyncStorage.setItem('languageSelect', stored);

  // Without the reset, the next `requireActual` would return the instance of the previous test,
  // with its language still set. `doMock` affects only later imports, so both mocks must come
  // before that line.
  jest.resetModules();
  jest.doMock('expo-localization', () => ({getLocales: () => phone.map(languageTag => ({languageTag}))}));
  jest.doMock('@/catalogue', () => ({
    ...jest.requireActual('@/catalogue'),
    loadTables: jest.fn(async (code: string) => (code === 'de' ? [{user97: 'Passwort'}] : [])),
  }));
  const i18n = jest.requireActual<typeof import('./i18n')>('./i18n');
  // Checked before `initI18n`: importing the module must not yet apply the stored language or that
  // of the phone.
  expect(i18n.getCurrentLanguage()).toBe('en');
  expect(i18n.i18nt('user97')).toBe('Password');

  await i18n.initI18n();
  return i18n;
}

// Several tests provoke failures that the module logs, which would otherwise clutter the output.
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => jest.restoreAllMocks());

test('returns a text in the selected language, or else in English, or else the key', async () => {
  const {i18nt, translateDynamicKey, getLanguageCode4API} = await start({stored: '"de"', phone: ['fr-FR']});

  expect(i18nt('user97')).toBe('Passwort');
  // The German table of the mock contains only `user97`, so this text comes from the English
  // tables.
  expect(i18nt('loginpage_6')).toBe('Username');
  expect(translateDynamicKey('user97')).toBe('Passwort');
  expect(translateDynamicKey('firmware_code_never_heard_of')).toBe('firmware_code_never_heard_of');
  // Plain objects inherit a property of this name, so a lookup that included inherited properties
  // would not return the key.
  expect(translateDynamicKey('constructor')).toBe('constructor');
  expect(getLanguageCode4API()).toBe('de');
});

test.each([
  ['uses the first language of the phone', ['pt-BR', 'en-US'], 'pt'],
  ['ignores script and region', ['zh-Hans-CN'], 'zh'],
  ['uses English, not the second language, if the first one is not supported', ['nb-NO', 'sv-SE'], 'en'],
  ['uses English if the code only begins like a supported one', ['kok-IN'], 'en'],
  ['ignores a region that looks like another language', ['ca-ES-valencia'], 'ca'],
  ['uses English if the phone reports no language', [], 'en'],
])('without a selected language, %s', async (_, phone, language) => {
  const {getCurrentLanguage, getAppLanguage} = await start({phone});

  expect(getCurrentLanguage()).toBe(language);
  // The phone's language is not stored as a selection, so the next start follows the phone again.
  expect(await getAppLanguage()).toBeNull();
});

test("uses the phone's language if the stored one is unreadable", async () => {
  const {getCurrentLanguage} = await start({stored: '{broken', phone: ['it-IT']});
  expect(getCurrentLanguage()).toBe('it');
});

test('changes the language even if it cannot be stored', async () => {
  const {changeLanguage, getCurrentLanguage, i18nt} = await start({});
  // The language is set before it is stored, so this failure is only logged.
  jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('disk full'));

  await changeLanguage('de');

  expect(getCurrentLanguage()).toBe('de');
  expect(i18nt('user97')).toBe('Passwort');
});

test.each([
  ['retries and changes the language if loading its texts fails once', 1, 'de', 'Passwort'],
  ['changes the language to English if loading the texts keeps failing', 9, 'en', 'Password'],
])('%s', async (_, failures, language, text) => {
  const {changeLanguage, getCurrentLanguage, i18nt} = await start({});
  const {loadTables} = jest.requireMock('@/catalogue');
  // Nine failures exceed the four attempts. Between these lie three waits of 3000 ms, so advancing
  // the clock by 10,000 ms covers them all.
  for (let failure = 0; failure < failures; failure++) loadTables.mockRejectedValueOnce(new Error('offline'));
  jest.useFakeTimers();
  // Not awaited yet, because the retries wait for timers that move only when the next line
  // advances them.
  const change = changeLanguage('de');
  await jest.advanceTimersByTimeAsync(10_000);
  await change;
  jest.useRealTimers();
  expect([getCurrentLanguage(), i18nt('user97')]).toEqual([language, text]);
});

test('uses the second language if the user selects two in quick succession', async () => {
  const {changeLanguage, i18nt} = await start({});
  // The second call sets "en" before the German texts have loaded, so these are discarded on
  // arrival.
  await Promise.all([changeLanguage('de'), changeLanguage('en')]);
  expect(i18nt('user97')).toBe('Password');
});

test('uses the code "sw" for Swedish in requests, and "zh-cn" for Chinese in web pages', async () => {
  const swedish = await start({stored: '"sv"'});
  expect([swedish.getLanguageCode4API(), swedish.getLanguageCode4Webview()]).toEqual(['sw', 'sv']);

  const chinese = await start({stored: '"zh"'});
  expect([chinese.getLanguageCode4API(), chinese.getLanguageCode4Webview()]).toEqual(['zh', 'zh-cn']);
});

test('the list of languages begins with the current one', async () => {
  const {getSupportedLanguageListByLocal} = await start({stored: '"it"'});
  expect(
    getSupportedLanguageListByLocal()
      .map(({code}) => code)
      .join(' '),
  ).toBe('it zh en pt es nl pl fr ko ja vi de sv sl cs ca tr el');
});
