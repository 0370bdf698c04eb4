/*
 * Replays the events of a web view into `WebFrame` and counts the calls of `onLoadStart`. Each
 * case first loads a page to its end and then reports a second start, which counts as a new load
 * (2 calls in total) or as a move within the page (1 call).
 */
import {act, render, screen} from '@testing-library/react-native';
import {WebView} from 'react-native-webview';
import {isAndroid} from '@/theme/screen';
import {WebFrame} from './WebFrame';

// Only `isAndroid` is replaced. The component asks it at each reported start, so each case can
// choose its phone.
jest.mock('@/theme/screen', () => ({...jest.requireActual('@/theme/screen'), isAndroid: jest.fn()}));

const PAGE = 'https://a.example/page';

/** The events that the web view of each phone reports when a loaded page moves to another address. */
test.each([
  [
    'an iPhone',
    'an anchor in the same page',
    1,
    {url: `${PAGE}#part`, loading: false, navigationType: 'click'},
  ],
  [
    'an iPhone',
    'the same address by a reload',
    2,
    {url: `${PAGE}#part`, loading: false, navigationType: 'reload'},
  ],
  ['an iPhone', 'another page', 2, {url: 'https://a.example/next#part', loading: false}],
  [
    'Android',
    'an address that the page sets itself in the history',
    1,
    {url: 'https://a.example/next', loading: false},
  ],
  ['Android', 'another page', 2, {url: 'https://a.example/next', loading: true}],
])('on %s, loading a page and then moving to %s calls onLoadStart %i times', (phone, _, loads, next) => {
  jest.mocked(isAndroid).mockReturnValue(phone === 'Android');
  const onLoadStart = jest.fn();
  render(<WebFrame url={PAGE} onLoadStart={onLoadStart} />);
  const view = () => screen.UNSAFE_getAllByType(WebView).find(({props}) => props.source)!;
  const report = (name: 'onLoadStart' | 'onLoad', nativeEvent: object) =>
    act(() => view().props[name]({nativeEvent}));

  report('onLoadStart', {url: PAGE, loading: true, navigationType: 'other'});
  // This makes the component remember `PAGE`. Without it, the anchor case would compare with an
  // empty address and count 2 loads.
  report('onLoad', {url: PAGE, loading: false});
  report('onLoadStart', next);
  expect(onLoadStart).toHaveBeenCalledTimes(loads);
});
