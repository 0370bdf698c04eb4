/*
 * Checks whether a field gets the focus back after its form is disabled and enabled again. The spy
 * replaces the real focus: it reports `lastField` while the form becomes disabled, and then the
 * invalid field or nothing.
 */
import {NavigationContext} from '@react-navigation/native';
import {render} from '@testing-library/react-native';
import {TextInput} from 'react-native';
import {DisabledArea} from './DisabledArea';

const createField = () => ({focus: jest.fn()});

test.each([
  ['focuses the last used field again when the form is enabled after a save', true, undefined, 1],
  [
    'does not take the focus from an invalid field when the form is enabled after a save',
    true,
    createField(),
    0,
  ],
  ['does not focus a field after a save if the page is closing', false, undefined, 0],
])('%s', (_, isFocused, invalidField, times) => {
  const lastField = createField();
  const focusedInput = jest
    .spyOn(TextInput.State, 'currentlyFocusedInput')
    .mockReturnValue(lastField as never);
  const form = (isFrozen: boolean) => (
    <NavigationContext value={{isFocused: () => isFocused} as never}>
      <DisabledArea isDisabled={isFrozen}>{null}</DisabledArea>
    </NavigationContext>
  );
  const screen = render(form(false));
  screen.rerender(form(true));
  // Has to come between the two rerenders, so that disabling sees `lastField` focused and enabling
  // sees what has the focus after the save.
  focusedInput.mockReturnValue(invalidField as never);
  screen.rerender(form(false));
  expect(lastField.focus).toHaveBeenCalledTimes(times);
});
