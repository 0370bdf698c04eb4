import {interpolate, type MessageValue} from './interpolate';

test.each<[string, string, MessageValue[], string]>([
  ['one value takes the first XX alone', 'XX of XX', [0], '0 of XX'],
  ['several values go where their numbers stand', 'X2X names such as X1X', ['A', 'B'], 'B names such as A'],
  ['marks of the other kind stay', 'X1X and X2X', ['A'], 'X1X and X2X'],
  ['a missing value shows as such', 'X1X, X2X, X3X', [null, undefined, NaN], '-, -, -'],
  ['values are not filled again', 'X1X X2X', ['X2X %{v1} $&', 'B'], 'X2X %{v1} $& B'],
  ['numbered placeholders show which value is missing', '{0} {1}', ['A'], 'A [missing %{v1} value]'],
])('%s', (_, text, values, filled) => expect(interpolate(text, ...values)).toBe(filled));
