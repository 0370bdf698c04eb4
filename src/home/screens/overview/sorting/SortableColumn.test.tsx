/*
 * Drives `SortableColumn` through simulated gestures and accessibility actions, and checks the ids
 * that reach `onSort`. No layout events are fired, so the positions come from the `height`
 * estimates in `items`.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {State, type PanGesture} from 'react-native-gesture-handler';
import {fireGestureHandler, getByGestureTestId} from 'react-native-gesture-handler/jest-utils';
import {SortableColumn} from './SortableColumn';

const items = [
  {id: '1', title: 'low', height: 100, content: null},
  {id: '2', title: 'high', height: 300, content: null},
  {id: '3', title: 'middle', height: 200, content: null},
];

test('passes the new order to `onSort` when an item is dragged by finger, or moved by a screen reader', () => {
  const onSort = jest.fn();
  render(<SortableColumn items={items} onSort={onSort} />);
  act(() =>
    fireGestureHandler<PanGesture>(getByGestureTestId('low'), [
      {state: State.BEGAN, absoluteY: 50},
      {state: State.ACTIVE, absoluteY: 50},
      {absoluteY: 450},
      {state: State.END, absoluteY: 450},
    ]),
  );
  // The finger moves 400 down, so "low" drops at 400: below the middle of "high", above that of
  // "middle".
  expect(onSort).toHaveBeenLastCalledWith(['2', '1', '3']);

  // `items` has not changed, so this step starts from 1, 2, 3 again.
  fireEvent(screen.getByLabelText('middle'), 'accessibilityAction', {nativeEvent: {actionName: 'decrement'}});
  expect(onSort).toHaveBeenLastCalledWith(['1', '3', '2']);
});
