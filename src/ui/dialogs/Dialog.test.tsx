import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {overlayHostRef} from '@/foundation/holders/overlayHost';
import {Dialog} from './Dialog';
import {OverlayHost} from './OverlayHost';

jest.useFakeTimers();

let calls: unknown[];
const note =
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

const show = (raise: () => unknown) => act(() => void raise());
const press = (text: string) => fireEvent.press(screen.getByText(text));
const pressBackKey = () => act(() => void overlayHostRef.current?.pressBack());

const isShown = (text: string) => screen.queryByText(text) !== null;

describe('a question', () => {
  const ask = (options: Parameters<typeof Dialog.showConfirmDialogOrigin>[0] = {}) =>
    show(() =>
      Dialog.showConfirmDialogOrigin({
        title: 'Sure?',
        positiveClick: note('yes'),
        negativeClick: note('no'),
        backButtonClick: note('back'),
        closeCallback: note('closed'),
        ...options,
      }),
    );

  test.each([
    ['OK', ['yes', 'closed']],
    ['Cancel', ['no', 'closed']],
  ])('%s runs its handler, then closes', (button, expected) => {
    ask();
    press(button);
    expect(calls).toEqual(expected);
    expect(isShown('Sure?')).toBe(false);
  });

  test('the back key closes it only where that is allowed', () => {
    ask({canCancelByBackKey: false});
    pressBackKey();
    expect(calls).toEqual([]);
    expect(isShown('Sure?')).toBe(true);

    ask();
    pressBackKey();
    expect(calls).toEqual(['back', 'closed']);
    expect(isShown('Sure?')).toBe(false);
  });

  test('a forced one outlives its buttons', () => {
    ask({autoDismissAfterClickActionButton: false});
    press('OK');
    jest.advanceTimersByTime(1000);
    press('OK');
    expect(calls).toEqual(['yes', 'yes']);
    expect(isShown('Sure?')).toBe(true);
  });

  test('replaces the one before without a word to it', () => {
    ask();
    show(() => Dialog.showConfirmDialog());
    expect(isShown('Sure?')).toBe(false);
    expect(isShown('Attention please')).toBe(true);
    expect(calls).toEqual([]);
  });
});

test('a notice is acknowledged once', () => {
  show(() => Dialog.showSingleOptionDialog({content: 'Done', onOptionPress: note('seen')}));
  press('I see');
  expect(calls).toEqual(['seen']);
  expect(isShown('Done')).toBe(false);
});

test('an explanation can lead to the next one', () => {
  const next = () => Dialog.showPlantTip({content: 'second'});
  show(() => Dialog.showPlantTip({content: 'first', onProClose: next}));
  press('I see');
  expect(isShown('second')).toBe(true);
});

test('the way to the settings opens once the tip has gone', () => {
  const onSetting = () => note(isShown('Camera') ? 'shown' : 'gone')();
  show(() => Dialog.showPermissionDisableTip({title: 'Camera', onSetting, onProClose: note('closed')}));
  press('Authorize');
  expect(calls[0]).toBe('closed');
  expect(calls).toHaveLength(2);
  expect(isShown('Camera')).toBe(false);
});

describe('the explanation of a permission', () => {
  const explain = () => {
    let close = () => {};
    show(() => (close = Dialog.showPermissionTip({title: 'Why', content: 'Because'})));
    return () => act(async () => close());
  };

  test('goes when its caller says so', async () => {
    const close = explain();
    expect(isShown('Because')).toBe(true);
    await close();
    expect(isShown('Because')).toBe(false);
  });

  test('does not take another dialog with it', async () => {
    const close = explain();
    show(() => Dialog.showConfirmDialog('Later'));
    await close();
    expect(isShown('Later')).toBe(true);
  });
});

const turn = (wheel: string, step: 'increment' | 'decrement') =>
  fireEvent(screen.getByLabelText(wheel), 'accessibilityAction', {nativeEvent: {actionName: step}});

test('a picked date may open the next dialog', () => {
  const confirm = (date: Date) => {
    note(date.toDateString())();
    Dialog.showConfirmDialog('Next');
  };
  show(() => Dialog.showDatetimePickerDialog(new Date(2024, 0, 31), 'date', confirm));
  turn('Month', 'increment');
  press('OK');
  expect(calls).toEqual(['Thu Feb 29 2024']);
  expect(isShown('Next')).toBe(true);
});

describe('wheels', () => {
  const pick = (selected: string[]) =>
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
        note('picked'),
      ),
    );

  test.each([
    ['untouched, they give back what they were given', [], [], 'picked '],
    ['untouched, they keep the selection', ['b', 'd'], [], 'picked b,d'],
    ['turned, each says where it stands', [], ['second'], 'picked a,d'],
    ['they stop at the last option', ['b', 'c'], ['first'], 'picked b,c'],
  ])('%s', (_, selected, turned, expected) => {
    pick(selected);
    turned.forEach(wheel => turn(wheel, 'increment'));
    press('Take');
    expect(calls).toEqual([expected]);
    expect(isShown('Letters')).toBe(false);
  });
});

test('a list is left by the veil without an answer', () => {
  const list = {
    datas: ['one', 'two'],
    height: 200,
    confirmHandler: note('chose'),
    cancelHandler: note('left'),
  };
  show(() => Dialog.showItemListChecker(list));
  fireEvent(screen.getByTestId('veil'), 'responderRelease');
  expect(isShown('one')).toBe(false);
  expect(calls).toEqual([]);

  show(() => Dialog.showItemListChecker(list));
  press('two');
  expect(calls).toEqual(['chose two']);
});
