import {toastHostRef} from '@/foundation/holders/toastHost';
import {get, post, remove} from './client';
import {givingUp} from './givenUp';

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

const deleted = async () => ({status: true});
const refused = async () => ({status: false});

test.each([
  ['nothing about it', deleted, () => get('/station/7/metering'), 0],
  ['nothing about it, whatever the request looks like', deleted, () => post('/saved', {systemId: 7}), 0],
  ['that another plant has gone', deleted, () => get('/station/77'), 1],
  ['that somebody else was faster', deleted, () => remove('/station', [7]), 1],
  ['all of it when the plant has stayed', refused, () => get('/station/7'), 1],
])('who has deleted a plant is told %s', async (_, deletion, ask, told) => {
  await givingUp(7, deletion);
  await ask();
  expect(show).toHaveBeenCalledTimes(told);
});
