/*
 * Runs the password and text rules against tables of examples, where a row holds one result or
 * pattern and the texts that belong to it. Some texts sit on both sides of a limit, such as 50 and
 * 51 characters for `password`.
 */
import {checkNumber, passwordRule, RegRule} from '@/common/rules';

// `aaaaa123` has five equal characters in a row and gives `Six_Consecutive`, while `aaaa1234` has
// four and is `ok`. `1234567` is both too short and all digits, so its row also fixes that the
// length is reported first.
test.each([
  ['NULL', ['', '   ', undefined]],
  ['LESS_THEN_MIN_CHAR', ['a1b2c3d', '1234567']],
  ['ALL_UMBER', ['12345678', '1111111111']],
  ['ALL_LETTER', ['abcdEFGH']],
  ['Six_Consecutive', ['aaaaa123', '12aaaaa3', '123aaaaa', 'ab     12']],
  ['ok', ['aaaa1234', 'abcd 1234', 'éàüöäßñç']],
])('passwordRule classifies new passwords as "%s"', (result, passwords) => {
  expect(passwords.map(passwordRule)).toEqual(passwords.map(() => result));
});

test.each<[keyof typeof RegRule, string[], string[]]>([
  ['emailRegx', ['a.b-c@d-e.org', 'a@b.c.', 'a_1@b.c'], ['a..b@c.d', 'a@b', 'a b@c.d']],
  ['mobileRegx', ['', '7700900'], ['+44', '12 3']],
  ['userName', ['Elena_1-2', '王小明'], ['', 'a b', 'é']],
  ['password', ['ab cd ', 'x'.repeat(50)], ['abcde', 'abc\ndef', 'abc中def', 'x'.repeat(51)]],
  ['allEmptyOrEnter', ['', ' \n\t'], [' a ']],
  [
    'linkUrl',
    ['see https://a.example/x?y=1 now', 'http://127.0.0.1:4010'],
    ['www.a.example', 'http://localhost'],
  ],
])('RegRule.%s accepts valid texts and rejects others', (name, accepted, rejected) => {
  const isAccepted = (text: string) => RegRule[name].test(text);
  // Comparing the remaining texts with an empty list makes a failure show which texts broke the
  // rule.
  expect(accepted.filter(text => !isAccepted(text))).toEqual([]);
  expect(rejected.filter(isAccepted)).toEqual([]);
});

test('checkNumber accepts digits with at most one other character after the first digit', () => {
  expect(['123', '1.5', '1x5', '1.'].every(checkNumber)).toBe(true);
  expect(['', '.5', '1xx5', '1x5x'].some(checkNumber)).toBe(false);
});
