/*
 * Checks how the code button reacts to the answers to its requests: a sent code, a refusal after
 * too many requests, and a plain failure. The slider is mocked, so a test decides whether the user
 * passes it or cancels. `press` renders the button, presses it once and feeds the prepared
 * responses to the requests in order. The toasts land in `show`, which lets the tests tell a
 * message from a silent end.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {createTestStore} from '@/testing/testStore';
import type {CodeCallback} from './codeCallback';
import {showSlideVerify4Captcha} from './slideVerify';
import {VerifyCodeButton} from './VerifyCodeButton';

jest.mock('./slideVerify', () => ({showSlideVerify4Captcha: jest.fn()}));
const showSlider = jest.mocked(showSlideVerify4Captcha);

const verificationResult = {status: true, awscToken: 't'} as const;
/**
 * Calls back twice, as `CodeCallback` describes: first with the status 429, then as a plain
 * failure that must not have an effect of its own.
 */
const refuseTooMany = (callback: CodeCallback) => {
  callback(false, '', 429);
  callback(false);
};
const confirmSent = (callback: CodeCallback) => callback(true, '');

const show = jest.fn();
beforeEach(() => {
  // Resetting also removes the mocked results, so each test that reaches the slider has to set the
  // outcome of `showSlider` itself.
  jest.resetAllMocks();
  jest.useFakeTimers();
  toastHostRef.current = {show};
});

/**
 * Presses the button. Each request that it sends receives the next of these responses. Returns the verification results
 * that the requests contained.
 */
async function press(...responses: ((callback: CodeCallback) => void)[]) {
  // Each request takes the first response that is left. Once they are used up, a request stays
  // unanswered.
  const request = jest.fn<void, [CodeCallback, object?]>(callback => responses.shift()?.(callback));
  render(
    <Provider store={createTestStore()}>
      <VerifyCodeButton id="test" reusable={false} beginText="Send" endText="Again" request={request} />
    </Provider>,
  );
  fireEvent.press(screen.getByText('Send'));
  // Lets the settled promise of the slider take effect, so that a repeated request is sent before
  // the calls are read.
  await act(async () => {});
  act(() => void jest.advanceTimersByTime(100));
  // Keeps the second argument of each request. The first request has none, so it appears as
  // undefined, and a repeated one shows the result of the slider.
  return request.mock.calls.map(([, awscInfo]) => awscInfo);
}

test('after too many requests for a code, the user passes the slider and the code is requested again', async () => {
  showSlider.mockResolvedValue(verificationResult);
  expect(await press(refuseTooMany, confirmSent)).toEqual([undefined, verificationResult]);
  // The countdown starts at 60 only after the second request has succeeded.
  expect(screen.getByText('60s')).toBeTruthy();
  expect(show).not.toHaveBeenCalled();
});

test('the code button ignores further presses while the verification code is being requested', async () => {
  // The answer is held back in `respond`, which keeps the request pending while the button is
  // pressed again.
  let respond = () => {};
  const request = jest.fn((callback: CodeCallback) => void (respond = () => callback(false)));
  render(
    <Provider store={createTestStore()}>
      <VerifyCodeButton id="test" reusable={false} beginText="Send" endText="Again" request={request} />
    </Provider>,
  );
  const pressTwice = () => {
    fireEvent.press(screen.getByText('Send'));
    fireEvent.press(screen.getByText('Send'));
  };
  pressTwice();
  expect(request).toHaveBeenCalledTimes(1);
  // The plain failure ends the pending request without starting a countdown, so the button can
  // send again.
  act(respond);
  act(() => void jest.advanceTimersByTime(1000));
  pressTwice();
  expect(request).toHaveBeenCalledTimes(2);
});

test('a message appears instead of a second slider if the code is refused again after the first slider', async () => {
  showSlider.mockResolvedValue(verificationResult);
  expect(await press(refuseTooMany, refuseTooMany)).toHaveLength(2);
  expect(showSlider).toHaveBeenCalledTimes(1);
  // Two refusals make four calls of the callback, but exactly one message: the first refusal leads
  // to the slider and the plain failures stay silent.
  expect(show.mock.calls).toEqual([
    [expect.objectContaining({text: 'The operation is too frequent. Please try again later.'})],
  ]);
  expect(screen.getByText('Send')).toBeTruthy();
});

test('no slider opens if the request for a code is refused after the screen has closed', async () => {
  let respond = () => {};
  // Nothing answers during `press`; the refusal is only stored, so that it can arrive after the
  // unmounting.
  await press(callback => (respond = () => refuseTooMany(callback)));
  screen.unmount();
  respond();
  expect(showSlider).not.toHaveBeenCalled();
});

test('the code is not requested again if the user cancels the slider', async () => {
  // Rejects without a reason, just as `slideVerify` does when the user cancels.
  showSlider.mockRejectedValue(undefined);
  expect(await press(refuseTooMany)).toHaveLength(1);
  expect(show).not.toHaveBeenCalled();
});
