/** One request of the application. It never throws: whoever asks looks at the status of the result. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {deployment} from '@/foundation/config/deployment';
import type {HostKey} from '@/foundation/config/environments';
import {showToast} from '@/foundation/feedback/toast';
import {mLoadingComponentRef} from '@/foundation/holders/loadingView';
import {i18nt} from '@/foundation/i18n/i18n';
import {getWholeToken, getWholeTokenTemp} from '@/foundation/storage/tokens';
import {parseErrorCode} from './errorCodes';
import {logHeaders} from './logHeaders';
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
export type ErrorHandlers = {errorHandler?: ErrorHandler; fetchErrorHandler?: FetchErrorHandler};

export type RequestOptions = ErrorHandlers & {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  path: string;
  body?: string | FormData;
  contentType?: string;
  isAuth?: boolean;
  hostKey?: HostKey;
  /** Milliseconds. */
  timeout?: number;
};

export async function request<Data>({
  method,
  path,
  body,
  contentType,
  isAuth = true,
  hostKey = 'hostPort',
  timeout = 30_000,
  errorHandler,
  fetchErrorHandler,
}: RequestOptions): Promise<RequestResult<Data>> {
  // Somebody who waits for this under the veil must hear why nothing comes of it.
  const isAwaited = mLoadingComponentRef.current?.isShown() ?? false;
  const sentAuthorization = isAuth ? await authorization() : '';
  const hosts = await ApiConfig.API_URL;
  const headers = {
    ...(contentType && {'Content-Type': contentType}),
    ...(sentAuthorization && {Authorization: sentAuthorization}),
    ...(await logHeaders()),
  };

  let answer: Answer;
  try {
    answer = await inTime(fetch(hosts[hostKey] + path, {method, headers, body}).then(received), timeout);
  } catch (failure) {
    const isClaimed = fetchErrorHandler?.(false, failure) === true;
    const isLate = failure instanceof FetchTimeoutError;
    if (!isClaimed && (!isLate || isAwaited)) showToast(i18nt('net_connect_failed_tips'));
    if (isClaimed || isLate) return {status: false, data: failure};
    return {error: {message: failure instanceof Error ? failure.message : String(failure)}};
  }

  const failed = (data: unknown): RequestResult<Data> => {
    fetchErrorHandler?.(false, data);
    return {status: false, data};
  };
  const explainSilence = () => isAwaited && showToast(i18nt('servicesutils_5'));

  let data;
  try {
    data = answer.isText ? answer.body : JSON.parse(answer.body);
  } catch (failure) {
    explainSilence();
    return failed(failure);
  }
  if (answer.status === 200) return {status: true, data};

  const code = answer.isText ? undefined : data?.code;
  if (errorHandler?.(answer.status, code) !== true) {
    react(answer.status, code, sentAuthorization);
    if (answer.status >= 500) explainSilence();
  }
  return failed(data);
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
function react(status: number, code: string | undefined, sentAuthorization: string) {
  switch (status) {
    case 400:
    case 412:
      return showToast(parseErrorCode(code));
    case 401:
      return void signInAgain(sentAuthorization);
    case 403:
      return showToast(i18nt('request_status_403'));
    case 404:
      return showToast(i18nt('request_status_404'));
    case 429:
      return showToast(i18nt('request_status_429'));
  }
}

/** A late refusal of an earlier sign-in says nothing about the present one. */
async function signInAgain(sentAuthorization: string) {
  if (!sentAuthorization || sentAuthorization === (await authorization())) await showReLoginAlertDialog();
}
