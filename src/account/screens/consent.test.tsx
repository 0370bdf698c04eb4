/*
 * Checks the spacing of the consent sentence and then the three ways to leave the first page: the
 * back button, a repeated refusal and an agreement. The module functions are replaced by spies
 * before each rendering, and the page receives a small navigation object whose focus the tests can
 * switch. The stored consent is read back at the end of the last two tests to show what each
 * answer has saved.
 */
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import * as i18n from '@/foundation/i18n/i18n';
import * as backButton from '@/foundation/platform/backButton';
import {DeviceManager} from '@/foundation/platform/nativeModules';
import {checkIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {startStore} from '@/testing/testStore';
import {ConsentText} from './ConsentText';
import {PrivacyServiceAgreementPage} from './PrivacyServiceAgreementPage';

/** The text as it is read, links included. */
const read = (node: any): string =>
  typeof node === 'string' ? node : (node?.children ?? []).map(read).join('');

// The rows differ in the language and in the text after the links. A comma at the start of that
// text suppresses the space, and an empty text must not leave a space at the end.
test.each([
  [
    'one blank between the pieces',
    'en',
    'will help',
    'We will Service Agreement and Privacy Policy will help',
  ],
  ['none before a comma', 'en', ', which help', 'We will Service Agreement and Privacy Policy, which help'],
  ['none at all in Chinese', 'zh', 'help', 'We willService AgreementandPrivacy Policyhelp'],
  ['none in Japanese either', 'ja', 'help', 'We willService AgreementandPrivacy Policyhelp'],
  ['an empty end adds nothing', 'en', '', 'We will Service Agreement and Privacy Policy'],
])('the consent sentence has %s', (_, language, after, expected) => {
  jest.spyOn(i18n, 'getCurrentLanguage').mockReturnValue(language);
  // The sentence is rendered without a store or navigation, so this test covers the joining of the
  // texts and links alone.
  render(<ConsentText before="We will" after={after} />);
  expect(read(screen.toJSON())).toBe(expected);
});

describe('the first page', () => {
  // Created once for the whole group. `clearAllMocks` sets its count back to zero before each
  // test.
  const exit = jest.spyOn(DeviceManager, 'exitApp').mockImplementation(() => undefined);
  let pressBack: () => boolean;
  let isFocused = true;
  const navigation = {isFocused: () => isFocused, push: jest.fn(), navigate: jest.fn()};

  beforeEach(() => {
    jest.clearAllMocks();
    isFocused = true;
    // Keeps the listener instead of registering it. The returned function does nothing, because
    // there is no registration to remove.
    jest.spyOn(backButton, 'addBackListener').mockImplementation(listener => {
      pressBack = listener;
      return () => undefined;
    });
    const store = startStore();
    render(
      <Provider store={store}>
        <PrivacyServiceAgreementPage navigation={navigation as never} route={{} as never} />
      </Provider>,
    );
  });

  test('is left by the back button, which on a document above it only closes that', () => {
    fireEvent.press(screen.getByRole('link', {name: 'Privacy Policy'}));
    // Compares only the title, so the test does not depend on the other parameters of the
    // document.
    expect(navigation.push).toHaveBeenCalledWith(
      'WebviewPage',
      expect.objectContaining({title: 'Privacy Agreement'}),
    );
    // Simulates the document that covers the page. The listener then returns false and leaves the
    // press to others; with the focus back, it returns true and exits once.
    isFocused = false;
    expect([pressBack(), exit.mock.calls.length]).toEqual([false, 0]);
    isFocused = true;
    expect([pressBack(), exit.mock.calls.length]).toEqual([true, 1]);
  });

  test('asks again after a refusal, and a second one leaves the question open', async () => {
    fireEvent.press(screen.getByText('Disagree'));
    fireEvent.press(screen.getByText('If you still disagree'));
    expect(exit).toHaveBeenCalledTimes(1);
    // Refusing stores nothing, so the agreements still have to be shown at the next start.
    expect(await checkIsNeedShowProtocol4Local()).toBe(true);
  });

  test('lets everybody in who agrees, also when an outside SDK does not start', async () => {
    // The rejected start must not stop the navigation. The warning is silenced, because the page
    // logs this failure on purpose.
    jest.spyOn(DeviceManager, 'initThirdSDK').mockRejectedValue(new Error('no SDK'));
    jest.spyOn(console, 'warn').mockImplementation(() => undefined);
    fireEvent.press(screen.getByText('Agree and continue'));
    await waitFor(() => expect(navigation.navigate.mock.calls[0]?.[0]).toBe('LoginPage'));
    expect(await checkIsNeedShowProtocol4Local()).toBe(false);
  });
});
