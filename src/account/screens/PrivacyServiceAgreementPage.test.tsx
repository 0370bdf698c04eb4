/*
 * Tests the consent sentence by itself, then the whole agreements page with a real store provider
 * around it. The page tests replace the edges of the application: the native exit, the
 * registration of the back button and the navigation object. `beforeEach` renders a new page for
 * each of them and captures its back listener in `pressBack`, which a test can then call like a
 * key press.
 */
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import * as i18n from '@/foundation/i18n/i18n';
import * as backButton from '@/foundation/platform/backButton';
import {DeviceManager} from '@/foundation/platform/nativeModules';
import {checkIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {createTestStore} from '@/testing/testStore';
import {ConsentText} from './ConsentText';
import {PrivacyServiceAgreementPage} from './PrivacyServiceAgreementPage';

/** Returns the text of a node, including that of its links. */
const getText = (node: any): string =>
  typeof node === 'string' ? node : (node?.children ?? []).map(getText).join('');

// Each row holds the end of its title, the language, the text after the links and the whole
// expected sentence. The words stay English in the Chinese and Japanese rows, because these check
// only the spacing.
test.each([
  [
    'one space between its parts',
    'en',
    'will help',
    'We will Service Agreement and Privacy Policy will help',
  ],
  [
    'no space before a comma',
    'en',
    ', which help',
    'We will Service Agreement and Privacy Policy, which help',
  ],
  ['no spaces in Chinese', 'zh', 'help', 'We willService AgreementandPrivacy Policyhelp'],
  ['no spaces in Japanese', 'ja', 'help', 'We willService AgreementandPrivacy Policyhelp'],
  [
    'no space at the end if nothing follows the last link',
    'en',
    '',
    'We will Service Agreement and Privacy Policy',
  ],
])('the consent sentence has %s', (_, language, after, expected) => {
  // Replaces only the language code that is returned, not the texts, and has to come before the
  // rendering that reads it.
  jest.spyOn(i18n, 'getCurrentLanguage').mockReturnValue(language);
  render(<ConsentText before="We will" after={after} />);
  expect(getText(screen.toJSON())).toBe(expected);
});

// `exit` is a stub, so a test can count the attempts to close the application without ending
// anything. `clearAllMocks` resets its calls but keeps the stub in place.
describe('the page with the agreements', () => {
  const exit = jest.spyOn(DeviceManager, 'exitApp').mockImplementation(() => undefined);
  // Calls the listener that was registered last. It returns true if the page has handled the
  // press.
  let pressBack: () => boolean;
  let isFocused = true;
  // `isFocused` is a function that reads the variable on each call, so a test can change the focus
  // after the page has been rendered.
  const navigation = {isFocused: () => isFocused, push: jest.fn(), navigate: jest.fn()};

  beforeEach(() => {
    jest.clearAllMocks();
    isFocused = true;
    // Has to be in place before `render`, or the listener of the page would not reach `pressBack`.
    jest.spyOn(backButton, 'addBackButtonListener').mockImplementation(listener => {
      pressBack = listener;
      return () => undefined;
    });
    const store = createTestStore();
    render(
      <Provider store={store}>
        <PrivacyServiceAgreementPage navigation={navigation as never} route={{} as never} />
      </Provider>,
    );
  });

  test('closes the application with the back button, but not while a document is open above it', () => {
    fireEvent.press(screen.getByRole('link', {name: 'Privacy Policy'}));
    expect(navigation.push).toHaveBeenCalledWith(
      'WebviewPage',
      expect.objectContaining({title: 'Privacy Agreement'}),
    );
    isFocused = false;
    // The elements of the array are evaluated from left to right, so the number of calls already
    // includes this press.
    expect([pressBack(), exit.mock.calls.length]).toEqual([false, 0]);
    isFocused = true;
    expect([pressBack(), exit.mock.calls.length]).toEqual([true, 1]);
  });

  test('prompts the user again after "Disagree", and closes the application if the user still disagrees', async () => {
    fireEvent.press(screen.getByText('Disagree'));
    // Finding this text also proves that the second prompt is open. One exit call in total means
    // that the first refusal closed nothing.
    fireEvent.press(screen.getByText('If you still disagree'));
    expect(exit).toHaveBeenCalledTimes(1);
    expect(await checkIsNeedShowProtocol4Local()).toBe(true);
  });

  test('opens the sign-in page after "Agree and continue", even if a third-party SDK does not start', async () => {
    jest.spyOn(DeviceManager, 'initThirdSDK').mockRejectedValue(new Error('no SDK'));
    jest.spyOn(console, 'warn').mockImplementation(() => undefined);
    fireEvent.press(screen.getByText('Agree and continue'));
    // The page navigates only after two awaited steps, hence the wait. The optional chaining
    // yields undefined until the first call, so the check is repeated instead of throwing.
    await waitFor(() => expect(navigation.navigate.mock.calls[0]?.[0]).toBe('LoginPage'));
    expect(await checkIsNeedShowProtocol4Local()).toBe(false);
  });
});
