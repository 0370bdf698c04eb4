/*
 * Drives the row through simulated pan gestures and looks for its button as a screen reader would,
 * so a covered button counts as absent.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {type PanGesture, State} from 'react-native-gesture-handler';
import {fireGestureHandler, getByGestureTestId} from 'react-native-gesture-handler/jest-utils';
import {SubText} from '@/ui/text/SubText';
import {SwipeToRemoveRow} from './SwipeToRemoveRow';

/**
 * Looks the gesture up for each swipe, because every render builds a new one that closes over the
 * current `isOpen`.
 */
const swipe = (translationX: number) =>
  act(() =>
    fireGestureHandler<PanGesture>(getByGestureTestId('4101'), [
      {state: State.BEGAN},
      {state: State.ACTIVE},
      {translationX},
      {state: State.END, translationX},
    ]),
  );
const button = () => screen.queryByRole('button', {name: '4101: Remove'});

test('a list row can be removed with the button that a wide swipe uncovers, or with a screen reader action', () => {
  const onRemove = jest.fn();
  render(
    <SwipeToRemoveRow name="4101" onRemove={onRemove}>
      <SubText>Inverter</SubText>
    </SwipeToRemoveRow>,
  );
  swipe(-20);
  expect(button()).toBeNull();
  // The shift is limited to the width of the button, which is past half of it, so the row stays
  // open. The press then closes it before calling `onRemove`.
  swipe(-200);
  fireEvent.press(button()!);
  expect(onRemove).toHaveBeenCalledTimes(1);
  swipe(60);
  expect(button()).toBeNull();

  fireEvent(screen.getByText('Inverter'), 'accessibilityAction', {nativeEvent: {actionName: 'remove'}});
  expect(onRemove).toHaveBeenCalledTimes(2);
});
