/*
 * Checks that each course of the reCAPTCHA verification ends in exactly one report. The library is
 * mocked, and every row of the table supplies the behaviour of `initClient` and `execute` together
 * with the expected result or failure code.
 */
import {execute, initClient} from '@google-cloud/recaptcha-enterprise-react-native';
import {deployment} from '@/foundation/config/deployment';
import {initAndVerifyGoogleRecaptcha} from './recaptcha';

jest.mock('@google-cloud/recaptcha-enterprise-react-native', () => ({
  initClient: jest.fn(),
  execute: jest.fn(),
  RecaptchaAction: {custom: (action: string) => action},
}));
// With this prefix, 'ok-1' counts as a valid token and 'none' leads to -3. Only the iOS key is
// set, so the expected 'key' depends on the tests running as iOS.
deployment.recaptcha.tokenPrefix = 'ok';
deployment.recaptcha.siteKeyIos = 'key';

beforeEach(() => jest.useFakeTimers());

const fail = () => Promise.reject(new Error('broken'));

test.each([
  [
    'reCAPTCHA returns a valid token',
    async () => '',
    async () => 'ok-1',
    {googleResponse: 'ok-1', googleExpectedAction: 'LOGIN', googleSiteKey: 'key'},
  ],
  ['reCAPTCHA returns an invalid token', async () => '', async () => 'none', -3],
  ['the client cannot be initialised', fail, async () => 'ok-1', -1],
  ['the client cannot execute the action', async () => '', fail, -2],
])('the reCAPTCHA verification reports exactly one result if %s', async (_, start, run, expected) => {
  jest.mocked(initClient).mockImplementation(start);
  jest.mocked(execute).mockImplementation(run);
  const onResult = jest.fn();
  // Both callbacks are the same mock, so a second report of either kind would lengthen the list
  // and fail the test.
  await initAndVerifyGoogleRecaptcha({onSuccess: onResult, onError: onResult});
  expect(onResult.mock.calls.map(([first]) => first)).toEqual([expected]);
});
