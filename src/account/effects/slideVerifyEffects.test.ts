/*
 * Dispatches the slider check on a test store with mocked responses and compares what reaches the
 * callback. The expected pair says whether the query succeeded and what the service answered.
 */
import {toastHostRef} from '@/foundation/holders/toastHost';
import {REQUEST_CHECK_SLIDE_VERIFY} from '@/store/actionTypes';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {slideVerifyEffects} from './slideVerifyEffects';

test.each([
  ['the slider verification is enabled', true, [true, true]],
  ['the slider verification is disabled', false, [true, false]],
  ['the service responds with an error', 400, [false, undefined]],
  ['there is no network', undefined, [false, undefined]],
])(
  'checking whether the slider verification is required returns one result, without a message, if %s',
  async (_, answer, expected) => {
    const show = jest.fn();
    toastHostRef.current = {show};
    // Without an answer no response is mocked for the path, which is how the case without a
    // network is set up.
    mockResponses(answer === undefined ? {} : {'/config/slide-verify/enable': answer});
    const goNextCallback = jest.fn();
    createTestStore(slideVerifyEffects).dispatch({
      type: REQUEST_CHECK_SLIDE_VERIFY,
      payload: {goNextCallback},
    });
    await waitForPromises();
    // The list holds one entry per call, so a second call of the callback would fail here, too.
    expect(goNextCallback.mock.calls).toEqual([expected]);
    expect(show).not.toHaveBeenCalled();
  },
);
