import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Linking, StyleSheet} from 'react-native';
import {WebFrame} from '@/ui/web/WebFrame';
import {ModalNotice} from './ModalNotice';

const page = () => screen.UNSAFE_getByType(WebFrame).props;
const height = () => StyleSheet.flatten(page().style)?.height;

test('a formatted text gets the room that its page asks for, and none of it is taken away', () => {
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

test('a link in the text opens outside the dialog', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<ModalNotice visible richContent="<p>New</p>" />);
  act(() => page().onLinkPress?.({url: 'https://example.com/news', title: ''}));
  expect(openURL).toHaveBeenCalledWith('https://example.com/news');
});

test.each([
  ['Update', 'action'],
  ['Read more', 'sub action'],
  ['Close', 'close'],
])('"%s" hides the dialog first and then does its work', (label, expected) => {
  const calls: string[] = [];
  const note = (name: string) => () => void calls.push(name);
  render(
    <ModalNotice
      visible
      content="New"
      buttonName="Update"
      subButtonName="Read more"
      onClickAction={note('action')}
      onSubClickAction={note('sub action')}
      onClose={note('close')}
      onDismiss={note('hidden')}
    />,
  );
  fireEvent.press(screen.getByRole('button', {name: label}));
  expect(calls).toEqual(['hidden', expected]);
  expect(screen.queryByText('New')).toBeNull();
});
