/*
 * Runs the log upload effect in a test store with a mocked service, and checks the callback
 * result, the request body and the number of toasts.
 */
import {toastHostRef} from '@/foundation/holders/toastHost';
import {UPLOAD_GATEWAY_CONFIG_LOG} from '@/store/actionTypes';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {uploadEffects} from './uploadEffects';

const show = jest.fn();
// The mock is shared by all cases, so its calls are cleared before each one; otherwise the toast
// of one case would count in the next.
beforeEach(() => {
  show.mockClear();
  toastHostRef.current = {show};
});

// Columns: title, mocked response, `isShowError`, expected callback value, expected number of
// toasts. A 400 gives `false` in both cases; only the flag decides between 0 and 1 toast.
test.each([
  ['succeeds', {}, false, true, 0],
  ['shows no error message by default if the service refuses it', 400, false, false, 0],
  ['shows an error message if the service refuses it and `isShowError` is true', 400, true, false, 1],
])('uploading the log of Wi-Fi configurations %s', async (_, response, isShowError, ok, messages) => {
  const logs = [{id: 1, step: 'connect'}];
  const requests = mockResponses({'/backyard-s/wifi/config/add-log': response});
  expect(
    await createTestStore(uploadEffects).dispatchAndWait(UPLOAD_GATEWAY_CONFIG_LOG, {logs, isShowError}),
  ).toEqual([ok]);
  expect(requests[0]?.options.body).toBe(JSON.stringify(logs));
  expect(show).toHaveBeenCalledTimes(messages);
});
