import {act, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import type {WebFrameProps} from '@/ui/web/webFrameProps';
import {WebPage} from './WebPage';

let frame: WebFrameProps;
jest.mock('@/ui/web/WebFrame', () => ({
  WebFrame: (props: WebFrameProps) => {
    frame = props;
    return null;
  },
}));

const fail = () => frame.onError?.('status 502');
const end = () => frame.onLoadEnd?.();

test.each([
  ['has not come yet', [], true],
  ['has failed', [fail, end], true],
  ['has come', [end], false],
  ['has come after a failure', [fail, end, end], false],
])('a page that brings its own header and %s', (_, events, hasHeader) => {
  render(<WebPage url="https://a.test" header={<Text>way back</Text>} />);
  for (const happen of events) act(() => happen());
  expect(!!screen.queryByText('way back')).toBe(hasHeader);
});
