/*
 * Builds one service per data centre around the same `installation` and returns helpers that call
 * them. All helpers send their requests through `sendRequest`, which picks the service and encodes
 * the body. Without a data centre, requests go to `CHINA`, as those of `signIn`, `sendCode` and
 * `getLastCode` do.
 */
import {createService} from './app';
import {Installation} from './installation';
import {demonstrationPassword, hashPassword} from './world/people';

type RequestOptions = {token?: string; form?: Record<string, string>; body?: unknown; method?: string};

/** Starts the service in memory, without ports, and returns functions that send it requests. */
export function startService(installation = new Installation()) {
  const services = {
    CHINA: createService(installation, 'CHINA'),
    FOREIGN_1: createService(installation, 'FOREIGN_1'),
  };

  const sendRequest = async (
    path: string,
    {token, form, body, method}: RequestOptions = {},
    dataCentre: 'CHINA' | 'FOREIGN_1' = 'CHINA',
  ) => {
    // A form takes precedence over `body`. Only `undefined` counts as no body, so `null` is sent
    // as JSON with POST.
    const response = await services[dataCentre].request(path, {
      method: method ?? (form || body !== undefined ? 'POST' : 'GET'),
      headers: {
        ...(token && {authorization: `bearer ${token}`}),
        'content-type': form ? 'application/x-www-form-urlencoded' : 'application/json',
      },
      body: form
        ? new URLSearchParams(form).toString()
        : body === undefined
          ? undefined
          : JSON.stringify(body),
    });
    // Rejects if the response is not JSON, even when a test needs only the status.
    return {status: response.status, data: await response.json()};
  };

  const requestToken = (form: Record<string, string>, dataCentre?: 'CHINA' | 'FOREIGN_1') =>
    sendRequest('/oauth2-s/oauth/token', {form}, dataCentre);

  const signIn = async (name: string, organisation?: number): Promise<string> => {
    const username = `${name}@vantrelo.test`;
    const password = hashPassword(demonstrationPassword);
    const {data} = await requestToken({grant_type: 'password', username, password, identity_type: '2'});
    // The password grant's token is returned as it is, or exchanged for one of the organisation,
    // such as 501.
    if (!organisation) return data.access_token;
    const access_token = data.access_token;
    return (await requestToken({grant_type: 'switch_org', org_id: String(organisation), access_token})).data
      .access_token;
  };

  // The default `{}` makes this a POST request.
  const sendCode = async (address: string, captchaPurpose: string, body: object = {}) => {
    const kind = address.includes('@') ? 'email' : 'phone-number';
    return sendRequest(`/user-s/acc/user/${kind}/${address}/captcha?captchaPurpose=${captchaPurpose}`, {
      body,
    });
  };
  // Reads the last list entry, so it throws while there is none.
  const getLastCode = async (): Promise<string> => (await sendRequest('/_control/codes')).data.at(-1).code;

  return {installation, callService: sendRequest, requestToken, signIn, sendCode, getLastCode};
}
