import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {startStore} from '@/testing/testStore';
import type {CodeAnswer} from './codeAnswer';
import {showSlideVerify4Captcha} from './slideVerify';
import {VerifyCodeButton} from './VerifyCodeButton';

jest.mock('./slideVerify', () => ({showSlideVerify4Captcha: jest.fn()}));
const verify = jest.mocked(showSlideVerify4Captcha);

const proof = {status: true, awscToken: 't'} as const;
const tooMany = (answer: CodeAnswer) => {
  answer(false, '', 429);
  answer(false);
};
const sent = (answer: CodeAnswer) => answer(true, '');

const show = jest.fn();
beforeEach(() => {
  jest.resetAllMocks();
  jest.useFakeTimers();
  toastHostRef.current = {show};
});

/** Presses the button, whose requests the service answers one after the other. Returns their proofs. */
async function press(...answers: ((answer: CodeAnswer) => void)[]) {
  const request = jest.fn<void, [CodeAnswer, object?]>(answer => answers.shift()?.(answer));
  render(
    <Provider store={startStore()}>
      <VerifyCodeButton id="test" reusable={false} beginText="Send" endText="Again" request={request} />
    </Provider>,
  );
  fireEvent.press(screen.getByText('Send'));
  await act(async () => {});
  act(() => void jest.advanceTimersByTime(100));
  return request.mock.calls.map(([, awscInfo]) => awscInfo);
}

test('a code that comes too often is sent again for who passes the slider', async () => {
  verify.mockResolvedValue(proof);
  expect(await press(tooMany, sent)).toEqual([undefined, proof]);
  expect(screen.getByText('60s')).toBeTruthy();
  expect(show).not.toHaveBeenCalled();
});

test('further presses do nothing until the answer is there', async () => {
  let answerLate = () => {};
  const request = jest.fn((answer: CodeAnswer) => void (answerLate = () => answer(false)));
  render(
    <Provider store={startStore()}>
      <VerifyCodeButton id="test" reusable={false} beginText="Send" endText="Again" request={request} />
    </Provider>,
  );
  const pressTwice = () => {
    fireEvent.press(screen.getByText('Send'));
    fireEvent.press(screen.getByText('Send'));
  };
  pressTwice();
  expect(request).toHaveBeenCalledTimes(1);
  act(answerLate);
  act(() => void jest.advanceTimersByTime(1000));
  pressTwice();
  expect(request).toHaveBeenCalledTimes(2);
});

test('the second refusal is the last', async () => {
  verify.mockResolvedValue(proof);
  expect(await press(tooMany, tooMany)).toHaveLength(2);
  expect(verify).toHaveBeenCalledTimes(1);
  expect(show.mock.calls).toEqual([
    [expect.objectContaining({text: 'The operation is too frequent. Please try again later.'})],
  ]);
  expect(screen.getByText('Send')).toBeTruthy();
});

test('no slider comes up once the screen has been left', async () => {
  let answerLate = () => {};
  await press(answer => (answerLate = () => tooMany(answer)));
  screen.unmount();
  answerLate();
  expect(verify).not.toHaveBeenCalled();
});

test('who gives up on the slider gets no code', async () => {
  verify.mockRejectedValue(undefined);
  expect(await press(tooMany)).toHaveLength(1);
  expect(show).not.toHaveBeenCalled();
});
