/*
 * Freezes and unfreezes a form to see whether the field that was typed in is focused again. This
 * is expected once, and only if the page is focused and no other field has the focus by then.
 */
import {NavigationContext} from '@react-navigation/native';
import {render} from '@testing-library/react-native';
import {TextInput} from 'react-native';
import {FrozenArea} from './FrozenArea';

const field = () => ({focus: jest.fn()});

test.each([
  ['has the keyboard again after a refusal', true, undefined, 1],
  ['leaves it to the field that was found wrong', true, field(), 0],
  ['does not open it on a page that is closing', false, undefined, 0],
])('the field that was typed in %s', (_, isFocused, wrongField, times) => {
  const typedIn = field();
  const focused = jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(typedIn as never);
  const form = (isFrozen: boolean) => (
    <NavigationContext value={{isFocused: () => isFocused} as never}>
      <FrozenArea isFrozen={isFrozen}>{null}</FrozenArea>
    </NavigationContext>
  );
  const screen = render(form(false));
  screen.rerender(form(true));
  // Set before unfreezing: `undefined` means that no field has the focus, otherwise the wrong
  // field already has it.
  focused.mockReturnValue(wrongField as never);
  screen.rerender(form(false));
  expect(typedIn.focus).toHaveBeenCalledTimes(times);
});
