/*
 * Checks which events the slider dialog reports, and when. The web page is replaced by a component
 * that only hands over its `onMessage`, so each test plays the page by sending texts. Every
 * callback of the dialog writes its name and arguments into the shared list `events`, which
 * therefore shows the order of the calls too. Fake timers make the delay before a success
 * measurable.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {overlayHostRef} from '@/foundation/holders/overlayHost';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import {AwscTip} from './AwscTip';

let sendMessage: (text: string) => void;
// Rendering stores the current `onMessage`, so `sendMessage` is usable only after `beforeEach` has
// rendered the dialog.
jest.mock('@/ui/web/WebFrame', () => ({
  WebFrame: (props: {onMessage: typeof sendMessage}) => {
    sendMessage = props.onMessage;
    return null;
  },
}));

const passed = {status: true, awscToken: 't'};
let events: unknown[][];

beforeEach(() => {
  jest.useFakeTimers();
  events = [];
  const record =
    (name: string) =>
    (...details: unknown[]) =>
      void events.push([name, ...details]);
  render(
    <OverlayHost>
      <AwscTip
        visible
        appKey="key"
        scene="scene"
        language="en"
        onSuccess={record('success')}
        onError={record('error')}
        onClose={record('close')}
        onCancel={record('cancel')}
      />
    </OverlayHost>,
  );
});

const receive = (text: string) => act(() => sendMessage(text));

test('the slider dialog stays open after failed attempts, and reports a success 200 ms after it has closed', () => {
  receive('');
  receive('{"status":false,"failCode":7}');
  receive('no message of the page');
  // Three texts lead to two events: the empty one is ignored, while the unreadable one still
  // counts as a failed attempt without any code.
  expect(events).toEqual([
    ['error', undefined, 7],
    ['error', undefined, undefined],
  ]);

  events = [];
  receive(JSON.stringify(passed));
  // At 199 ms only the closing has been reported; one more millisecond reaches the delay of 200.
  act(() => void jest.advanceTimersByTime(199));
  expect(events).toEqual([['close']]);
  expect(screen.queryByRole('button')).toBeNull();
  act(() => void jest.advanceTimersByTime(1));
  expect(events).toEqual([['close'], ['success', passed]]);
});

test.each([
  ['the close button', () => fireEvent.press(screen.getByRole('button', {name: 'Close'}))],
  ['the back button', () => act(() => void overlayHostRef.current?.pressBack())],
])('%s closes the slider dialog and cancels the verification', (_, cancel) => {
  // A failed attempt comes first, to show that the close button still cancels when the last
  // message is not a success.
  receive('{"status":false,"errorCode":"E"}');
  events = [];
  cancel();
  // Runs every pending timer, so a delayed success would show up in `events` as well.
  act(() => void jest.runAllTimers());
  expect(events).toEqual([['close'], ['cancel']]);
});
