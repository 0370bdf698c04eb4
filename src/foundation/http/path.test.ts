import {isWhole, path} from './path';

test.each([
  ['me@example.com', '/user/me@example.com/captcha'],
  ['a/b?c#d', '/user/a%2Fb%3Fc%23d/captcha'],
  [12, '/user/12/captcha'],
])('%s stays one segment', (value, written) => {
  const address = path`/user/${value}/captcha`;
  expect(address).toBe(written);
  expect(new URL(address, 'http://service').pathname).toBe(written);
});

test.each([
  ['', false],
  [undefined, false],
  ['.', false],
  ['..', false],
  [0, true],
  ['...', true],
])('the value "%s" makes a whole path: %s', (value, expected) => {
  expect(isWhole(path`/station/${value}?next=/`)).toBe(expected);
  expect(isWhole(path`/station/${value}/tags`)).toBe(expected);
});
