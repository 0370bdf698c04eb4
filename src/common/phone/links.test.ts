import {Linking} from 'react-native';
import {getManualUrlByLocal} from '@/foundation/config/documents';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {openLink} from './links';

const openURL = jest.spyOn(Linking, 'openURL');
const push = jest.fn();
const show = jest.fn();
beforeEach(() => {
  jest.clearAllMocks();
  openURL.mockResolvedValue(true);
  toastHostRef.current = {show};
});

const page = 'https://vantrelo.test/news';

test.each([
  ['a page', page, false, {browser: 1, inside: 0, toasts: 0}],
  ['a page, given a navigator', page, true, {browser: 0, inside: 1, toasts: 0}],
  ['a shared document, given a navigator', getManualUrlByLocal(), true, {browser: 1, inside: 0, toasts: 0}],
  ['a link to another application', 'intent://pay#Intent;end', false, {browser: 0, inside: 0, toasts: 1}],
  ['a script', 'javascript:alert(1)//http://a.b', false, {browser: 0, inside: 0, toasts: 1}],
])('%s opens in the right place or not at all', async (_, url, hasNavigator, {browser, inside, toasts}) => {
  expect(await openLink({url, navigation: hasNavigator ? {push} : undefined})).toBe(toasts === 0);
  expect(openURL).toHaveBeenCalledTimes(browser);
  expect(push).toHaveBeenCalledTimes(inside);
  expect(show).toHaveBeenCalledTimes(toasts);
});

test('without a browser a shared document opens inside, and a page not at all', async () => {
  openURL.mockRejectedValue(new Error('No activity found'));
  expect(await openLink({url: getManualUrlByLocal(), navigation: {push}})).toBe(true);
  expect(push).toHaveBeenCalledWith('WebviewPage', expect.objectContaining({url: getManualUrlByLocal()}));
  expect(await openLink({url: page})).toBe(false);
  expect(show).toHaveBeenCalled();
});
