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
  goBack.mockClear();
  await saveToken({access_token: 'abc', token_type: 'bearer'});
  await changeLanguage('zh');
  const navigation = {isFocused: () => true, goBack};
  render(<KnowledgeLibraryPage {...({navigation, route: {}} as any)} />);
  await act(async () => {});
});

test('the knowledge base gets the language by its own name, and who is signed in', () => {
  expect(frame.url).toMatch(/\/knowledge\?locale=zh-cn&token=abc$/);
});

test.each([
  [
    'its own word that there is nowhere else to go',
    '{"type":"backPage","payload":{"isCanBack":true}}',
    true,
    1,
  ],
  ['the same from another page', '{"type":"backPage","payload":{"isCanBack":true}}', false, 0],
  ['its word that it has gone back itself', '{"type":"backPage","payload":{"isCanBack":false}}', true, 0],
  ['something else', 'null', true, 0],
])('%s closes the page or not', (_, message, isFromUrl, times) => {
  frame.onMessage?.(message, isFromUrl);
  expect(goBack).toHaveBeenCalledTimes(times);
});
