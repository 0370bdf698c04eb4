/** How services ask: one operation for each method and kind of body. Answers and failures are those of `request`. */
import type {HostKey} from '@/foundation/config/environments';
import {formOf, queryOf, type Fields} from './query';
import {request, type ErrorHandler, type ErrorHandlers, type FetchErrorHandler} from './request';

export {FetchTimeoutError} from './request';
export type {ErrorHandler, ErrorHandlers, FetchError, FetchErrorHandler, RequestResult} from './request';

/** What most operations take last. Requests carry the sign-in and go to the service itself by default. */
type Options = [
  isAuth?: boolean,
  hostKey?: HostKey,
  errorHandler?: ErrorHandler,
  fetchErrorHandler?: FetchErrorHandler,
];

const named = ([isAuth, hostKey, errorHandler, fetchErrorHandler]: Options) => ({
  isAuth,
  hostKey,
  errorHandler,
  fetchErrorHandler,
});

const JSON_TYPE = 'application/json';

/** No text for no body. */
const jsonOf = (body: unknown): string | undefined => JSON.stringify(body ?? undefined);

export const get = <Data = any>(
  path: string,
  params?: Fields | null,
  isAuth?: boolean,
  hostKey?: HostKey,
  timeout?: number,
  errorHandler?: ErrorHandler,
  fetchErrorHandler?: FetchErrorHandler,
) =>
  request<Data>({
    method: 'GET',
    path: path + queryOf(params),
    timeout,
    ...named([isAuth, hostKey, errorHandler, fetchErrorHandler]),
  });

export const post = <Data = any>(
  path: string,
  body?: unknown,
  isAuth = true,
  hostKey?: HostKey,
  contentTypeWithoutAuth = JSON_TYPE,
  contentTypeWithAuth = JSON_TYPE,
  errorHandler?: ErrorHandler,
  fetchErrorHandler?: FetchErrorHandler,
) =>
  request<Data>({
    method: 'POST',
    path,
    body: jsonOf(body),
    contentType: isAuth ? contentTypeWithAuth : contentTypeWithoutAuth,
    ...named([isAuth, hostKey, errorHandler, fetchErrorHandler]),
  });

/** What `getWith` and `postWith` take by name. With them, services hand on the handlers of their callers. */
type NamedOptions = ErrorHandlers & {isAuth?: boolean; hostKey?: HostKey};

export const getWith = <Data = any>(
  path: string,
  params: Fields | null | undefined,
  {isAuth, hostKey, timeout, errorHandler, fetchErrorHandler}: NamedOptions & {timeout?: number},
) => get<Data>(path, params, isAuth, hostKey, timeout, errorHandler, fetchErrorHandler);

export const postWith = <Data = any>(
  path: string,
  body: unknown,
  {isAuth, hostKey, errorHandler, fetchErrorHandler}: NamedOptions,
) => post<Data>(path, body, isAuth, hostKey, undefined, undefined, errorHandler, fetchErrorHandler);

export const postText = <Data = any>(path: string, text: string, ...options: Options) =>
  request<Data>({method: 'POST', path, body: text, contentType: 'text/plain', ...named(options)});

export const postForm = <Data = any>(path: string, body: Fields, ...options: Options) =>
  request<Data>({
    method: 'POST',
    path,
    body: formOf(body),
    contentType: 'application/x-www-form-urlencoded',
    ...named(options),
  });

/** The platform writes the content type of a form with files, because it chooses what separates the parts. */
export const postFile = <Data = any>(path: string, form: FormData, ...options: Options) =>
  request<Data>({method: 'POST', path, body: form, ...named(options)});

const withJson =
  (method: 'POST' | 'PUT' | 'DELETE') =>
  <Data = any>(path: string, body?: unknown, ...options: Options) =>
    request<Data>({method, path, body: jsonOf(body), contentType: JSON_TYPE, ...named(options)});

export const put = withJson('PUT');
export const remove = withJson('DELETE');
const postJson = withJson('POST');

export const postWithParams = <Data = any>(
  path: string,
  params?: Fields | null,
  body?: unknown,
  ...options: Options
) => postJson<Data>(path + queryOf(params), body, ...options);
