/*
 * Checks how the overlay host works together with dialogs, toasts and the back button: which layer
 * reacts, where toasts appear, how double taps are absorbed and what happens when a dialog fails
 * to render. The clock is faked and moved by hand, because taps are ignored for a short time after
 * the front dialog changes. Where presses matter, handlers write to an `events` list, which shows
 * both the order of the calls and that no others happened.
 */
import {act, render, screen} from '@testing-library/react-native';
import {StyleSheet, Text} from 'react-native';
import {showToast} from '@/foundation/feedback/toast';
import {addBackButtonListener, handleBackPress} from '@/foundation/platform/backButton';
import {tap} from '@/testing/tap';
import {ToastHost} from '@/ui/feedback/ToastHost';
import {ConfirmDialog} from './ConfirmDialog';
import {Dialog} from './Dialog';
import {OverlayHost} from './OverlayHost';

beforeEach(() => jest.useFakeTimers());

/**
 * `act` makes React apply the state updates that the timers cause before the test goes on.
 */
const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
/**
 * Covered layers are hidden from screen readers and normal queries would skip them, but the tests
 * must tap them to show that they do not react.
 */
const tapText = (text: string) => tap(screen.getByText(text, {includeHiddenElements: true}));

test('only the topmost dialog and the toasts above it react to taps, the back button and screen readers', () => {
  const events: string[] = [];
  const recordEvent = (text: string) => () => void events.push(text);
  render(
    <>
      <OverlayHost>
        <Text onPress={recordEvent('page')}>page</Text>
        <ConfirmDialog visible title="News" positiveClickStr="read" positiveClick={recordEvent('read')} />
      </OverlayHost>
      <ToastHost />
    </>,
  );
  act(() => {
    // Stands for the page's own back handling. It may run only when no dialog is open, so 'back'
    // has to be the last event.
    addBackButtonListener(() => {
      events.push('back');
      return true;
    });
    Dialog.showConfirmDialogOrigin({title: 'Sure?', backButtonClick: recordEvent('not sure')});
    showToast('Wrong password');
  });
  pass(300);

  expect(screen.getByRole('alert')).toBeTruthy();
  expect(screen.queryByText('News', {includeHiddenElements: false})).toBeNull();
  // The page and the first dialog are both covered by the second one, so these two taps must leave
  // no event. The third tap reaches the toast and dismisses it.
  tapText('page');
  tapText('read');
  tapText('Wrong password');
  act(() => void handleBackPress());
  pass(300);
  expect(screen.queryByText('Wrong password')).toBeNull();
  // The back press has closed the upper dialog, so 'News' is in front again and its button works.
  // That press closes it as well, and the next back press reaches the page.
  tapText('read');
  act(() => void handleBackPress());
  expect(events).toEqual(['not sure', 'read', 'back']);
});

test('an opening dialog moves visible toasts to the top, and later toasts appear in the middle', () => {
  render(
    <>
      <OverlayHost>
        <Text>page</Text>
      </OverlayHost>
      <ToastHost />
    </>,
  );
  const getVerticalPosition = (text: string) => {
    // Climbs from the text to the nearest ancestor with `justifyContent`, the style that decides
    // whether the toast is at the top or in the middle.
    let area = screen.getByText(text).parent;
    while (area && !StyleSheet.flatten(area.props.style)?.justifyContent) area = area.parent;
    return StyleSheet.flatten(area?.props.style).justifyContent;
  };
  act(() => void showToast('before'));
  expect(getVerticalPosition('before')).toBe('center');
  act(() => Dialog.showConfirmDialogOrigin({title: 'Sure?'}));
  act(() => void showToast('after'));
  expect([getVerticalPosition('before'), getVerticalPosition('after')]).toEqual(['flex-start', 'center']);
  // Lets the timers of the toasts run while the test is still active.
  pass(3000);
});

test('the second tap of a double tap presses neither a button of a new dialog nor one below a closed dialog', () => {
  const events: string[] = [];
  const openDialog = () =>
    Dialog.showConfirmDialogOrigin({title: 'Delete?', positiveClick: () => void events.push('deleted')});
  render(
    <OverlayHost>
      <Text onPress={openDialog}>delete</Text>
      <Text onPress={() => void events.push('left')}>leave</Text>
    </OverlayHost>,
  );
  pass(300);

  tapText('delete');
  // 150 ms after opening, the tap on 'OK' is still swallowed; after another 150 ms it counts. The
  // same holds after closing: 'leave' ignores the tap at 150 ms and accepts the one at 300 ms.
  pass(150);
  tapText('OK');
  expect(events).toEqual([]);

  pass(150);
  tapText('OK');
  pass(150);
  tapText('leave');
  expect(events).toEqual(['deleted']);
  pass(150);
  tapText('leave');
  expect(events).toEqual(['deleted', 'left']);
});

test('a dialog that throws while rendering closes with an error message, and the screen stays usable', () => {
  // React logs the expected rendering error, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const Failing = () => <Text>{(undefined as never as {name: string}).name}</Text>;
  render(
    <>
      <OverlayHost>
        <Text>page</Text>
        <Dialog>
          <Failing />
        </Dialog>
      </OverlayHost>
      <ToastHost />
    </>,
  );
  // The page is found without hidden elements, which proves that the failed dialog no longer
  // counts as open and covers nothing.
  expect(screen.getByText('page', {includeHiddenElements: false})).toBeTruthy();
  expect(screen.getByRole('alert')).toBeTruthy();
});
