/*
 * Covers building a path and checking it, which belong together: `isCompletePath` receives what
 * `path` has encoded.
 */
import {isCompletePath, path} from './path';

test.each([
  ['me@example.com', '/user/me@example.com/captcha'],
  ['a/b?c#d', '/user/a%2Fb%3Fc%23d/captcha'],
  [12, '/user/12/captcha'],
])('path encodes the value %j as a single segment', (value, expected) => {
  const encoded = path`/user/${value}/captcha`;
  expect(encoded).toBe(expected);
  expect(new URL(encoded, 'http://service').pathname).toBe(expected);
});

// The slash in `?next=/` would count as an empty segment if the query were checked too, so 0 and
// `...` would fail.
test.each([
  ['', false],
  [undefined, false],
  ['.', false],
  ['..', false],
  [0, true],
  ['...', true],
])('for a path with the value "%s", isCompletePath returns %s', (value, expected) => {
  expect(isCompletePath(path`/station/${value}?next=/`)).toBe(expected);
  expect(isCompletePath(path`/station/${value}/tags`)).toBe(expected);
});
