import {applyMiddleware, legacy_createStore as createStore} from 'redux';
import {actionLogger} from './actionLogger';

const SECRET = 'sesame-2024';

function written(action: {type: string; payload?: unknown}) {
  const print = jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  const store = createStore((_state: unknown, {payload}: any) => ({payload}), applyMiddleware(actionLogger));
  store.dispatch(action);
  const lines = print.mock.calls;
  print.mockRestore();
  return {lines, state: store.getState()};
}

test.each([
  ['a field at any depth', {type: 'SIGN_IN', payload: {form: [{newPassword: SECRET, account: 'anna'}]}}],
  ['a field in another spelling', {type: 'SIGN_IN', payload: {clear_text_pwd: SECRET, account: 'anna'}}],
  ['the slider signature', {type: 'VERIFY', payload: {awscSign: SECRET, account: 'anna'}}],
  ['a token inside an address', {type: 'OPEN', payload: {url: `https://a.b/?token=${SECRET}&account=anna`}}],
])('hides %s and shows the rest', (_, action) => {
  const text = JSON.stringify(written(action).lines);
  expect(text).not.toContain(SECRET);
  expect(text).toContain('anna');
});

test.each([
  'saveRegPassword',
  'saveRegPasswordAgain',
  'saveRegVerCode',
  'savePwdVerCode',
  'savePwdNewPassword',
  'savePwdNewPassword2',
  'EFFECT/SET_REG_VER_CODE',
])('hides the bare payload of %s', type => {
  expect(JSON.stringify(written({type, payload: SECRET}).lines[0])).not.toContain(SECRET);
});

test('logs an action, then the state after it, and changes neither', () => {
  const payload = {self: undefined as unknown, pick: () => 1, chosen: new Set([1])};
  payload.self = payload;
  const {lines, state} = written({type: 'PICK', payload});
  expect(lines.map(([label]) => label).slice(-2)).toEqual(['[ACTION]: ', '[STORE ]: ']);
  expect(state.payload).toBe(payload);
});
