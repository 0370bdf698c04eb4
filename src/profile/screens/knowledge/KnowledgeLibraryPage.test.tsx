/*
 * Tests the page without a real web view. A mock of `WebFrame` keeps the props it receives,
 * through which the tests read the URL and send messages as the web page would.
 */
import {act, render} from '@testing-library/react-native';
import {changeLanguage} from '@/foundation/i18n/i18n';
import {saveToken} from '@/foundation/storage/tokens';
import type {WebFrameProps} from '@/ui/web/webFrameProps';
import {KnowledgeLibraryPage} from './KnowledgeLibraryPage';

let frame: WebFrameProps;
jest.mock('@/ui/web/WebFrame', () => ({
  WebFrame: (props: WebFrameProps) => {
    frame = props;
    return null;
  },
}));

const goBack = jest.fn();
beforeEach(async () => {
  // All tests share this mock, so calls from the previous test would otherwise be counted.
  goBack.mockClear();
  await saveToken({access_token: 'abc', token_type: 'bearer'});
  await changeLanguage('zh');
  // The page ignores requests to close unless it is focused, so `isFocused` has to return true
  // here.
  const navigation = {isFocused: () => true, goBack};
  render(<KnowledgeLibraryPage {...({navigation, route: {}} as any)} />);
  // The URL is put together asynchronously. This lets the pending promises finish, so `frame` has
  // it before a test starts.
  await act(async () => {});
});

test('opens the knowledge base with the language and the token of the user', () => {
  expect(frame.url).toMatch(/\/knowledge\?locale=zh-cn&token=abc$/);
});

// Each case gives the title, the raw message, whether it came from the page's own URL, and the
// expected number of calls to `goBack`.
test.each([
  [
    'closes the screen if the knowledge base cannot go back any further',
    '{"type":"backPage","payload":{"isCanBack":true}}',
    true,
    1,
  ],
  ['ignores messages from other websites', '{"type":"backPage","payload":{"isCanBack":true}}', false, 0],
  [
    'keeps the screen open if the knowledge base has gone back itself',
    '{"type":"backPage","payload":{"isCanBack":false}}',
    true,
    0,
  ],
  ['ignores messages that are not about going back', 'null', true, 0],
])('%s', (_, message, isFromUrl, times) => {
  frame.onMessage?.(message, isFromUrl);
  expect(goBack).toHaveBeenCalledTimes(times);
});
