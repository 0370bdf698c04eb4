/*
 * Sends requests through the real client while a fake `fetch` refuses each of them with status
 * 412, and counts the messages shown.
 */
import {toastHostRef} from '@/foundation/holders/toastHost';
import {get, post, remove} from './client';
import {giveUp} from './givenUp';

const show = jest.fn();
beforeEach(() => {
  show.mockClear();
  toastHostRef.current = {show};
  const refusal = {
    status: 412,
    headers: new Map([['content-type', 'application/json']]),
    text: async () => '{"code":"NO_STATION_EXISTS"}',
  };
  globalThis.fetch = (async () => refusal) as never;
});

test.each([
  ['nothing about it', true, () => get('/station/7/metering'), 0],
  ['nothing about it, whatever the request looks like', true, () => post('/saved', {systemId: 7}), 0],
  ['that another plant has gone', true, () => get('/station/77'), 1],
  ['that somebody else was faster', true, () => remove('/station', [7]), 1],
  ['all of it when the plant has stayed', false, () => get('/station/7'), 1],
])('who has deleted a plant is told %s', async (_, isGone, ask, told) => {
  // Finishes at once, before the request starts. The entry for 7 outlives each row, so the last
  // row needs `false` to overwrite it.
  giveUp(7)(isGone);
  await ask();
  expect(show).toHaveBeenCalledTimes(told);
});
