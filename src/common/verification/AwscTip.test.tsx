import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {overlayHostRef} from '@/foundation/holders/overlayHost';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import {AwscTip} from './AwscTip';

let tell: (text: string) => void;
jest.mock('@/ui/web/WebFrame', () => ({
  WebFrame: (props: {onMessage: typeof tell}) => {
    tell = props.onMessage;
    return null;
  },
}));

const passed = {status: true, awscToken: 't'};
let events: unknown[][];

beforeEach(() => {
  jest.useFakeTimers();
  events = [];
  const note =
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
        onSuccess={note('success')}
        onError={note('error')}
        onClose={note('close')}
        onCancel={note('cancel')}
      />
    </OverlayHost>,
  );
});

const receive = (text: string) => act(() => tell(text));

test('who fails may try again, and who passes is heard once the dialog is gone', () => {
  receive('');
  receive('{"status":false,"failCode":7}');
  receive('no message of the page');
  expect(events).toEqual([
    ['error', undefined, 7],
    ['error', undefined, undefined],
  ]);

  events = [];
  receive(JSON.stringify(passed));
  act(() => void jest.advanceTimersByTime(199));
  expect(events).toEqual([['close']]);
  expect(screen.queryByRole('button')).toBeNull();
  act(() => void jest.advanceTimersByTime(1));
  expect(events).toEqual([['close'], ['success', passed]]);
});

test.each([
  ['the close button', () => fireEvent.press(screen.getByRole('button', {name: 'Close'}))],
  ['the back key', () => act(() => void overlayHostRef.current?.pressBack())],
])('%s gives up', (_, leave) => {
  receive('{"status":false,"errorCode":"E"}');
  events = [];
  leave();
  act(() => void jest.runAllTimers());
  expect(events).toEqual([['close'], ['cancel']]);
});
