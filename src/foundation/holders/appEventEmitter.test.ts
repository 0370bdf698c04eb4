import {appEventEmitter} from './appEventEmitter';

test('calls a one-time listener for the first event only, and not at all once it is removed', () => {
  const once = jest.fn();
  const never = jest.fn();
  appEventEmitter.once('changed', once);
  appEventEmitter.once('changed', never)();

  appEventEmitter.emit('changed', 1);
  appEventEmitter.emit('changed', 2);

  expect(once.mock.calls).toEqual([[1]]);
  expect(never).not.toHaveBeenCalled();
});
