/*
 * Replaces the web view with a stub that stores its props, so that each case can fire the load
 * events by hand and then check whether the header is still shown.
 */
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

// A failed load also ends: the first `end` after `fail` keeps the header and clears the failure,
// so only the second hides it.
test.each([
  ['visible while the web page is loading', [], true],
  ['visible if the web page could not be loaded', [fail, end], true],
  ['hidden after the web page has loaded', [end], false],
  ['hidden after the web page has loaded at the second attempt', [fail, end, end], false],
])('the header of the screen is %s', (_, events, hasHeader) => {
  render(<WebPage url="https://a.test" header={<Text>header</Text>} />);
  for (const event of events) act(() => event());
  expect(!!screen.queryByText('header')).toBe(hasHeader);
});
