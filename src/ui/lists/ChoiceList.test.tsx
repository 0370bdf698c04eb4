/*
 * Presses rows of a rendered `ChoiceList` and checks the indices it reports and the row it marks
 * as selected.
 */
import {fireEvent, render} from '@testing-library/react-native';
import {ChoiceList} from './ChoiceList';

// `FlatList` renders its further rows by a timer.
jest.useFakeTimers();

const options = ['a', 'b', 'c', 'd', 'e'];

// Each case has a description, the props, the text of the pressed row and the indices that
// `onSelection` should receive. `undefined` means that it must not be called, whereas `[]` means a
// call with an empty selection.
test.each([
  ['a press on another row replaces the selected one', {selectedOptions: [1]}, 'd', [3]],
  ['a press on the selected row leaves it selected', {selectedOptions: [3]}, 'd', undefined],
  [
    'a press on the selected row deselects it with `unchoosedAble`',
    {selectedOptions: [3], unchoosedAble: true},
    'd',
    [],
  ],
  [
    'a row beyond the limit replaces the one that was selected first',
    {selectedOptions: [0, 1], maxSelectedOptions: 2},
    'e',
    [1, 4],
  ],
  [
    'a press on another row keeps the selected ones if there is no limit',
    {selectedOptions: [0, 1], maxSelectedOptions: 0},
    'e',
    [0, 1, 4],
  ],
  ['a disabled list ignores presses', {disabled: true}, 'a', undefined],
])('in a selection list, %s', (_, props, pressed, expected) => {
  const onSelection = jest.fn();
  const screen = render(<ChoiceList options={options} onSelection={onSelection} {...props} />);
  fireEvent.press(screen.getByText(pressed));
  expect(onSelection.mock.calls).toEqual(expected ? [[expected]] : []);
});

test('a selection list keeps the selection of the user until the value of `selectedOptions` changes', () => {
  const list = (selectedOptions: number[]) => (
    <ChoiceList options={options} selectedOptions={selectedOptions} />
  );
  const screen = render(list([0]));
  const getSelectedIndex = () =>
    screen.getAllByRole('radio').findIndex(row => row.props.accessibilityState.checked);
  fireEvent.press(screen.getByText('c'));
  // This array is new but has the same content, so row 2, which the user pressed, must stay
  // selected. The later `[1]` differs in content and replaces it.
  screen.rerender(list([0]));
  expect(getSelectedIndex()).toBe(2);
  screen.rerender(list([1]));
  expect(getSelectedIndex()).toBe(1);
});
