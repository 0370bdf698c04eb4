import {checkIsVaildNMI4Tips, checkShouldShowNMI} from './nmi';

test.each([
  ['nothing', '', ''],
  ['ten characters without a check digit', 'QAAAVZZZZZ', ''],
  ['the right check digit', 'QAAAVZZZZZ3', ''],
  ['the right one for small letters', 'qaaavzzzzz1', ''],
  ['the one for capitals after small letters', 'qaaavzzzzz3', 'plantnmichecktip_2'],
  ['a letter in its place', 'QAAAVZZZZZA', 'plantnmichecktip_2'],
  ['nine characters', 'QAAAVZZZZ', 'plantnmichecktip_1'],
  ['another sign', 'QAAAV-ZZZZ', 'plantnmichecktip_1'],
])('a meter identifier of %s', (_, value, fault) => expect(checkIsVaildNMI4Tips(value)).toBe(fault));

test('only plants in Australia have one', () =>
  expect([15, '15', '015', 1, undefined].map(checkShouldShowNMI)).toEqual([true, true, false, false, false]));
