import {act, render, screen} from '@testing-library/react-native';
import {StyleSheet, Text} from 'react-native';
import {showToast} from '@/foundation/feedback/toast';
import {addBackListener, pressBack} from '@/foundation/platform/backButton';
import {tap} from '@/testing/tap';
import {ToastHost} from '@/ui/feedback/ToastHost';
import {ConfirmDialog} from './ConfirmDialog';
import {Dialog} from './Dialog';
import {OverlayHost} from './OverlayHost';

beforeEach(() => jest.useFakeTimers());

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
const tapText = (text: string) => tap(screen.getByText(text, {includeHiddenElements: true}));

test('of two dialogs the latest has the taps, the back key and the screen reader, and a toast lies above both', () => {
  const answers: string[] = [];
  const answer = (text: string) => () => void answers.push(text);
  render(
    <>
      <OverlayHost>
        <Text onPress={answer('page')}>page</Text>
        <ConfirmDialog visible title="News" positiveClickStr="read" positiveClick={answer('read')} />
      </OverlayHost>
      <ToastHost />
    </>,
  );
  act(() => {
    addBackListener(() => {
      answers.push('back');
      return true;
    });
    Dialog.showConfirmDialogOrigin({title: 'Sure?', backButtonClick: answer('not sure')});
    showToast('Wrong password');
  });
  pass(300);

  expect(screen.getByRole('alert')).toBeTruthy();
  expect(screen.queryByText('News', {includeHiddenElements: false})).toBeNull();
  tapText('page');
  tapText('read');
  tapText('Wrong password');
  act(() => void pressBack());
  pass(300);
  expect(screen.queryByText('Wrong password')).toBeNull();
  tapText('read');
  act(() => void pressBack());
  expect(answers).toEqual(['not sure', 'read', 'back']);
});

test('a toast makes room for a dialog that follows it, not for one that was there', () => {
  render(
    <>
      <OverlayHost>
        <Text>page</Text>
      </OverlayHost>
      <ToastHost />
    </>,
  );
  const placeOf = (text: string) => {
    let area = screen.getByText(text).parent;
    while (area && !StyleSheet.flatten(area.props.style)?.justifyContent) area = area.parent;
    return StyleSheet.flatten(area?.props.style).justifyContent;
  };
  act(() => void showToast('before'));
  expect(placeOf('before')).toBe('center');
  act(() => Dialog.showConfirmDialogOrigin({title: 'Sure?'}));
  act(() => void showToast('after'));
  expect([placeOf('before'), placeOf('after')]).toEqual(['flex-start', 'center']);
  pass(3000);
});

test('a double tap neither answers the dialog that it opens nor reaches what a closing one uncovers', () => {
  const happened: string[] = [];
  const ask = () =>
    Dialog.showConfirmDialogOrigin({title: 'Delete?', positiveClick: () => void happened.push('deleted')});
  render(
    <OverlayHost>
      <Text onPress={ask}>delete</Text>
      <Text onPress={() => void happened.push('left')}>leave</Text>
    </OverlayHost>,
  );
  pass(300);

  tapText('delete');
  pass(150);
  tapText('OK');
  expect(happened).toEqual([]);

  pass(150);
  tapText('OK');
  pass(150);
  tapText('leave');
  expect(happened).toEqual(['deleted']);
  pass(150);
  tapText('leave');
  expect(happened).toEqual(['deleted', 'left']);
});

test('a dialog that cannot be drawn goes with a word, and leaves the page', () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const Odd = () => <Text>{(undefined as never as {name: string}).name}</Text>;
  render(
    <>
      <OverlayHost>
        <Text>page</Text>
        <Dialog>
          <Odd />
        </Dialog>
      </OverlayHost>
      <ToastHost />
    </>,
  );
  expect(screen.getByText('page', {includeHiddenElements: false})).toBeTruthy();
  expect(screen.getByRole('alert')).toBeTruthy();
});
