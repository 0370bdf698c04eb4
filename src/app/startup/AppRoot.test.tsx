import {fireEvent, render, screen} from '@testing-library/react-native';
import {connectService} from '@/testing/testService';
import {AppRoot} from './AppRoot';
// Compiles this code before the tests begin. Otherwise, compiling it could exceed the timeout of the first test.
import '@/app/navigation/AppNavigator';

/** Waits until the button is enabled. The user can read the agreement before that. */
const pressButton = async (name: string) =>
  fireEvent.press(await screen.findByRole('button', {name, disabled: false}));

test('on an iPhone, a second refusal of the agreement leads to a page without buttons', async () => {
  jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  connectService();
  render(<AppRoot />);
  await pressButton('Disagree');
  fireEvent.press(screen.getByText('If you still disagree'));
  await screen.findByText(/You need to agree/);
  expect(screen.queryByRole('button')).toBeNull();
});

test('the region selection opens after the user has agreed, even if Android recreates the user interface', async () => {
  // In development, every action is logged.
  jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  connectService();
  render(<AppRoot />);
  await pressButton('Agree and continue');
  await screen.findByText('Select a region');

  // Android may recreate the user interface while the application is running.
  screen.unmount();
  render(<AppRoot />);
  await screen.findByText('Select a region');
  expect(screen.queryByRole('button', {name: 'Agree and continue'})).toBeNull();
});
