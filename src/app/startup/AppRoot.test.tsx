import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {connectService} from '@/testing/testService';
import {AppRoot} from './AppRoot';

/** At first the agreement can only be read. */
const answer = (button: string, result: string) =>
  waitFor(
    () => {
      if (!screen.queryByText(result)) fireEvent.press(screen.getByText(button));
      screen.getByText(result);
    },
    {timeout: 20_000},
  );

test('an iPhone application, which cannot end itself, shows nobody anything after a second refusal', async () => {
  jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  connectService();
  render(<AppRoot />);
  await answer('Disagree', 'If you still disagree');
  fireEvent.press(screen.getByText('If you still disagree'));
  await screen.findByText(/You need to agree/);
  expect(screen.queryByRole('button')).toBeNull();
}, 30_000);

test('on a phone the first launch leads from the agreement to the choice of a region', async () => {
  // Every action is logged while the application is developed.
  jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  connectService();
  render(<AppRoot />);
  await answer('Agree and continue', 'Select a region');
}, 30_000);
