import {fireEvent, render} from '@testing-library/react-native';
import {ChoiceList} from './ChoiceList';

// The list draws its further rows a little later.
jest.useFakeTimers();

const options = ['a', 'b', 'c', 'd', 'e'];

test.each([
  ['one choice takes the place of another', {selectedOptions: [1]}, 'd', [3]],
  ['a chosen row stays chosen', {selectedOptions: [3]}, 'd', undefined],
  ['unless it can be taken back', {selectedOptions: [3], unchoosedAble: true}, 'd', []],
  ['the oldest choice goes first', {selectedOptions: [0, 1], maxSelectedOptions: 2}, 'e', [1, 4]],
  ['without a limit all stay', {selectedOptions: [0, 1], maxSelectedOptions: 0}, 'e', [0, 1, 4]],
  ['a disabled list takes no taps', {disabled: true}, 'a', undefined],
])('%s', (_, props, pressed, reported) => {
  const onSelection = jest.fn();
  const screen = render(<ChoiceList options={options} onSelection={onSelection} {...props} />);
  fireEvent.press(screen.getByText(pressed));
  expect(onSelection.mock.calls).toEqual(reported ? [[reported]] : []);
});

test('takes over other choices of its owner, but not the same ones again', () => {
  const list = (selectedOptions: number[]) => (
    <ChoiceList options={options} selectedOptions={selectedOptions} />
  );
  const screen = render(list([0]));
  const chosen = () => screen.getAllByRole('radio').findIndex(row => row.props.accessibilityState.checked);
  fireEvent.press(screen.getByText('c'));
  screen.rerender(list([0]));
  expect(chosen()).toBe(2);
  screen.rerender(list([1]));
  expect(chosen()).toBe(1);
});
