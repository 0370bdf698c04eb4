/*
 * Runs the validator and the country check on fixed inputs and compares the message keys and
 * booleans that they return.
 */
import {checkIsVaildNMI4Tips, checkShouldShowNMI} from './nmi';

// The digits of the character codes add up to 87 for QAAAVZZZZZ, so its check digit is 3. For
// qaaavzzzzz they add up to 99, which gives 1.
test.each([
  ['accepts an empty value', '', ''],
  ['accepts ten characters without a check digit', 'QAAAVZZZZZ', ''],
  ['accepts the correct check digit', 'QAAAVZZZZZ3', ''],
  ['accepts the correct check digit for lower-case letters', 'qaaavzzzzz1', ''],
  [
    'rejects the check digit of upper-case letters after lower-case ones',
    'qaaavzzzzz3',
    'plantnmichecktip_2',
  ],
  ['rejects a letter as the check digit', 'QAAAVZZZZZA', 'plantnmichecktip_2'],
  ['rejects nine characters', 'QAAAVZZZZ', 'plantnmichecktip_1'],
  ['rejects a hyphen', 'QAAAV-ZZZZ', 'plantnmichecktip_1'],
])('the validation of meter identifiers %s', (_, value, error) =>
  expect(checkIsVaildNMI4Tips(value)).toBe(error),
);

// The id is compared as text, so 15 and '15' match but '015' does not.
test('shows the meter identifier only for plants in Australia', () =>
  expect([15, '15', '015', 1, undefined].map(checkShouldShowNMI)).toEqual([true, true, false, false, false]));
