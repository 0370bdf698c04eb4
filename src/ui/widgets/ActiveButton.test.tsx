/*
 * Sets the two props against each other, because the button has to be disabled as soon as one of
 * them says so.
 */
import {fireEvent, render, screen} from '@testing-library/react-native';
import {ActiveButton} from './ActiveButton';

test('with `isActive={false}` the button ignores presses, even if `disabled` is false', () => {
  const press = jest.fn();
  render(<ActiveButton title="Next" isActive={false} disabled={false} onPress={press} />);
  fireEvent.press(screen.getByRole('button', {name: 'Next'}));
  expect(press).not.toHaveBeenCalled();
});
