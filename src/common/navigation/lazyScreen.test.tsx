/*
 * Runs a lazily loaded screen through a rejected load, the automatic retry on a fake clock and a
 * second opening.
 */
import {act, render} from '@testing-library/react-native';
import {Text} from 'react-native';
import {lazyScreen} from './lazyScreen';

const Plant = ({name}: {name: string}) => <Text>{name}</Text>;

test('the code of a screen is loaded again 3 seconds after a failure, but not when the screen reopens', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  const load = jest.fn(async () => Plant).mockRejectedValueOnce(new Error('no network'));
  const PlantScreen = lazyScreen(load)();

  const first = render(<PlantScreen name="Roof" />);
  await act(async () => undefined);
  expect(first.getByText('Loading failed. Click to try again')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(first.getByText('Roof')).toBeTruthy();

  expect(render(<PlantScreen name="Barn" />).getByText('Barn')).toBeTruthy();
  // One rejected call and one retry. "Barn" appears without a third call because the loaded page
  // outlives the first screen.
  expect(load).toHaveBeenCalledTimes(2);
});
