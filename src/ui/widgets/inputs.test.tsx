/** The text fields of forms and of the search. */
import {act, fireEvent, render} from '@testing-library/react-native';
import {createRef} from 'react';
import {StyleSheet} from 'react-native';
import {DecorationInput} from '@/ui/unused/DecorationInput';
import {TipDecorationInput} from '@/ui/unused/TipDecorationInput';
import {SearchBar} from './SearchBar';
import {SectionTextInput} from './SectionTextInput';
import {SubTextInput, type SubTextInputHandle} from './SubTextInput';

test('a secret text has no clear button of the platform', () => {
  const screen = render(
    <DecorationInput placeholder="field" secureTextEntry clearButtonMode="while-editing" />,
  );
  expect(screen.getByPlaceholderText('field').props.clearButtonMode).toBe('never');
});

test('only a field that has to be filled has a star', () => {
  const screen = render(<TipDecorationInput tip="Email" />);
  expect(screen.getByText('*')).toBeTruthy();
  screen.rerender(<TipDecorationInput tip="Email" nessary={false} />);
  expect(screen.queryByText('*')).toBeNull();
});

test('the text of a section stands on the right unless its style says otherwise', () => {
  const screen = render(<SectionTextInput placeholder="field" />);
  const alignment = () => StyleSheet.flatten(screen.getByPlaceholderText('field').props.style).textAlign;
  expect(alignment()).toBe('right');
  screen.rerender(<SectionTextInput placeholder="field" inputStyle={{textAlign: 'left'}} />);
  expect(alignment()).toBe('left');
});

describe('SubTextInput', () => {
  test('shows and reports what its filter lets through, and can be steered', () => {
    const ref = createRef<SubTextInputHandle>();
    const onValueChange = jest.fn();
    const onChangeText = jest.fn();
    const digits = (text: string) => text.replace(/\D/g, '');
    const screen = render(
      <SubTextInput ref={ref} testID="field" regexpFunc={digits} {...{onValueChange, onChangeText}} />,
    );
    fireEvent.changeText(screen.getByTestId('field'), '1a2b');
    expect(screen.getByTestId('field').props.value).toBe('12');
    expect(onValueChange).toHaveBeenLastCalledWith('12');

    act(() => ref.current?.clear());
    expect(ref.current?.getValue()).toBe('');
    expect(onValueChange).toHaveBeenLastCalledWith('');
    expect(onChangeText).toHaveBeenLastCalledWith('');
  });

  test('takes over a value that its owner changes, and keeps its own otherwise', () => {
    const screen = render(<SubTextInput testID="field" value="a" />);
    fireEvent.changeText(screen.getByTestId('field'), 'typed');
    screen.rerender(<SubTextInput testID="field" value="a" />);
    expect(screen.getByTestId('field').props.value).toBe('typed');
    screen.rerender(<SubTextInput testID="field" value="b" />);
    expect(screen.getByTestId('field').props.value).toBe('b');
  });

  test.each([
    ['none without editable', {clearIcon: true, eyeIcon: true}, []],
    ['both with it', {clearIcon: true, eyeIcon: true, editable: true}, ['Hide password', 'Clear']],
    ['the one of the status in any case', {statusIcon: true}, ['Clear']],
  ])('buttons: %s', (_, props, expected) => {
    const buttons = render(<SubTextInput {...props} />).queryAllByRole('button');
    expect(buttons.map(button => button.props.accessibilityLabel)).toEqual(expected);
  });

  test('the password button shows the text', () => {
    const screen = render(<SubTextInput testID="field" hidePassword eyeIcon editable />);
    fireEvent.press(screen.getByLabelText('Show password'));
    expect(screen.getByTestId('field').props.secureTextEntry).toBe(false);
  });
});

describe('SearchBar', () => {
  const handlers = () => ({onSearch: jest.fn(), onClear: jest.fn(), onChangeText: jest.fn()});

  test('searches the keyword again when an empty text is submitted', () => {
    const given = handlers();
    const screen = render(<SearchBar searchKey="north" placeholder="field" {...given} />);
    fireEvent(screen.getByPlaceholderText('field'), 'submitEditing', {nativeEvent: {text: ''}});
    expect(given.onSearch).toHaveBeenCalledWith('north');
  });

  test('its button searches while there is a keyword and leaves the search while there is none', () => {
    const given = handlers();
    const screen = render(<SearchBar placeholder="field" rightText="Go" cancelText="Leave" {...given} />);
    fireEvent.changeText(screen.getByPlaceholderText('field'), 'roof');
    fireEvent.press(screen.getByText('Go'));
    expect(given.onSearch).toHaveBeenCalledWith('roof');

    fireEvent.press(screen.getByLabelText('Clear'));
    expect(given.onClear).toHaveBeenCalledTimes(1);
    expect(given.onChangeText).toHaveBeenLastCalledWith('');
    fireEvent.press(screen.getByText('Leave'));
    expect(given.onClear).toHaveBeenCalledTimes(2);
  });
});
