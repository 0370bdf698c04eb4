/** One function for each HTTP method and type of body. All have the options and results of `request`. */
import {buildFormBody, buildQueryString, type RequestFields} from './query';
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

/** Returns undefined for a missing body. */
const toJson = (body: unknown): string | undefined => JSON.stringify(body ?? undefined);

export const get = <Data = unknown>(
  path: string,
  params?: RequestFields | null,
  options?: RequestOptions<Data>,
) => request<Data>({method: 'GET', path: path + buildQueryString(params)}, options);

const createJsonRequest =
  (method: 'POST' | 'PUT' | 'DELETE') =>
  <Data = unknown>(path: string, body?: unknown, options?: RequestOptions<Data>) =>
    request<Data>({method, path, body: toJson(body), contentType: JSON_TYPE}, options);

export const post = createJsonRequest('POST');
export const put = createJsonRequest('PUT');
export const remove = createJsonRequest('DELETE');

export const postWithParams = <Data = unknown>(
  path: string,
  params?: RequestFields | null,
  body?: unknown,
  options?: RequestOptions<Data>,
) => post<Data>(path + buildQueryString(params), body, options);

export const postText = <Data = unknown>(path: string, text: string, options?: RequestOptions<Data>) =>
  request<Data>({method: 'POST', path, body: text, contentType: 'text/plain'}, options);

export const postForm = <Data = unknown>(path: string, body: RequestFields, options?: RequestOptions<Data>) =>
  request<Data>(
    {method: 'POST', path, body: buildFormBody(body), contentType: 'application/x-www-form-urlencoded'},
    options,
  );

/** Sends files. `fetch` sets the content type itself, because that contains the boundary between the parts. */
export const postFile = <Data = unknown>(path: string, form: FormData, options?: RequestOptions<Data>) =>
  request<Data>({method: 'POST', path, body: form}, options);
