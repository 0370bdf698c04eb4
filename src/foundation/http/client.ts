/**
 * How services ask: one operation for each method and kind of body. All take the same named options last. Answers
 * and failures are those of `request`.
 */
import {formOf, queryOf, type Fields} from './query';
import {request, type RequestOptions} from './request';

export {FetchTimeoutError} from './request';
export type {
  ErrorHandler,
  ErrorHandlers,
  FetchError,
  FetchErrorHandler,
  RequestOptions,
  RequestResult,
} from './request';

const JSON_TYPE = 'application/json';

/** No text for no body. */
const jsonOf = (body: unknown): string | undefined => JSON.stringify(body ?? undefined);

export const get = <Data = unknown>(path: string, params?: Fields | null, options?: RequestOptions<Data>) =>
  request<Data>({method: 'GET', path: path + queryOf(params)}, options);

const withJson =
  (method: 'POST' | 'PUT' | 'DELETE') =>
  <Data = unknown>(path: string, body?: unknown, options?: RequestOptions<Data>) =>
    request<Data>({method, path, body: jsonOf(body), contentType: JSON_TYPE}, options);

export const post = withJson('POST');
export const put = withJson('PUT');
export const remove = withJson('DELETE');

export const postWithParams = <Data = unknown>(
  path: string,
  params?: Fields | null,
  body?: unknown,
  options?: RequestOptions<Data>,
) => post<Data>(path + queryOf(params), body, options);

export const postText = <Data = unknown>(path: string, text: string, options?: RequestOptions<Data>) =>
  request<Data>({method: 'POST', path, body: text, contentType: 'text/plain'}, options);

export const postForm = <Data = unknown>(path: string, body: Fields, options?: RequestOptions<Data>) =>
  request<Data>(
    {method: 'POST', path, body: formOf(body), contentType: 'application/x-www-form-urlencoded'},
    options,
  );

/** The platform writes the content type of a form with files, because it chooses what separates the parts. */
export const postFile = <Data = unknown>(path: string, form: FormData, options?: RequestOptions<Data>) =>
  request<Data>({method: 'POST', path, body: form}, options);
