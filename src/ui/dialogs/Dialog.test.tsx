/*
 * Drives the functions of `Dialog` the way an app does: each test opens a dialog inside a rendered
 * `OverlayHost`, presses buttons by their visible text or turns wheels by label, and then checks
 * what is on the screen. The handlers passed to the dialogs write to the shared list `calls`, so
 * one comparison covers which handlers ran, their order and their arguments. The list and the host
 * are set up anew before each test.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {overlayHostRef} from '@/foundation/holders/overlayHost';
import {Dialog} from './Dialog';
import {OverlayHost} from './OverlayHost';

jest.useFakeTimers();

let calls: unknown[];
/**
 * Joins the fixed words and the handler's arguments with spaces, so `recordCall('chose')` called
 * with 'two' adds 'chose two'. An array argument is joined by commas, so ['b', 'd'] after 'picked'
 * gives 'picked b,d'.
 */
const recordCall =
  (...what: unknown[]) =>
  (...args: unknown[]) =>
    void calls.push([...what, ...args].join(' '));

beforeEach(() => {
  calls = [];
  render(
    <OverlayHost>
      <Text>page</Text>
    </OverlayHost>,
  );
});

/**
 * Discards the result of `open`, because some functions return a value, and `act` would treat a
 * returned promise as asynchronous work that has to be awaited.
 */
const show = (open: () => unknown) => act(() => void open());
/**
 * `getByText` throws unless exactly one element matches, so a button's label must not appear twice
 * on the screen.
 */
const press = (text: string) => fireEvent.press(screen.getByText(text));
const pressBackKey = () => act(() => void overlayHostRef.current?.pressBack());

/**
 * Uses `queryByText` because `getByText` would throw for a missing text instead of letting a test
 * expect its absence.
 */
const isShown = (text: string) => screen.queryByText(text) !== null;

describe('the confirmation dialog', () => {
  // The options come last, so a test can override a single handler or flag. `onClose` is left out,
  // because `closeCallback` would be ignored with it.
  const openDialog = (options: Parameters<typeof Dialog.showConfirmDialogOrigin>[0] = {}) =>
    show(() =>
      Dialog.showConfirmDialogOrigin({
        title: 'Sure?',
        positiveClick: recordCall('yes'),
        negativeClick: recordCall('no'),
        backButtonClick: recordCall('back'),
        closeCallback: recordCall('closed'),
        ...options,
      }),
    );

  test.each([
    ['OK', ['yes', 'closed']],
    ['Cancel', ['no', 'closed']],
  ])('calls the handler of the pressed button "%s", then closes', (button, expected) => {
    openDialog();
    press(button);
    expect(calls).toEqual(expected);
    expect(isShown('Sure?')).toBe(false);
  });

  test('closes when the user presses the back button, but only if canCancelByBackKey is true', () => {
    openDialog({canCancelByBackKey: false});
    pressBackKey();
    expect(calls).toEqual([]);
    expect(isShown('Sure?')).toBe(true);

    // Replaces the dialog that refused the back button. The list is still empty here, so the next
    // expectation covers the second dialog alone.
    openDialog();
    pressBackKey();
    // The back button runs `backButtonClick`, not `negativeClick`, so 'no' must be absent.
    expect(calls).toEqual(['back', 'closed']);
    expect(isShown('Sure?')).toBe(false);
  });

  test('stays open after a press on a button if autoDismissAfterClickActionButton is false', () => {
    openDialog({autoDismissAfterClickActionButton: false});
    press('OK');
    // A button ignores presses that follow too quickly, by default within 300 ms. Without this
    // step the second press would not count.
    jest.advanceTimersByTime(1000);
    press('OK');
    expect(calls).toEqual(['yes', 'yes']);
    expect(isShown('Sure?')).toBe(true);
  });

  test('closes without calling a handler when another dialog opens', () => {
    openDialog();
    // Without a title the dialog falls back to the default heading, which is the 'Attention
    // please' expected below.
    show(() => Dialog.showConfirmDialog());
    expect(isShown('Sure?')).toBe(false);
    expect(isShown('Attention please')).toBe(true);
    expect(calls).toEqual([]);
  });
});

test('the button of a message dialog calls onOptionPress and closes the dialog', () => {
  show(() => Dialog.showSingleOptionDialog({content: 'Done', onOptionPress: recordCall('seen')}));
  press('I see');
  expect(calls).toEqual(['seen']);
  expect(isShown('Done')).toBe(false);
});

test('the handler onProClose of a closed explanation can open another explanation', () => {
  const next = () => Dialog.showPlantTip({content: 'second'});
  show(() => Dialog.showPlantTip({content: 'first', onProClose: next}));
  press('I see');
  expect(isShown('second')).toBe(true);
});

test('the dialog about a blocked permission calls onProClose before onSetting, and closes', () => {
  // Looks at the screen at the moment the handler runs. The expectations fix only that 'closed'
  // comes first and that exactly one more entry follows.
  const onSetting = () => recordCall(isShown('Camera') ? 'shown' : 'gone')();
  show(() => Dialog.showPermissionDisableTip({title: 'Camera', onSetting, onProClose: recordCall('closed')}));
  press('Authorize');
  expect(calls[0]).toBe('closed');
  expect(calls).toHaveLength(2);
  expect(isShown('Camera')).toBe(false);
});

const openPermissionExplanation = () => {
  let close = () => {};
  show(() => (close = Dialog.showPermissionTip({title: 'Why', content: 'Because'})));
  // The asynchronous callback makes `act` also process pending promises, so callers have to await
  // the result before they look at the screen.
  return () => act(async () => close());
};

test('the explanation of a permission prompt closes when the function that showPermissionTip returned is called', async () => {
  const close = openPermissionExplanation();
  expect(isShown('Because')).toBe(true);
  await close();
  expect(isShown('Because')).toBe(false);
});

test('closing the explanation of a permission prompt does not close a dialog that has replaced it', async () => {
  const close = openPermissionExplanation();
  show(() => Dialog.showConfirmDialog('Later'));
  await close();
  expect(isShown('Later')).toBe(true);
});

/**
 * Turns a wheel by one option through its accessibility action, which needs no layout or scroll
 * positions.
 */
const turnWheel = (wheel: string, step: 'increment' | 'decrement') =>
  fireEvent(screen.getByLabelText(wheel), 'accessibilityAction', {nativeEvent: {actionName: step}});

test('the date picker changes 31 January to 29 February when the user selects the next month', () => {
  // Opens another dialog from the handler, which works because `showDatetimePickerDialog` closes
  // the picker before it calls `onConfirm`.
  const confirm = (date: Date) => {
    recordCall(date.toDateString())();
    Dialog.showConfirmDialog('Next');
  };
  // Months count from 0, so this is 31 January. 2024 is a leap year, so the day is reduced to 29.
  show(() => Dialog.showDatetimePickerDialog(new Date(2024, 0, 31), 'date', confirm));
  turnWheel('Month', 'increment');
  press('OK');
  expect(calls).toEqual(['Thu Feb 29 2024']);
  expect(isShown('Next')).toBe(true);
});

describe('the wheel picker', () => {
  const openPicker = (selected: string[]) =>
    show(() =>
      Dialog.showPickerDialog(
        [
          ['a', 'b'],
          ['c', 'd'],
        ],
        selected,
        ['first', 'second'],
        'Letters',
        'Take',
        'Leave',
        recordCall('picked'),
      ),
    );

  // In the third case only the second wheel turns, from c to d, yet the untouched first wheel
  // contributes its first option, a. In the first case the empty array joins to nothing, which
  // leaves the space after 'picked'.
  test.each([
    ['returns no values if none were selected and no wheel was turned', [], [], 'picked '],
    ['returns the selected values if no wheel was turned', ['b', 'd'], [], 'picked b,d'],
    ['returns a value for each wheel after one was turned', [], ['second'], 'picked a,d'],
    ['cannot be turned beyond the last option', ['b', 'c'], ['first'], 'picked b,c'],
  ])('%s', (_, selected, turned, expected) => {
    openPicker(selected);
    turned.forEach(wheel => turnWheel(wheel, 'increment'));
    press('Take');
    expect(calls).toEqual([expected]);
    expect(isShown('Letters')).toBe(false);
  });
});

test('an option list calls confirmHandler for a tap on an option, but no handler for a tap beside the list', () => {
  const list = {
    datas: ['one', 'two'],
    height: 200,
    confirmHandler: recordCall('chose'),
    cancelHandler: recordCall('left'),
  };
  show(() => Dialog.showItemListChecker(list));
  // 'veil' is the test ID of the tap area that `DialogLayer` puts behind the content.
  fireEvent(screen.getByTestId('veil'), 'responderRelease');
  expect(isShown('one')).toBe(false);
  expect(calls).toEqual([]);

  show(() => Dialog.showItemListChecker(list));
  press('two');
  expect(calls).toEqual(['chose two']);
});
