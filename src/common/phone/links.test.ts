/*
 * Checks where `openLink` sends a link by counting the calls to three replaced outlets: the system
 * browser, the navigator and the toast host. Each row of the table expects exactly one of them to
 * be used.
 */
import {Linking} from 'react-native';
import {getManualUrlByLocal} from '@/foundation/config/documents';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {openLink} from './links';

const openURL = jest.spyOn(Linking, 'openURL');
const push = jest.fn();
const show = jest.fn();
// Clearing removes the recorded calls but keeps the implementations, so the successful result of
// `openURL` is set again for each test.
beforeEach(() => {
  jest.clearAllMocks();
  openURL.mockResolvedValue(true);
  toastHostRef.current = {show};
});

const page = 'https://vantrelo.test/news';

test.each([
  ['opens a web page in the browser', page, false, {browser: 1, inside: 0, toasts: 0}],
  [
    'opens a web page in the application if it receives a navigator',
    page,
    true,
    {browser: 0, inside: 1, toasts: 0},
  ],
  [
    'opens a shared document in the browser even if it receives a navigator',
    getManualUrlByLocal(),
    true,
    {browser: 1, inside: 0, toasts: 0},
  ],
  [
    'shows a message for a link to another application',
    'intent://pay#Intent;end',
    false,
    {browser: 0, inside: 0, toasts: 1},
  ],
  [
    'shows a message for a script',
    'javascript:alert(1)//http://a.b',
    false,
    {browser: 0, inside: 0, toasts: 1},
  ],
])('openLink %s', async (_, url, hasNavigator, {browser, inside, toasts}) => {
  // The toast is the one outcome that counts as a failure, so the expected result follows from its
  // count.
  expect(await openLink({url, navigation: hasNavigator ? {push} : undefined})).toBe(toasts === 0);
  expect(openURL).toHaveBeenCalledTimes(browser);
  expect(push).toHaveBeenCalledTimes(inside);
  expect(show).toHaveBeenCalledTimes(toasts);
});

// The shared document tries the browser first even with a navigator, so its rejection is what
// leads to `push` here.
test('if there is no browser, openLink shows the page in the application, or a message without a navigator', async () => {
  openURL.mockRejectedValue(new Error('No activity found'));
  expect(await openLink({url: getManualUrlByLocal(), navigation: {push}})).toBe(true);
  expect(push).toHaveBeenCalledWith('WebviewPage', expect.objectContaining({url: getManualUrlByLocal()}));
  expect(await openLink({url: page})).toBe(false);
  expect(show).toHaveBeenCalled();
});
