/*
 * Checks one-time listeners of the event emitter.
 */
import {appEventEmitter} from './appEventEmitter';

test('a one-time listener is called only for the first event, and never after its removal', () => {
  const once = jest.fn();
  const never = jest.fn();
  appEventEmitter.once('changed', once);
  // The second pair of parentheses calls the returned remover at once, before an event is emitted.
  appEventEmitter.once('changed', never)();

  appEventEmitter.emit('changed', 1);
  appEventEmitter.emit('changed', 2);

  expect(once.mock.calls).toEqual([[1]]);
  expect(never).not.toHaveBeenCalled();
});
