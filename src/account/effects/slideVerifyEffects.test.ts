import {toastHostRef} from '@/foundation/holders/toastHost';
import {REQUEST_CHECK_SLIDE_VERIFY} from '@/store/actionTypes';
import {serve, settle, startStore} from '@/testing/testStore';
import {slideVerifyEffects} from './slideVerifyEffects';

test.each([
  ['on', true, [true, true]],
  ['off', false, [true, false]],
  ['unknown', 400, [false, undefined]],
  ['unknown without a network', undefined, [false, undefined]],
])('the slider is %s: one answer and no message', async (_, answer, expected) => {
  const show = jest.fn();
  toastHostRef.current = {show};
  serve(answer === undefined ? {} : {'/config/slide-verify/enable': answer});
  const goNextCallback = jest.fn();
  startStore(slideVerifyEffects).dispatch({type: REQUEST_CHECK_SLIDE_VERIFY, payload: {goNextCallback}});
  await settle();
  expect(goNextCallback.mock.calls).toEqual([expected]);
  expect(show).not.toHaveBeenCalled();
});
