/*
 * Runs requests of the client against a `fetch` that always answers with status 412, and counts
 * the messages that reach the fake toast host.
 */
import {toastHostRef} from '@/foundation/holders/toastHost';
import {get, post, remove} from './client';
import {trackRemoval} from './pendingRemovals';

const show = jest.fn();
beforeEach(() => {
  show.mockClear();
  toastHostRef.current = {show};
  const errorResponse = {
    status: 412,
    headers: new Map([['content-type', 'application/json']]),
    text: async () => '{"code":"NO_STATION_EXISTS"}',
  };
  globalThis.fetch = (async () => errorResponse) as never;
});

// The plant 77 guards against comparing parts of an ID, since its path also contains a 7.
test.each([
  ['no message appears if a request for it fails', true, () => get('/station/7/metering'), 0],
  [
    'no message appears if a request with its ID in the body fails',
    true,
    () => post('/saved', {systemId: 7}),
    0,
  ],
  ['a message appears if a request for another plant fails', true, () => get('/station/77'), 1],
  ['a message appears if another request to delete it fails', true, () => remove('/station', [7]), 1],
  ['a message appears if it was not deleted and a request for it fails', false, () => get('/station/7'), 1],
])('after the request to delete a plant, %s', async (_, isDeleted, send, messageCount) => {
  // The removal is already finished when the request is sent, so these rows cover requests that
  // fail afterwards.
  trackRemoval(7)(isDeleted);
  await send();
  expect(show).toHaveBeenCalledTimes(messageCount);
});
