/*
 * Sends actions through a real Redux store whose only middleware is the logger, and checks what
 * reaches `console.debug`. `logAction` gives each test a fresh store, and returns the printed
 * calls with the final state. Its reducer stores the payload, so a secret could appear in both
 * printed lines.
 */
import {applyMiddleware, legacy_createStore as createStore} from 'redux';
import {actionLogger} from './actionLogger';

const SECRET = 'sesame-2024';

function logAction(action: {type: string; payload?: unknown}) {
  const print = jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  const store = createStore((_state: unknown, {payload}: any) => ({payload}), applyMiddleware(actionLogger));
  store.dispatch(action);
  // Read before `mockRestore`, which also discards the calls that the spy has recorded.
  const lines = print.mock.calls;
  print.mockRestore();
  return {lines, state: store.getState()};
}

test.each([
  ['a password at any depth', {type: 'SIGN_IN', payload: {form: [{newPassword: SECRET, account: 'anna'}]}}],
  ['a password under another name', {type: 'SIGN_IN', payload: {clear_text_pwd: SECRET, account: 'anna'}}],
  ['the signature of a slider verification', {type: 'VERIFY', payload: {awscSign: SECRET, account: 'anna'}}],
  ['a token in a URL', {type: 'OPEN', payload: {url: `https://a.b/?token=${SECRET}&account=anna`}}],
])('the action logger masks %s, but no other values', (_, action) => {
  const text = JSON.stringify(logAction(action).lines);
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
])('the action logger masks the whole payload of %s', type => {
  // Checks only the action line. The state line holds `{payload: SECRET}`, and `payload` is not a
  // name that causes masking.
  expect(JSON.stringify(logAction({type, payload: SECRET}).lines[0])).not.toContain(SECRET);
});

test('the action logger logs the action and then the new state, without changing them', () => {
  // The reference to itself would cause endless recursion without the saved copies. The `Set` is
  // logged as "[Set]".
  const payload = {self: undefined as unknown, pick: () => 1, chosen: new Set([1])};
  payload.self = payload;
  const {lines, state} = logAction({type: 'PICK', payload});
  expect(lines.map(([label]) => label).slice(-2)).toEqual(['[ACTION]: ', '[STORE ]: ']);
  expect(state.payload).toBe(payload);
});
