/*
 * Runs the HTTP client against a mocked `fetch` and checks what callers and users notice: the
 * request sent, the result returned, the messages shown and the end of the session. A test
 * prepares a response, sends a request and then reads the recorders `fetchMock`, `toasts` and
 * `resetRoot`, which are reset before each test. Tokens go through the token storage, so they are
 * cleared as well. Some effects of a response with status 401 may come after the result, so those
 * tests wait for pending promises before they check.
 */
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
  type Expectation,
  expectBoolean,
  expectList,
  expectListWith,
  expectNumber,
  expectPage,
  expectPageWith,
  expectRecord,
  expectText,
  expectToken,
} from './expectations';
import {endSessionWith} from './endSessionWith';
import {path} from './path';

const fetchMock = jest.fn<Promise<Response>, [string, RequestInit & {headers: Record<string, string>}]>();
const toasts: string[] = [];
const resetRoot = jest.fn();

/**
 * The body of a `Response` can be read only once. Tests that need several valid results therefore
 * create a new response for each request, through `mockImplementation` or a second call of the
 * mock.
 */
const json = (status: number, body: unknown) =>
  new Response(JSON.stringify(body), {status, headers: {'content-type': 'application/json'}});
const getFirstRequest = () => fetchMock.mock.calls[0]!;
const createToken = (access_token: string) => ({access_token, token_type: 'Bearer'});
/**
 * A timer callback runs after the promise callbacks that are already queued. This lets work finish
 * that a request has started but not awaited.
 */
const waitForPromises = () => new Promise(resolve => setTimeout(resolve));

beforeEach(async () => {
  await clearToken();
  await clearTokenTemp();
  fetchMock.mockReset().mockResolvedValue(json(200, {}));
  global.fetch = fetchMock as unknown as typeof fetch;
  // Requests go to `hostPort` unless the option `hostKey` names another entry.
  ApiConfig.API_URL = {hostPort: 'http://service', ipPort: 'http://ip/'} as ApiHostTable;
  toasts.length = 0;
  toastHostRef.current = {show: ({text}) => void toasts.push(text)};

  resetRoot.mockReset();
  isNavigationReadyRef.current = true;
  // Any route other than `LoginPage` will do here, because the client handles a response with
  // status 401 differently when that page is open.
  currentRouteNameRef.current = 'Monitor';
  // `HomeCard` lies on top of `Root`, so a test can see in the argument of `resetRoot` which route
  // was replaced and which was kept.
  const state = {index: 1, routes: [{name: 'Root'}, {name: 'HomeCard'}]};
  navigationRef.current = {getRootState: () => state, resetRoot} as unknown as typeof navigationRef.current;
});

describe('an HTTP request', () => {
  // Query parameters with an empty value are dropped, and 0, false and an empty list count as
  // empty: of the seven parameters in the first case, `page` and `size` remain. A list is joined
  // before it is encoded, so its comma becomes `%2C`.
  test.each([
    [
      'omits empty parameters',
      {page: 1, word: '', tag: null, count: 0, ids: [], on: false, size: 20},
      '?page=1&size=20',
    ],
    ['encodes special characters in parameters', {word: 'a&b=c#d é'}, '?word=a%26b%3Dc%23d%20%C3%A9'],
    ['joins the values of a list with commas', {ids: [1, 2], on: true}, '?ids=1%2C2&on=true'],
    ['has no question mark without parameters', null, ''],
  ])('%s', async (_, params, query) => {
    await get('/plants', params);
    expect(getFirstRequest()[0]).toBe(`http://service/plants${query}`);
  });

  test('contains the token of the session, or else the temporary token, but no token if isAuth is false', async () => {
    const authorizations: unknown[] = [];
    const send = async (options?: {isAuth: boolean}) => {
      await get('/a', undefined, options);
      authorizations.push(fetchMock.mock.lastCall![1].headers.Authorization);
    };
    // The order of these steps matters: no token, then the temporary one, then both, where the
    // lasting one wins, and finally a request that declines the token although both are stored.
    await send();
    await saveTokenTemp(createToken('temporary'));
    await send();
    await saveToken(createToken('lasting'));
    await send();
    await send({isAuth: false});

    expect(authorizations).toEqual([undefined, 'Bearer temporary', 'Bearer lasting', undefined]);
  });

  test('sends zeros in form fields, and leaves the Content-Type of files to fetch', async () => {
    // Unlike in a query, 0 is a real value in a form field and has to arrive. Undefined is still
    // left out.
    await postForm('/token', {record_flag: 0, name: 'a b', org: undefined});
    expect(getFirstRequest()[1]).toMatchObject({
      body: 'record_flag=0&name=a%20b',
      headers: {'Content-Type': 'application/x-www-form-urlencoded', 'log-channel': 'ios', 'log-area': ''},
    });

    // For `FormData`, `fetch` writes the Content-Type itself, because the header must contain the
    // boundary that separates the parts. A header set by the client would lack it.
    await postFile('/file', new FormData());
    expect(fetchMock.mock.lastCall![1].headers).not.toHaveProperty('Content-Type');
  });
});

test('does not send a request if the ID in its path is missing', async () => {
  // The empty ID would otherwise produce a DELETE request for `/station/`, which does not name a
  // single station. The caller gets an ordinary failure instead of an exception.
  expect(await remove(path`/station/${''}`)).toMatchObject({status: false});
  expect(fetchMock).not.toHaveBeenCalled();
});

describe('the HTTP client', () => {
  const createTextResponse = (body: string, headers: Record<string, string>) =>
    new Response(body, {status: 200, headers});

  // Status 200 alone counts as success here. Status 201 gives a failure that still carries the
  // parsed body and the status.
  test.each([
    ['parses a response with JSON', json(200, {id: 1}), {status: true, data: {id: 1}}],
    [
      'returns a response with plain text unchanged',
      createTextResponse('DE', {'content-type': 'text/plain'}),
      {status: true, data: 'DE'},
    ],
    [
      'returns an empty text for a response without a body',
      createTextResponse('', {'content-type': 'application/json', 'content-length': '0'}),
      {status: true, data: ''},
    ],
    [
      'returns a failure for a response with status 201',
      json(201, {id: 1}),
      {status: false, data: {id: 1}, httpStatus: 201},
    ],
  ])('%s', async (_, response, result) => {
    fetchMock.mockResolvedValue(response);
    expect(await get('/a')).toEqual(result);
    expect(toasts).toEqual([]);
  });

  test('does not sign the user out after a response with status 401 and invalid JSON', async () => {
    await saveToken(createToken('lasting'));
    // The body cannot be parsed, so the status is not taken as an answer about the session: the
    // error handler is not asked and the token stays.
    fetchMock.mockResolvedValue(
      new Response('<', {status: 401, headers: {'content-type': 'application/json'}}),
    );
    const errorHandler = jest.fn();

    expect(await post('/a', {}, {errorHandler})).toMatchObject({
      status: false,
    });
    // Without this wait, a token deleted shortly after the result would go unnoticed.
    await waitForPromises();
    expect(errorHandler).not.toHaveBeenCalled();
    expect(await getWholeToken()).toBe('Bearer lasting');
  });

  test('shows the message for an error code, unless the caller handles the error', async () => {
    const mockError = () => fetchMock.mockResolvedValue(json(412, {code: 'CAPTCHA_WRONG'}));
    mockError();
    expect(await get('/a')).toEqual({status: false, data: {code: 'CAPTCHA_WRONG'}, httpStatus: 412});
    expect(toasts).toEqual(['Incorrect verification code']);

    mockError();
    // Returning true marks the error as handled. The number of messages therefore stays at the one
    // from the first request.
    const errorHandler = jest.fn(() => true);
    await get('/a', undefined, {errorHandler});
    expect(errorHandler).toHaveBeenCalledWith(412, 'CAPTCHA_WRONG');
    expect(toasts).toHaveLength(1);
  });

  test('shows a message if the network connection fails, unless the caller handles the error', async () => {
    fetchMock.mockRejectedValue(new TypeError('offline'));
    // Without a handler, the result has an `error` instead of a `status`. With a handler that
    // returns true, it is a failure with `status: false`.
    expect(await get('/a')).toEqual({error: {message: 'offline'}});
    expect(toasts).toHaveLength(1);

    const fetchErrorHandler = () => true;
    expect(await get('/a', undefined, {fetchErrorHandler})).toMatchObject({
      status: false,
    });
    expect(toasts).toHaveLength(1);
  });

  test('returns a failure without a message after the timeout if the body of a response never ends', async () => {
    // The stream delivers one character and is never closed. The headers arrive at once, so the
    // timeout also has to cover the reading of the body.
    const endless = new ReadableStream({start: part => part.enqueue(new TextEncoder().encode('{'))});
    fetchMock.mockResolvedValue(new Response(endless));

    const result = await get('', undefined, {isAuth: false, hostKey: 'ipPort', timeout: 20});

    expect(result).toEqual({status: false, data: expect.any(FetchTimeoutError)});
    // No loading overlay is set in this test, so the timeout stays silent.
    expect(toasts).toEqual([]);
  });
});

// Broken entries are removed instead of failing the whole request. `count` still includes them:
// `[null, {id: 1}]` leaves one entry in `data`, but `count` is 2. An ID of 0 is complete, an empty
// text is not.
test.each<[string, Expectation<unknown>, unknown, unknown]>([
  ['a list', expectList, [{id: 1}], [{id: 1}]],
  ['null for an empty list', expectList, null, []],
  ['a list with a broken entry, which it removes', expectList, [null, {id: 1}, 'x'], [{id: 1}]],
  [
    'a list with incomplete entries, which it removes',
    expectListWith('id'),
    [{}, {id: ''}, {id: 0}],
    [{id: 0}],
  ],
  ['a page without entries', expectPage, {total: 0, data: null}, {total: 0, data: [], count: 0}],
  [
    'a page with a broken entry, which it removes',
    expectPage,
    {data: [null, {id: 1}]},
    {data: [{id: 1}], count: 2},
  ],
  [
    'a page with an incomplete entry, which it removes',
    expectPageWith('id'),
    {data: [{}, {id: 1}]},
    {data: [{id: 1}], count: 2},
  ],
  ['a token', expectToken, createToken('lasting'), createToken('lasting')],
  ['a text that contains a number', expectNumber, '12', 12],
  ['the boolean false', expectBoolean, false, false],
])('the expect option accepts %s', async (_, expected, body, data) => {
  fetchMock.mockResolvedValue(json(200, body));
  expect(await get('/a', undefined, {expect: expected})).toEqual({status: true, data});
});

/**
 * A network can answer with its own page and status 200. `json` sends the page as a valid JSON
 * text, so neither the status nor the parser reveals it, and the client has to recognise the
 * content.
 */
const page = '<!DOCTYPE html><title>Welcome to our network</title>';
// These bodies all arrive with status 200 and as valid JSON, so the failure comes from checking
// the content. The empty text needs its own case, because `Number('')` is 0.
test.each<[string, Expectation<unknown> | undefined, unknown]>([
  ['a record instead of a list', expectList, {code: 'BUSY'}],
  ['a list instead of a record', expectRecord, []],
  ['null instead of a record', expectRecord, null],
  ['a page whose entries are not a list', expectPage, {total: 1, data: {}}],
  ['a record instead of a page', expectPage, {code: 'BUSY'}],
  ['a token response without the token', expectToken, {token_type: 'Bearer'}],
  ['an empty text instead of a number', expectNumber, ''],
  ['a record instead of a boolean', expectBoolean, {}],
  ['a web page instead of a text', expectText, page],
  ['a web page, even without the expect option', undefined, page],
])('a request fails if the response contains %s', async (_, expected, body) => {
  fetchMock.mockResolvedValue(json(200, body));
  expect(await get('/a', undefined, {expect: expected})).toEqual({
    status: false,
    data: expect.any(Error),
  });
});

describe('a failed request', () => {
  // This body has no data and no end, so the request runs into the timeout of 20 ms that `send`
  // sets.
  const createEndlessResponse = () => new Response(new ReadableStream());
  const createInvalidJson = () => new Response('<', {headers: {'content-type': 'application/json'}});
  const send = (options?: RequestOptions) => get('/a', undefined, {isAuth: false, timeout: 20, ...options});
  const loadingView = {showLoading: jest.fn(), fadeLoading: jest.fn(), dismissLoading: jest.fn()};
  // The value identifies an overlay, and undefined means that none is shown. `Math.random()`
  // stands for a new overlay, also across the three cases, so a message shown in one case does not
  // suppress one in the next.
  const setOverlay = (since?: number) =>
    (mLoadingComponentRef.current = {...loadingView, shownSince: () => since});
  afterEach(() => (mLoadingComponentRef.current = null));

  test.each([
    ['the service has an internal error', () => json(500, {}), /^Server error/],
    ['the response is not valid JSON', createInvalidJson, /^Server error/],
    ['the response takes too long', createEndlessResponse, /^Network connection failed/],
  ])('shows one message per loading overlay if %s', async (_, createResponse, message) => {
    fetchMock.mockImplementation(async () => createResponse());
    setOverlay();
    // Without an overlay the user is not waiting, so the failure is silent. The next request has
    // an overlay, but its handlers deal with the error.
    await send();
    setOverlay(Math.random());
    await send({errorHandler: () => true, fetchErrorHandler: () => true});
    expect(toasts).toEqual([]);

    // The overlay of the handled request is still shown. Both requests fail under it, and together
    // they produce one message.
    await Promise.all([send(), send()]);
    expect(toasts).toEqual([expect.stringMatching(message)]);

    // A new overlay allows a second message. `isUserWaiting` then brings the third without any
    // overlay, which makes three in total.
    setOverlay(Math.random());
    await send();
    setOverlay();
    await send({isUserWaiting: true});
    expect(toasts).toHaveLength(3);
  });
});

describe('a response with status 401', () => {
  beforeEach(async () => {
    await saveToken(createToken('lasting'));
    // This runs after the outer `beforeEach` and replaces its default response. Each request gets
    // its own response object, because several tests send more than one.
    fetchMock.mockImplementation(async () => json(401, {}));
  });

  test('opens the sign-in page only once if several requests get a response with status 401', async () => {
    // The three requests fail with the same token. The first to be handled ends the session, and
    // the others must not repeat the message or the navigation.
    await Promise.all([get('/a'), get('/b'), get('/c')]);
    await waitForPromises();

    expect(await getWholeToken()).toBeNull();
    expect(toasts).toHaveLength(1);
    // The sign-in page takes the place of `HomeCard` at index 1, and `Root` stays below it.
    expect(resetRoot.mock.calls).toEqual([
      [{index: 1, routes: [{name: 'Root'}, {name: 'LoginPage', params: undefined}]}],
    ]);
  });

  test('deletes the token without a message if the sign-in page is already open', async () => {
    currentRouteNameRef.current = 'LoginPage';
    await get('/a');
    await waitForPromises();

    expect(await getWholeToken()).toBeNull();
    expect(toasts).toEqual([]);
    expect(resetRoot).not.toHaveBeenCalled();
  });

  test('is ignored while the user signs out, but ends the session if signing out has failed', async () => {
    const respond: ((response: Response) => void)[] = [];
    fetchMock.mockImplementation(() => new Promise(resolve => respond.push(resolve)));
    const signOut = endSessionWith(() => post('/logout'));
    // Each wait lets the request before it reach `fetch`. This fixes the order in `respond`: index
    // 0 is the request for signing out, index 1 is the list.
    await waitForPromises();
    const list = get('/a');
    await waitForPromises();
    // The list is answered while signing out is still pending, so its status 401 has no effect.
    // Signing out then fails with status 500, and the token is still there.
    respond[1]!(json(401, {}));
    await list;
    respond[0]!(json(500, {}));
    await signOut;
    await waitForPromises();
    expect(await getWholeToken()).toBe('Bearer lasting');
    expect(toasts).toEqual([]);

    // The service may have ended the session although it returned an error for signing out. The default message would
    // wrongly say that the account has changed.
    fetchMock.mockImplementation(async () => json(401, {}));
    await get('/a');
    await waitForPromises();
    expect(await getWholeToken()).toBeNull();
    expect(toasts).toEqual(['Please log in again']);
  });

  test.each([true, false])(
    'does not end a session that started after the request (isAuth: %s)',
    async isAuth => {
      // The new token is stored while the request is under way, as if the user had signed in again
      // in the meantime. The response refers to the earlier token, or to no token if `isAuth` is
      // false, so it says nothing about the new session.
      fetchMock.mockImplementation(async () => {
        await saveToken(createToken('newer'));
        return json(401, {});
      });
      await get('/a', undefined, {isAuth});
      await waitForPromises();

      expect(await getWholeToken()).toBe('Bearer newer');
      expect(resetRoot).not.toHaveBeenCalled();
    },
  );
});
