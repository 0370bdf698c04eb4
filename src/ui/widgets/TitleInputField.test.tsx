/*
 * Toggles a password field by its eye button and reads the props of the text input after each
 * press.
 */
import {fireEvent, render, screen} from '@testing-library/react-native';
import {TitleInputField} from './TitleInputField';

test('the eye button shows a hidden password, and a second press hides it again', () => {
  render(<TitleInputField title="Password" value="x" secureTextEntry clearButtonMode="always" />);
  const field = screen.getByLabelText('Password');
  // The caller asks for a clear button with `always`, but a password field must end up with
  // `never`.
  expect(field.props).toMatchObject({secureTextEntry: true, clearButtonMode: 'never'});
  fireEvent.press(screen.getByRole('button', {name: 'Show password'}));
  expect(field.props.secureTextEntry).toBe(false);
  fireEvent.press(screen.getByRole('button', {name: 'Hide password'}));
  expect(field.props.secureTextEntry).toBe(true);
});
