import {path} from './path';

test.each([
  ['me@example.com', '/user/me@example.com/captcha'],
  ['a/b?c#d', '/user/a%2Fb%3Fc%23d/captcha'],
  ['..', '/user/%252E%252E/captcha'],
  [12, '/user/12/captcha'],
])('%s stays one segment', (value, written) => {
  const address = path`/user/${value}/captcha`;
  expect(address).toBe(written);
  expect(new URL(address, 'http://service').pathname).toBe(written);
});
