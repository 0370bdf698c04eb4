import {fireEvent, render, screen} from '@testing-library/react-native';
import {connectService} from '@/testing/testService';
import {AppRoot} from './AppRoot';

test('on a phone the first launch leads from the agreement to the choice of a region', async () => {
  // Every action is logged while the application is developed.
  jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  connectService();
  render(<AppRoot />);
  fireEvent.press(await screen.findByRole('button', {name: 'Agree and continue'}, {timeout: 10_000}));
  await screen.findByText('Select a region', {}, {timeout: 10_000});
}, 30_000);
