import {ApiConfig} from '@/foundation/config/apiConfig';
import type {ApiHostTable} from '@/foundation/config/environments';
import {mLoadingComponentRef} from '@/foundation/holders/loadingView';
import {currentRouteNameRef, isNavigationReadyRef, navigationRef} from '@/foundation/holders/navigation';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {
  clearToken,
  clearTokenTemp,
  getWholeToken,
  saveToken,
  saveTokenTemp,
} from '@/foundation/storage/tokens';
import {FetchTimeoutError, get, post, postFile, postForm, remove, type RequestOptions} from './client';
import {
  flag,
  listOf,
  listWith,
  number,
  pageOf,
  pageWith,
  recordOf,
  text,
  token as tokenAnswer,
  type Expectation,
} from './expectations';
import {endingSignIn} from './endingSignIn';
import {path} from './path';

const fetchMock = jest.fn<Promise<Response>, [string, RequestInit & {headers: Record<string, string>}]>();
const toasts: string[] = [];
const resetRoot = jest.fn();

const json = (status: number, body: unknown) =>
  new Response(JSON.stringify(body), {status, headers: {'content-type': 'application/json'}});
const sent = () => fetchMock.mock.calls[0]!;
const token = (access_token: string) => ({access_token, token_type: 'Bearer'});
const settled = () => new Promise(resolve => setTimeout(resolve));

beforeEach(async () => {
  await clearToken();
  await clearTokenTemp();
  fetchMock.mockReset().mockResolvedValue(json(200, {}));
  global.fetch = fetchMock as unknown as typeof fetch;
  ApiConfig.API_URL = {hostPort: 'http://service', ipPort: 'http://ip/'} as ApiHostTable;
  toasts.length = 0;
  toastHostRef.current = {show: ({text}) => void toasts.push(text)};

  resetRoot.mockReset();
  isNavigationReadyRef.current = true;
  currentRouteNameRef.current = 'Monitor';
  const state = {index: 1, routes: [{name: 'Root'}, {name: 'HomeCard'}]};
  navigationRef.current = {getRootState: () => state, resetRoot} as unknown as typeof navigationRef.current;
});

describe('what is sent', () => {
  test.each([
    [
      'empty values are left out',
      {page: 1, word: '', tag: null, count: 0, ids: [], on: false, size: 20},
      '?page=1&size=20',
    ],
    ['signs of an address stay part of the value', {word: 'a&b=c#d é'}, '?word=a%26b%3Dc%23d%20%C3%A9'],
    ['a list is joined', {ids: [1, 2], on: true}, '?ids=1%2C2&on=true'],
    ['no parameters', null, ''],
  ])('%s', async (_, params, query) => {
    await get('/plants', params);
    expect(sent()[0]).toBe(`http://service/plants${query}`);
  });

  test('the sign-in goes before the temporary one, and neither where none is wanted', async () => {
    const authorizations: unknown[] = [];
    const ask = async (options?: {isAuth: boolean}) => {
      await get('/a', undefined, options);
      authorizations.push(fetchMock.mock.lastCall![1].headers.Authorization);
    };
    await ask();
    await saveTokenTemp(token('temporary'));
    await ask();
    await saveToken(token('lasting'));
    await ask();
    await ask({isAuth: false});

    expect(authorizations).toEqual([undefined, 'Bearer temporary', 'Bearer lasting', undefined]);
  });

  test('a form keeps 0 and false, and a form with files lets the platform name its type', async () => {
    await postForm('/token', {record_flag: 0, name: 'a b', org: undefined});
    expect(sent()[1]).toMatchObject({
      body: 'record_flag=0&name=a%20b',
      headers: {'Content-Type': 'application/x-www-form-urlencoded', 'log-channel': 'ios', 'log-area': ''},
    });

    await postFile('/file', new FormData());
    expect(fetchMock.mock.lastCall![1].headers).not.toHaveProperty('Content-Type');
  });
});

test('nothing is sent to the address that is left when an id is missing', async () => {
  expect(await remove(path`/station/${''}`)).toMatchObject({status: false});
  expect(fetchMock).not.toHaveBeenCalled();
});

describe('what comes back', () => {
  const text = (body: string, headers: Record<string, string>) => new Response(body, {status: 200, headers});

  test.each([
    ['JSON', json(200, {id: 1}), {status: true, data: {id: 1}}],
    ['plain text', text('DE', {'content-type': 'text/plain'}), {status: true, data: 'DE'}],
    [
      'an empty answer',
      text('', {'content-type': 'application/json', 'content-length': '0'}),
      {status: true, data: ''},
    ],
    ['a success other than 200', json(201, {id: 1}), {status: false, data: {id: 1}}],
  ])('%s', async (_, response, result) => {
    fetchMock.mockResolvedValue(response);
    expect(await get('/a')).toEqual(result);
    expect(toasts).toEqual([]);
  });

  test('a body that is no JSON fails without signing anybody out', async () => {
    await saveToken(token('lasting'));
    fetchMock.mockResolvedValue(
      new Response('<', {status: 401, headers: {'content-type': 'application/json'}}),
    );
    const errorHandler = jest.fn();

    expect(await post('/a', {}, {errorHandler})).toMatchObject({
      status: false,
    });
    await settled();
    expect(errorHandler).not.toHaveBeenCalled();
    expect(await getWholeToken()).toBe('Bearer lasting');
  });

  test('a refusal is explained, unless the caller does it', async () => {
    const refuse = () => fetchMock.mockResolvedValue(json(412, {code: 'CAPTCHA_WRONG'}));
    refuse();
    expect(await get('/a')).toEqual({status: false, data: {code: 'CAPTCHA_WRONG'}});
    expect(toasts).toEqual(['Incorrect verification code']);

    refuse();
    const errorHandler = jest.fn(() => true);
    await get('/a', undefined, {errorHandler});
    expect(errorHandler).toHaveBeenCalledWith(412, 'CAPTCHA_WRONG');
    expect(toasts).toHaveLength(1);
  });

  test('a lost network shows a message, unless the caller takes it', async () => {
    fetchMock.mockRejectedValue(new TypeError('offline'));
    expect(await get('/a')).toEqual({error: {message: 'offline'}});
    expect(toasts).toHaveLength(1);

    const fetchErrorHandler = () => true;
    expect(await get('/a', undefined, {fetchErrorHandler})).toMatchObject({
      status: false,
    });
    expect(toasts).toHaveLength(1);
  });

  test('an answer whose body never ends is given up in time, without a message', async () => {
    const endless = new ReadableStream({start: part => part.enqueue(new TextEncoder().encode('{'))});
    fetchMock.mockResolvedValue(new Response(endless));

    const result = await get('', undefined, {isAuth: false, hostKey: 'ipPort', timeout: 20});

    expect(result).toEqual({status: false, data: expect.any(FetchTimeoutError)});
    expect(toasts).toEqual([]);
  });
});

test.each<[string, Expectation<unknown>, unknown, unknown]>([
  ['a list', listOf, [{id: 1}], [{id: 1}]],
  ['no list', listOf, null, []],
  ['a list with a broken entry', listOf, [null, {id: 1}, 'x'], [{id: 1}]],
  ['a list with entries that say nothing', listWith('id'), [{}, {id: ''}, {id: 0}], [{id: 0}]],
  ['a page without entries', pageOf, {total: 0, data: null}, {total: 0, data: [], count: 0}],
  ['a page with a broken entry', pageOf, {data: [null, {id: 1}]}, {data: [{id: 1}], count: 2}],
  ['a page with one that says nothing', pageWith('id'), {data: [{}, {id: 1}]}, {data: [{id: 1}], count: 2}],
  ['a sign-in', tokenAnswer, token('lasting'), token('lasting')],
  ['a number as text', number, '12', 12],
  ['a refusal', flag, false, false],
])('%s is what was expected', async (_, expected, answer, data) => {
  fetchMock.mockResolvedValue(json(200, answer));
  expect(await get('/a', undefined, {expect: expected})).toEqual({status: true, data});
});

const page = '<!DOCTYPE html><title>Welcome to our network</title>';
test.each<[string, Expectation<unknown> | undefined, unknown]>([
  ['a record in place of a list', listOf, {code: 'BUSY'}],
  ['a list in place of a record', recordOf, []],
  ['nothing in place of a record', recordOf, null],
  ['a page whose entries are no list', pageOf, {total: 1, data: {}}],
  ['a record in place of a page', pageOf, {code: 'BUSY'}],
  ['a sign-in without a token', tokenAnswer, {token_type: 'Bearer'}],
  ['an empty text in place of a number', number, ''],
  ['a record in place of yes or no', flag, {}],
  ['a web page in place of a text', text, page],
  ['a web page after a change', undefined, page],
])('%s counts as no answer', async (_, expected, answer) => {
  fetchMock.mockResolvedValue(json(200, answer));
  expect(await get('/a', undefined, {expect: expected})).toEqual({
    status: false,
    data: expect.any(Error),
  });
});

describe('a failure that nobody explains', () => {
  const endless = () => new Response(new ReadableStream());
  const unreadable = () => new Response('<', {headers: {'content-type': 'application/json'}});
  const ask = (options?: RequestOptions) => get('/a', undefined, {isAuth: false, timeout: 20, ...options});
  const veil = {showLoading: jest.fn(), fadeLoading: jest.fn(), dismissLoading: jest.fn()};
  const putUpVeil = (since?: number) => (mLoadingComponentRef.current = {...veil, shownSince: () => since});
  afterEach(() => (mLoadingComponentRef.current = null));

  test.each([
    ['a service in trouble', () => json(500, {}), /^Server error/],
    ['an unreadable answer', unreadable, /^Server error/],
    ['no answer in time', endless, /^Network connection failed/],
  ])('%s: one message for whoever waits under a veil', async (_, answer, message) => {
    fetchMock.mockImplementation(async () => answer());
    putUpVeil();
    await ask();
    putUpVeil(Math.random());
    await ask({errorHandler: () => true, fetchErrorHandler: () => true});
    expect(toasts).toEqual([]);

    await Promise.all([ask(), ask()]);
    expect(toasts).toEqual([expect.stringMatching(message)]);

    putUpVeil(Math.random());
    await ask();
    putUpVeil();
    await ask({isAwaited: true});
    expect(toasts).toHaveLength(3);
  });
});

describe('a sign-in that the service no longer knows', () => {
  beforeEach(async () => {
    await saveToken(token('lasting'));
    fetchMock.mockImplementation(async () => json(401, {}));
  });

  test('leads to the sign-in page once, however many requests fail', async () => {
    await Promise.all([get('/a'), get('/b'), get('/c')]);
    await settled();

    expect(await getWholeToken()).toBeNull();
    expect(toasts).toHaveLength(1);
    expect(resetRoot.mock.calls).toEqual([
      [{index: 1, routes: [{name: 'Root'}, {name: 'LoginPage', params: undefined}]}],
    ]);
  });

  test('is only forgotten on the sign-in page', async () => {
    currentRouteNameRef.current = 'LoginPage';
    await get('/a');
    await settled();

    expect(await getWholeToken()).toBeNull();
    expect(toasts).toEqual([]);
    expect(resetRoot).not.toHaveBeenCalled();
  });

  test('is no news while the user ends it', async () => {
    const answers: ((answer: Response) => void)[] = [];
    fetchMock.mockImplementation(() => new Promise(resolve => answers.push(resolve)));
    const end = endingSignIn(() => post('/logout'));
    await settled();
    const list = get('/a');
    await settled();
    answers[1]!(json(401, {}));
    await list;
    answers[0]!(json(500, {}));
    await end;
    await settled();
    expect(await getWholeToken()).toBe('Bearer lasting');
    expect(toasts).toEqual([]);

    // It has not ended after all, or nobody has heard of it. Then it was no administrator who changed the account.
    fetchMock.mockImplementation(async () => json(401, {}));
    await get('/a');
    await settled();
    expect(await getWholeToken()).toBeNull();
    expect(toasts).toEqual(['Please log in again']);
  });

  test.each([true, false])('does not end a newer one, carried by the request or not: %s', async isAuth => {
    fetchMock.mockImplementation(async () => {
      await saveToken(token('newer'));
      return json(401, {});
    });
    await get('/a', undefined, {isAuth});
    await settled();

    expect(await getWholeToken()).toBe('Bearer newer');
    expect(resetRoot).not.toHaveBeenCalled();
  });
});
