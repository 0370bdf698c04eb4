import {toastHostRef} from '@/foundation/holders/toastHost';
import {UPLOAD_GATEWAY_CONFIG_LOG} from '@/store/actionTypes';
import {serve, startStore} from '@/testing/testStore';
import {uploadEffects} from './uploadEffects';

const show = jest.fn();
beforeEach(() => {
  show.mockClear();
  toastHostRef.current = {show};
});

test.each([
  ['arrive', {}, false, true, 0],
  ['fail in silence', 400, false, false, 0],
  ['fail with a message where the user waits for them', 400, true, false, 1],
])('records of the Wi-Fi configuration %s', async (_, answer, isShowError, ok, messages) => {
  const logs = [{id: 1, step: 'connect'}];
  const requests = serve({'/backyard-s/wifi/config/add-log': answer});
  expect(await startStore(uploadEffects).ask(UPLOAD_GATEWAY_CONFIG_LOG, {logs, isShowError})).toEqual([ok]);
  expect(requests[0]?.options.body).toBe(JSON.stringify(logs));
  expect(show).toHaveBeenCalledTimes(messages);
});
