/*
 * Presses rows of an `OperationSheet` and compares the order in which its handlers run, with and
 * without a prompt.
 */
import {fireEvent, render} from '@testing-library/react-native';
import {OperationSheet} from './OperationSheet';

/**
 * Both operations and `onCancel` write to the same `calls` array, so one comparison covers which
 * handlers ran, how often and in what order. `onCancel` only records here: the sheet stays mounted
 * after it.
 */
function openSheet() {
  const calls: string[] = [];
  const operationList = [
    [{title: 'Edit', onPress: () => calls.push('edit')}],
    [
      {
        title: 'Delete',
        onPress: () => calls.push('delete'),
        confirmContent: {title: 'Really?', confirmText: 'Yes', cancelText: 'No'},
      },
    ],
  ];
  const screen = render(
    <OperationSheet operationList={operationList} onCancel={() => calls.push('closed')} />,
  );
  return {calls, screen};
}

test('a double tap on an operation that needs no confirmation runs it once and closes the sheet', () => {
  const {calls, screen} = openSheet();
  fireEvent.press(screen.getByText('Edit'));
  // The row is still on screen, so this press does reach it and has to be ignored there.
  fireEvent.press(screen.getByText('Edit'));
  expect(calls).toEqual(['edit', 'closed']);
});

test.each([
  ['Yes', ['closed', 'delete']],
  ['No', ['closed']],
])('a press on "%s" in the prompt for a deletion calls the handlers %j', (pressed, expected) => {
  const {calls, screen} = openSheet();
  fireEvent.press(screen.getByText('Delete'));
  // Opening the prompt must neither run the operation nor tell the parent to close the sheet.
  expect(calls).toEqual([]);
  expect(screen.queryByText('Edit')).toBeNull();

  fireEvent.press(screen.getByText(pressed));
  expect(calls).toEqual(expected);
});
