/*
 * Checks the text fields and the search bar through what a user or a parent component can observe:
 * rendered props, labels, buttons and handler calls. Each test renders its own component and then
 * either fires events at it or renders it again with other props. Between these steps the element
 * is looked up anew, so the assertions see the latest render.
 */
import {act, fireEvent, render} from '@testing-library/react-native';
import {createRef} from 'react';
import {StyleSheet} from 'react-native';
import {DecorationInput} from '@/ui/unused/DecorationInput';
import {TipDecorationInput} from '@/ui/unused/TipDecorationInput';
import {SearchBar} from './SearchBar';
import {SectionTextInput} from './SectionTextInput';
import {SubTextInput, type SubTextInputHandle} from './SubTextInput';

// The prop is passed as `while-editing` on purpose: the component has to override even an explicit
// wish of its caller when the text is secure.
test('`DecorationInput` never shows the clear button of an iPhone for a password', () => {
  const screen = render(
    <DecorationInput placeholder="field" secureTextEntry clearButtonMode="while-editing" />,
  );
  expect(screen.getByPlaceholderText('field').props.clearButtonMode).toBe('never');
});

// The first render leaves `nessary` out, which shows that a field counts as required by default.
test('`TipDecorationInput` has a star only if the field is required', () => {
  const screen = render(<TipDecorationInput tip="Email" />);
  expect(screen.getByText('*')).toBeTruthy();
  screen.rerender(<TipDecorationInput tip="Email" nessary={false} />);
  expect(screen.queryByText('*')).toBeNull();
});

test('`SectionTextInput` aligns its text to the right, unless `inputStyle` sets another alignment', () => {
  const screen = render(<SectionTextInput placeholder="field" />);
  // A function, because the style has to be read again after `rerender`. Flattening merges nested
  // styles, and the later one wins, as on the screen.
  const getAlignment = () => StyleSheet.flatten(screen.getByPlaceholderText('field').props.style).textAlign;
  expect(getAlignment()).toBe('right');
  screen.rerender(<SectionTextInput placeholder="field" inputStyle={{textAlign: 'left'}} />);
  expect(getAlignment()).toBe('left');
});

test('`SubTextInput` shows the text that `regexpFunc` returns, and passes it to its handlers', () => {
  const ref = createRef<SubTextInputHandle>();
  const onValueChange = jest.fn();
  const onChangeText = jest.fn();
  // Turns '1a2b' into '12', so a handler that got the raw text would fail the assertion.
  const removeNonDigits = (text: string) => text.replace(/\D/g, '');
  const screen = render(
    <SubTextInput ref={ref} testID="field" regexpFunc={removeNonDigits} {...{onValueChange, onChangeText}} />,
  );
  fireEvent.changeText(screen.getByTestId('field'), '1a2b');
  expect(screen.getByTestId('field').props.value).toBe('12');
  expect(onValueChange).toHaveBeenLastCalledWith('12');

  // `clear` is called from outside an event, so `act` makes React apply the update before the
  // assertions read the value.
  act(() => ref.current?.clear());
  expect(ref.current?.getValue()).toBe('');
  expect(onValueChange).toHaveBeenLastCalledWith('');
  expect(onChangeText).toHaveBeenLastCalledWith('');
});

// Rendering again with the same 'a' must keep 'typed', or any render of the parent would wipe out
// the user's entry. Only the change from 'a' to 'b' replaces it.
test('`SubTextInput` replaces the typed text only if the `value` prop has changed', () => {
  const screen = render(<SubTextInput testID="field" value="a" />);
  fireEvent.changeText(screen.getByTestId('field'), 'typed');
  screen.rerender(<SubTextInput testID="field" value="a" />);
  expect(screen.getByTestId('field').props.value).toBe('typed');
  screen.rerender(<SubTextInput testID="field" value="b" />);
  expect(screen.getByTestId('field').props.value).toBe('b');
});

// Each row holds the end of the test's name, the props and the expected button labels. The order
// of the labels counts, since whole arrays are compared: the password button comes before the
// clear button.
test.each([
  ['no clear and password buttons without `editable`', {clearIcon: true, eyeIcon: true}, []],
  [
    'clear and password buttons with `editable`',
    {clearIcon: true, eyeIcon: true, editable: true},
    ['Hide password', 'Clear'],
  ],
  ['a clear button with `statusIcon`, even without `editable`', {statusIcon: true}, ['Clear']],
])('`SubTextInput` has %s', (_, props, expected) => {
  const buttons = render(<SubTextInput {...props} />).queryAllByRole('button');
  expect(buttons.map(button => button.props.accessibilityLabel)).toEqual(expected);
});

test('`SubTextInput` shows the hidden text after a press on "Show password"', () => {
  // `hidePassword` makes the field start with its text hidden, so the button is labelled 'Show
  // password' here, not 'Hide password' as in the table above.
  const screen = render(<SubTextInput testID="field" hidePassword eyeIcon editable />);
  fireEvent.press(screen.getByLabelText('Show password'));
  expect(screen.getByTestId('field').props.secureTextEntry).toBe(false);
});

/**
 * Returns new mocks for each test, so that call counts start at zero.
 */
const createSearchHandlers = () => ({onSearch: jest.fn(), onClear: jest.fn(), onChangeText: jest.fn()});

test('`SearchBar` searches for the current keyword if an empty text is submitted', () => {
  const handlers = createSearchHandlers();
  const screen = render(<SearchBar searchKey="north" placeholder="field" {...handlers} />);
  // The event carries an empty text although `searchKey` is 'north', so the keyword can only come
  // from the component itself.
  fireEvent(screen.getByPlaceholderText('field'), 'submitEditing', {nativeEvent: {text: ''}});
  expect(handlers.onSearch).toHaveBeenCalledWith('north');
});

test('the button of `SearchBar` starts the search, or cancels it if there is no keyword', () => {
  const handlers = createSearchHandlers();
  const screen = render(<SearchBar placeholder="field" rightText="Go" cancelText="Leave" {...handlers} />);
  fireEvent.changeText(screen.getByPlaceholderText('field'), 'roof');
  fireEvent.press(screen.getByText('Go'));
  expect(handlers.onSearch).toHaveBeenCalledWith('roof');

  // Clearing empties the keyword, which turns the button from 'Go' into 'Leave'. Looking it up by
  // its new text checks that change too. Both the clear icon and the cancel button report to
  // `onClear`, hence one call and then two.
  fireEvent.press(screen.getByLabelText('Clear'));
  expect(handlers.onClear).toHaveBeenCalledTimes(1);
  expect(handlers.onChangeText).toHaveBeenLastCalledWith('');
  fireEvent.press(screen.getByText('Leave'));
  expect(handlers.onClear).toHaveBeenCalledTimes(2);
});
