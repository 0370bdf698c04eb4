import {toastHostRef} from '@/foundation/holders/toastHost';
import {get, post, remove} from './client';
import {startRemoval} from './pendingRemovals';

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

test.each([
  ['shows no message if a request for it fails', true, () => get('/station/7/metering'), 0],
  [
    'shows no message if a request with its ID in the body fails',
    true,
    () => post('/saved', {systemId: 7}),
    0,
  ],
  ['shows a message if a request for another plant fails', true, () => get('/station/77'), 1],
  ['shows a message if a request to delete it fails', true, () => remove('/station', [7]), 1],
  ['shows a message if it was not deleted and a request for it fails', false, () => get('/station/7'), 1],
])('after the request to delete a plant, %s', async (_, isDeleted, send, messageCount) => {
  startRemoval(7)(isDeleted);
  await send();
  expect(show).toHaveBeenCalledTimes(messageCount);
});
