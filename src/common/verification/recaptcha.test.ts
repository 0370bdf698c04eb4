import {execute, initClient} from '@google-cloud/recaptcha-enterprise-react-native';
import {deployment} from '@/foundation/config/deployment';
import {initAndVerifyGoogleRecaptcha} from './recaptcha';

jest.mock('@google-cloud/recaptcha-enterprise-react-native', () => ({
  initClient: jest.fn(),
  execute: jest.fn(),
  RecaptchaAction: {custom: (action: string) => action},
}));
deployment.recaptcha.tokenPrefix = 'ok';
deployment.recaptcha.siteKeyIos = 'key';

beforeEach(() => jest.useFakeTimers());

const broken = () => Promise.reject(new Error('broken'));

test.each([
  [
    'a token',
    async () => '',
    async () => 'ok-1',
    {googleResponse: 'ok-1', googleExpectedAction: 'LOGIN', googleSiteKey: 'key'},
  ],
  ['what is no token', async () => '', async () => 'none', -3],
  ['a client that does not start', broken, async () => 'ok-1', -1],
  ['a client that does not answer', async () => '', broken, -2],
])('%s has one outcome', async (_, start, run, expected) => {
  jest.mocked(initClient).mockImplementation(start);
  jest.mocked(execute).mockImplementation(run);
  const hear = jest.fn();
  await initAndVerifyGoogleRecaptcha({onSuccess: hear, onError: hear});
  expect(hear.mock.calls.map(([first]) => first)).toEqual([expected]);
});
