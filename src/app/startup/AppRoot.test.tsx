import {fireEvent, render, screen} from '@testing-library/react-native';
import {connectService} from '@/testing/testService';
import {AppRoot} from './AppRoot';
// Read ahead: on a machine that has never seen the code this takes longer than a test waits for a page.
import '@/app/navigation/AppNavigator';

/** The agreement can be read before it can be answered. */
const answer = async (name: string) =>
  fireEvent.press(await screen.findByRole('button', {name, disabled: false}));

test('an iPhone application, which cannot end itself, shows nobody anything after a second refusal', async () => {
  jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  connectService();
  render(<AppRoot />);
  await answer('Disagree');
  fireEvent.press(screen.getByText('If you still disagree'));
  await screen.findByText(/You need to agree/);
  expect(screen.queryByRole('button')).toBeNull();
});

test('on a phone the first launch leads from the agreement to the choice of a region', async () => {
  // Every action is logged while the application is developed.
  jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  connectService();
  render(<AppRoot />);
  await answer('Agree and continue');
  await screen.findByText('Select a region');

  // Android may draw a running application anew.
  screen.unmount();
  render(<AppRoot />);
  await screen.findByText('Select a region');
  expect(screen.queryByRole('button', {name: 'Agree and continue'})).toBeNull();
});
