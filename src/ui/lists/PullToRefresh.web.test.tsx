/*
 * Checks the button of the browser variant, with the pull detection replaced by a stub.
 */
import {fireEvent, render} from '@testing-library/react-native';
import {PullToRefresh} from './PullToRefresh.web';

// The stub returns a function because the effect uses the result as its cleanup.
jest.mock('./watchPull.web', () => ({watchPull: () => () => undefined}));

test('the refresh button stays enabled while the list loads, but a press does not load it again', () => {
  const onRefresh = jest.fn();
  const screen = render(<PullToRefresh refreshing={false} onRefresh={onRefresh} />);
  fireEvent.press(screen.getByRole('button', {name: 'Refresh'}));
  screen.rerender(<PullToRefresh refreshing onRefresh={onRefresh} />);
  // `disabled: false` matters, as a press on a disabled button would also leave the count at 1.
  const button = screen.getByRole('button', {name: 'Refresh', busy: true, disabled: false});
  fireEvent.press(button);
  expect(onRefresh).toHaveBeenCalledTimes(1);
});
