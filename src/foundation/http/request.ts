import {ApiConfig} from '@/foundation/config/apiConfig';
import {deployment} from '@/foundation/config/deployment';
import type {HostKey} from '@/foundation/config/environments';
import {showToast} from '@/foundation/feedback/toast';
import {mLoadingComponentRef} from '@/foundation/holders/loadingView';
import {i18nt} from '@/foundation/i18n/i18n';
import {getWholeToken, getWholeTokenTemp} from '@/foundation/storage/tokens';
import {parseErrorCode} from './errorCodes';
import {type Expectation, expectSuccess} from './expectations';
import {getLogHeaders} from './getLogHeaders';
import {isCompletePath} from './path';
import {hasRemovalStarted, isBeingRemoved, mentionsRemovedId} from './pendingRemovals';
import {showReLoginAlertDialog} from './reLogin';

/** The request failed without a response, for example because the phone is offline. */
export type FetchError = {message: string};
/** There was no complete response before the timeout. */
export class FetchTimeoutError {}

export type RequestResult<Data = any> =
  | {status: true; data: Data; httpStatus?: undefined}
  /**
   * `data` is the body of the error response, or the exception. `httpStatus` is undefined if there was no response, or
   * if its body could not be read.
   */
  | {status: false; data: any; httpStatus?: number}
  | {status?: undefined; data?: undefined; httpStatus?: undefined; error: FetchError};

/** Called for each response with a status other than 200. Return true to suppress the message and the sign-out. */
export type ErrorHandler = (status: number, code?: string) => unknown;
/** Called for each failed request. Return true to suppress the messages about the connection and server errors. */
export type FetchErrorHandler = (ok: false, failure: any) => unknown;
export type ErrorHandlers = {
  errorHandler?: ErrorHandler;
  fetchErrorHandler?: FetchErrorHandler;
  /**
   * The user waits for the result. Messages about the connection and about server errors then appear even if no loading
   * overlay is visible.
   */
  isUserWaiting?: boolean;
};

export type RequestOptions<Data = unknown> = ErrorHandlers & {
  /** Whether to send the token. The default is true. */
  isAuth?: boolean;
  /** Selects the base URL. The default is that of the service. */
  hostKey?: HostKey;
  /** Milliseconds. */
  timeout?: number;
  /** Checks the body of the response, such as `expectList`. By default, the request only has to succeed. */
  expect?: Expectation<Data>;
};

type RequestContent = {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  path: string;
  body?: string | FormData;
  contentType?: string;
};

const NO_NETWORK = 'net_connect_failed_tips';
const SERVER_ERROR = 'servicesutils_5';
type FailureMessage = typeof NO_NETWORK | typeof SERVER_ERROR;

/** Sends a request. Never rejects: the caller checks the `status` of the result. */
export async function request<Data>(
  {method, path, body, contentType}: RequestContent,
  {
    isAuth = true,
    hostKey = 'hostPort',
    timeout = 30_000,
    expect = expectSuccess as Expectation<Data>,
    errorHandler,
    fetchErrorHandler,
    isUserWaiting = false,
  }: RequestOptions<Data> = {},
): Promise<RequestResult<Data>> {
  const overlayShownSince = mLoadingComponentRef.current?.shownSince();
  const fail = (failure: unknown, message?: FailureMessage) => {
    const isHandled = fetchErrorHandler?.(false, failure) === true;
    if (message && !isHandled) {
      if (isUserWaiting) showToast(i18nt(message));
      else showOncePerOverlay(overlayShownSince, message);
    }
    return {status: false as const, data: failure};
  };
  if (!isCompletePath(path)) return fail(new Error('A value of the path is missing.'), SERVER_ERROR);

  const authorization = await getAuthorization();
  const hosts = await ApiConfig.API_URL;
  const headers = {
    ...(contentType && {'Content-Type': contentType}),
    ...(isAuth && authorization && {Authorization: authorization}),
    ...(await getLogHeaders()),
  };

  let response: ResponseContent;
  try {
    // Do not send cookies: the Authorization header is sufficient, and a cookie could still be valid after the session.
    const pendingResponse = fetch(hosts[hostKey] + path, {method, headers, body, credentials: 'omit'});
    response = await rejectAfter(pendingResponse.then(readResponse), timeout);
  } catch (failure) {
    if (failure instanceof FetchTimeoutError) return fail(failure, NO_NETWORK);
    if (fetchErrorHandler?.(false, failure) === true) return {status: false, data: failure};
    showToast(i18nt(NO_NETWORK));
    return {error: {message: failure instanceof Error ? failure.message : String(failure)}};
  }

  let data;
  try {
    data = response.isText ? response.body : JSON.parse(response.body);
    if (response.status === 200) return {status: true, data: expect(data)};
  } catch (failure) {
    return fail(failure, SERVER_ERROR);
  }

  const httpStatus = response.status;
  const code = response.isText ? undefined : data?.code;
  if (errorHandler?.(httpStatus, code) === true) return {...fail(data), httpStatus};
  // If the user is deleting the plant, other requests for it are expected to fail, and show no message.
  const isExpected =
    code === 'NO_STATION_EXISTS' && method !== 'DELETE' && mentionsRemovedId(`${path} ${String(body)}`);
  if (!isExpected) handleErrorStatus(httpStatus, code, {authorization, isAuth});
  return {...fail(data, httpStatus >= 500 ? SERVER_ERROR : undefined), httpStatus};
}

/** The `shownSince` of the latest loading overlay under which a message has appeared. */
let overlayWithMessage: number | undefined;

/**
 * Shows a message if the user is waiting under a loading overlay. Several requests may fail under the same overlay, but
 * only the first one shows its message.
 */
function showOncePerOverlay(overlayShownSince: number | undefined, message: FailureMessage) {
  if (overlayShownSince === undefined || overlayShownSince === overlayWithMessage) return;
  overlayWithMessage = overlayShownSince;
  showToast(i18nt(message));
}

type ResponseContent = {status: number; body: string; isText: boolean};

async function readResponse(response: Response): Promise<ResponseContent> {
  const length = response.headers.get('content-length');
  const type = response.headers.get('content-type') ?? '';
  return {
    status: response.status,
    body: await response.text(),
    // A missing length does not mean an empty body, because chunked responses have no length.
    isText: (length !== null && Number(length) === 0) || /text\/(plain|html)/i.test(type),
  };
}

/** Rejects if the promise is still pending after the timeout. A later result is ignored. */
async function rejectAfter<T>(promise: Promise<T>, timeout: number): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeoutError = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new FetchTimeoutError()), timeout);
  });
  try {
    return await Promise.race([promise, timeoutError]);
  } finally {
    clearTimeout(timer);
  }
}

/** Returns the token of the session, that of a registration or password reset, or the configured default. */
const getAuthorization = async (): Promise<string> =>
  (await getWholeToken().catch(() => null)) ||
  (await getWholeTokenTemp().catch(() => null)) ||
  deployment.fallbackAuthorization;

/** Shows a message for an error that the caller has not handled, or opens the sign-in page for an invalid token. */
function handleErrorStatus(status: number, code: string | undefined, sent: SentAuthorization) {
  switch (status) {
    case 400:
    case 412:
      return showToast(parseErrorCode(code));
    case 401:
      return void handleInvalidToken(sent);
    case 403:
      return showToast(i18nt('request_status_403'));
    case 404:
      return showToast(i18nt('request_status_404'));
    case 429:
      return showToast(i18nt('request_status_429'));
  }
}

/** The authorization at the time of the request. `isAuth` is true if the request contained it. */
type SentAuthorization = {authorization: string; isAuth: boolean};

/**
 * Opens the sign-in page after status 401, unless the user is ending the session or a new session has started since the
 * request.
 */
async function handleInvalidToken({authorization, isAuth}: SentAuthorization) {
  if (isAuth && isBeingRemoved(authorization)) return;
  if (authorization !== (await getAuthorization())) return;
  // The default message says that the account has changed. That is wrong if the user has tried to end the session.
  await showReLoginAlertDialog(hasRemovalStarted(authorization) ? 'relogin_tips_1' : undefined);
}
