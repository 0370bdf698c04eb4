import {fireEvent, render, screen} from '@testing-library/react-native';
import {connectService} from '@/testing/testService';
import {AppRoot} from './AppRoot';

/** The agreement can be read before it can be answered. */
const answer = async (name: string) =>
  fireEvent.press(await screen.findByRole('button', {name, disabled: false}, {timeout: 10_000}));

test('an iPhone application, which cannot end itself, shows nobody anything after a second refusal', async () => {
  jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  connectService();
  render(<AppRoot />);
  await answer('Disagree');
  fireEvent.press(screen.getByText('If you still disagree'));
  await screen.findByText(/You need to agree/);
  expect(screen.queryByRole('button')).toBeNull();
}, 30_000);

test('on a phone the first launch leads from the agreement to the choice of a region', async () => {
  // Every action is logged while the application is developed.
  jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  connectService();
  render(<AppRoot />);
  await answer('Agree and continue');
  await screen.findByText('Select a region', {}, {timeout: 10_000});
}, 30_000);
