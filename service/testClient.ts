/** The service as tests ask it. */
import {createService} from './app';
import {Installation} from './installation';
import {demonstrationPassword, digest} from './world/people';

type Asked = {token?: string; form?: Record<string, string>; body?: unknown; method?: string};

/** Two data centres without ports, and the few steps that every client takes. */
export function start(installation = new Installation()) {
  const services = {
    CHINA: createService(installation, 'CHINA'),
    FOREIGN_1: createService(installation, 'FOREIGN_1'),
  };

  const ask = async (
    path: string,
    {token, form, body, method}: Asked = {},
    centre: 'CHINA' | 'FOREIGN_1' = 'CHINA',
  ) => {
    const response = await services[centre].request(path, {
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
    return {status: response.status, data: await response.json()};
  };

  const grant = (form: Record<string, string>, centre?: 'CHINA' | 'FOREIGN_1') =>
    ask('/oauth2-s/oauth/token', {form}, centre);

  const signIn = async (name: string, organisation?: number): Promise<string> => {
    const username = `${name}@vantrelo.test`;
    const password = digest(demonstrationPassword);
    const {data} = await grant({grant_type: 'password', username, password, identity_type: '2'});
    if (!organisation) return data.access_token;
    const access_token = data.access_token;
    return (await grant({grant_type: 'switch_org', org_id: String(organisation), access_token})).data
      .access_token;
  };

  const sendCode = async (address: string, captchaPurpose: string, body: object = {}) => {
    const kind = address.includes('@') ? 'email' : 'phone-number';
    return ask(`/user-s/acc/user/${kind}/${address}/captcha?captchaPurpose=${captchaPurpose}`, {body});
  };
  const lastCode = async (): Promise<string> => (await ask('/_control/codes')).data.at(-1).code;

  return {installation, ask, grant, signIn, sendCode, lastCode};
}
