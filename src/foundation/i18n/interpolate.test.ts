/*
 * Checks how values replace both kinds of placeholders. X1X counts from 1 but {0} from 0, so a
 * single value fills {0} and leaves {1} missing. The value with $& must appear literally, not as a
 * replacement pattern.
 */
import {interpolate, type MessageValue} from './interpolate';

test.each<[string, string, MessageValue[], string]>([
  ['replaces only the first XX by a single value', 'XX of XX', [0], '0 of XX'],
  ['inserts several values by their numbers', 'X2X names such as X1X', ['A', 'B'], 'B names such as A'],
  ['does not replace X1X by a single value', 'X1X and X2X', ['A'], 'X1X and X2X'],
  ['shows a dash for null, undefined and NaN', 'X1X, X2X, X3X', [null, undefined, NaN], '-, -, -'],
  ['does not replace placeholders inside values', 'X1X X2X', ['X2X %{v1} $&', 'B'], 'X2X %{v1} $& B'],
  ['shows which value of a numbered placeholder is missing', '{0} {1}', ['A'], 'A [missing %{v1} value]'],
])('interpolate %s', (_, text, values, expected) => expect(interpolate(text, ...values)).toBe(expected));
