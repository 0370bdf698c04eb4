/** One request of the application. It never throws: whoever asks looks at the status of the result. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {deployment} from '@/foundation/config/deployment';
import type {HostKey} from '@/foundation/config/environments';
import {showToast} from '@/foundation/feedback/toast';
import {mLoadingComponentRef} from '@/foundation/holders/loadingView';
import {i18nt} from '@/foundation/i18n/i18n';
import {getWholeToken, getWholeTokenTemp} from '@/foundation/storage/tokens';
import {parseErrorCode} from './errorCodes';
import {anything, type Expectation} from './expectations';
import {isAboutGivenUp, isGivenUp, wasToBeGivenUp} from './givenUp';
import {logHeaders} from './logHeaders';
import {isWhole} from './path';
import {showReLoginAlertDialog} from './reLogin';

/** The network gave no answer at all. */
export type FetchError = {message: string};
/** The answer did not come in time. */
export class FetchTimeoutError {}

export type RequestResult<Data = any> =
  | {status: true; data: Data}
  /** `data` is the body of the refusal, or what went wrong. */
  | {status: false; data: any}
  | {status?: undefined; data?: undefined; error: FetchError};

/** Asked about every answer but 200. True: the caller has dealt with it, so no message appears. */
export type ErrorHandler = (status: number, code?: string) => unknown;
/** Asked about every failure. True: the caller has dealt with it, so a lost network shows no message. */
export type FetchErrorHandler = (ok: false, failure: any) => unknown;
export type ErrorHandlers = {
  errorHandler?: ErrorHandler;
  fetchErrorHandler?: FetchErrorHandler;
  /** Somebody waits for the answer without the loading veil, and must hear why none comes. */
  isAwaited?: boolean;
};

export type RequestOptions<Data = unknown> = ErrorHandlers & {
  /** Requests carry the sign-in, unless this says otherwise. */
  isAuth?: boolean;
  /** Which of the hosts is asked; by default the service itself. */
  hostKey?: HostKey;
  /** Milliseconds. */
  timeout?: number;
  /** One of the words in `expectations`. Without it the request only has to succeed. */
  expect?: Expectation<Data>;
};

/** What goes out. The operations of the client put it together. */
type Outgoing = {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  path: string;
  body?: string | FormData;
  contentType?: string;
};

const NO_NETWORK = 'net_connect_failed_tips';
const SERVER_ERROR = 'servicesutils_5';
type Explanation = typeof NO_NETWORK | typeof SERVER_ERROR;

export async function request<Data>(
  {method, path, body, contentType}: Outgoing,
  {
    isAuth = true,
    hostKey = 'hostPort',
    timeout = 30_000,
    expect = anything as Expectation<Data>,
    errorHandler,
    fetchErrorHandler,
    isAwaited = false,
  }: RequestOptions<Data> = {},
): Promise<RequestResult<Data>> {
  const veil = mLoadingComponentRef.current?.shownSince();
  const failed = (failure: unknown, explanation?: Explanation): RequestResult<Data> => {
    const isClaimed = fetchErrorHandler?.(false, failure) === true;
    if (explanation && !isClaimed) {
      if (isAwaited) showToast(i18nt(explanation));
      else explainUnder(veil, explanation);
    }
    return {status: false, data: failure};
  };
  if (!isWhole(path)) return failed(new Error('A value of the path is missing.'), SERVER_ERROR);

  const signIn = await authorization();
  const hosts = await ApiConfig.API_URL;
  const headers = {
    ...(contentType && {'Content-Type': contentType}),
    ...(isAuth && signIn && {Authorization: signIn}),
    ...(await logHeaders()),
  };

  let answer: Answer;
  try {
    // The sign-in goes along in a header alone. A cookie would outlive it.
    const sent = fetch(hosts[hostKey] + path, {method, headers, body, credentials: 'omit'});
    answer = await inTime(sent.then(received), timeout);
  } catch (failure) {
    if (failure instanceof FetchTimeoutError) return failed(failure, NO_NETWORK);
    if (fetchErrorHandler?.(false, failure) === true) return {status: false, data: failure};
    showToast(i18nt(NO_NETWORK));
    return {error: {message: failure instanceof Error ? failure.message : String(failure)}};
  }

  let data;
  try {
    data = answer.isText ? answer.body : JSON.parse(answer.body);
    if (answer.status === 200) return {status: true, data: expect(data)};
  } catch (failure) {
    return failed(failure, SERVER_ERROR);
  }

  const code = answer.isText ? undefined : data?.code;
  if (errorHandler?.(answer.status, code) === true) return failed(data);
  const isNoNews =
    code === 'NO_STATION_EXISTS' && method !== 'DELETE' && isAboutGivenUp(`${path} ${String(body)}`);
  if (!isNoNews) react(answer.status, code, {signIn, isAuth});
  return failed(data, answer.status >= 500 ? SERVER_ERROR : undefined);
}

let explainedVeil: number | undefined;

/** Somebody who waits under a veil must hear why nothing comes of it, but only once, however many requests fail. */
function explainUnder(veil: number | undefined, explanation: Explanation) {
  if (veil === undefined || veil === explainedVeil) return;
  explainedVeil = veil;
  showToast(i18nt(explanation));
}

type Answer = {status: number; body: string; isText: boolean};

async function received(response: Response): Promise<Answer> {
  const length = response.headers.get('content-length');
  const type = response.headers.get('content-type') ?? '';
  return {
    status: response.status,
    body: await response.text(),
    // No length is not a length of 0: answers sent in pieces have none.
    isText: (length !== null && Number(length) === 0) || /text\/(plain|html)/i.test(type),
  };
}

/** An answer that comes later is dropped. */
async function inTime<T>(work: Promise<T>, timeout: number): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new FetchTimeoutError()), timeout);
  });
  try {
    return await Promise.race([work, late]);
  } finally {
    clearTimeout(timer);
  }
}

/** The sign-in, else the one that lasts for a registration. A token that cannot be read counts as none. */
const authorization = async (): Promise<string> =>
  (await getWholeToken().catch(() => null)) ||
  (await getWholeTokenTemp().catch(() => null)) ||
  deployment.fallbackAuthorization;

/** What a refusal means to the user when the caller does not say so itself. */
function react(status: number, code: string | undefined, asked: Asked) {
  switch (status) {
    case 400:
    case 412:
      return showToast(parseErrorCode(code));
    case 401:
      return void signInAgain(asked);
    case 403:
      return showToast(i18nt('request_status_403'));
    case 404:
      return showToast(i18nt('request_status_404'));
    case 429:
      return showToast(i18nt('request_status_429'));
  }
}

/** Who was signed in when the request went out, and whether it carried that. */
type Asked = {signIn: string; isAuth: boolean};

/** A late refusal of an earlier sign-in says nothing about the present one, nor does one of a sign-in that ends anyway. */
async function signInAgain({signIn, isAuth}: Asked) {
  if (isAuth && isGivenUp(signIn)) return;
  if (signIn !== (await authorization())) return;
  // Nobody is to blame where the user himself has ordered its end and heard nothing of it.
  await showReLoginAlertDialog(wasToBeGivenUp(signIn) ? 'relogin_tips_1' : undefined);
}
