import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Linking, StyleSheet} from 'react-native';
import {WebFrame} from '@/ui/web/WebFrame';
import {ModalNotice} from './ModalNotice';

const page = () => screen.UNSAFE_getByType(WebFrame).props;
const height = () => StyleSheet.flatten(page().style)?.height;

test('an announcement grows to the height that its web page reports, but never shrinks', () => {
  render(<ModalNotice visible title="News" richContent="<p>New</p>" />);
  const heights = [
    {type: 'setHeight', payload: {height: 48, scrollHeight: 300}},
    {type: 'setHeight', payload: {height: 200, scrollHeight: 200}},
    {type: 'other', payload: {scrollHeight: 900}},
    {type: 'setHeight', payload: {height: 'tall'}},
    {type: 'setHeight'},
    null,
    'no record',
  ].map(message => {
    act(() => page().onMessage?.(JSON.stringify(message)));
    return height();
  });
  act(() => page().onMessage?.('not JSON'));
  expect([...heights, height()]).toEqual(Array(8).fill(300));
});

test('a link in an announcement opens in the browser', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<ModalNotice visible richContent="<p>New</p>" />);
  act(() => page().onLinkPress?.({url: 'https://example.com/news', title: ''}));
  expect(openURL).toHaveBeenCalledWith('https://example.com/news');
});

test.each([
  ['Update', 'action'],
  ['Read more', 'sub action'],
  ['Close', 'close'],
])('the button "%s" hides the dialog before it calls its handler', (label, expected) => {
  const calls: string[] = [];
  const record = (name: string) => () => void calls.push(name);
  render(
    <ModalNotice
      visible
      content="New"
      buttonName="Update"
      subButtonName="Read more"
      onClickAction={record('action')}
      onSubClickAction={record('sub action')}
      onClose={record('close')}
      onDismiss={record('hidden')}
    />,
  );
  fireEvent.press(screen.getByRole('button', {name: label}));
  expect(calls).toEqual(['hidden', expected]);
  expect(screen.queryByText('New')).toBeNull();
});
