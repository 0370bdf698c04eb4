/*
 * Checks the start of a day, the calendar day of a time and the position of each hour, mainly on
 * days when the clocks change. The start found by `getStartOfDay` feeds `createHourConverter`, and
 * `formatInZone` turns the result back into a local hour for comparison.
 */
import {formatInZone} from './dateTime';
import {createHourConverter, getDayInZone, getStartOfDay} from './zoneDays';

const toSeconds = (text: string) => Date.parse(text) / 1000;

// In Santiago, the offsets around 3 September give 03:00Z and 04:00Z. The first is still 23:00 on
// 2 September, so the second is the start. In Havana, both candidates lie on the day, and the
// earlier one wins. 30 February 2024 means 1 March.
test.each([
  ['in China, by the old name of its time zone', 'PRC', 2024, 5, 3, '2024-05-02T16:00:00Z'],
  ['on which daylight saving time begins', 'Europe/Berlin', 2024, 3, 31, '2024-03-30T23:00:00Z'],
  ['after the beginning of daylight saving time', 'Europe/Berlin', 2024, 4, 1, '2024-03-31T22:00:00Z'],
  ['without 00:00', 'America/Santiago', 2023, 9, 3, '2023-09-03T04:00:00Z'],
  ['with 00:00 twice', 'America/Havana', 2023, 11, 5, '2023-11-05T04:00:00Z'],
  ['after the end of the month', 'Asia/Kolkata', 2024, 2, 30, '2024-02-29T18:30:00Z'],
  ['in an unknown time zone, which is treated as UTC', 'Nowhere', 2024, 5, 3, '2024-05-03T00:00:00Z'],
])('finds the start of a day %s', (_, zone, year, month, day, start) => {
  expect(getStartOfDay({year, month, day}, zone)).toBe(toSeconds(start));
});

test('finds the calendar day of a time, which depends on the time zone', () => {
  const time = toSeconds('2024-05-03T20:00:00Z');
  expect(getDayInZone(time, 'PRC')).toEqual({year: 2024, month: 5, day: 4});
  expect(getDayInZone(time, 'America/Santiago')).toEqual({year: 2024, month: 5, day: 3});
});

// `length` is the number of hours that really pass. `skipped` is the local hour that does not
// exist.
test.each<[string, string, number, number, number, {length: number; skipped?: number}]>([
  ['that begins at 01:00', 'Africa/Cairo', 2024, 4, 26, {length: 23, skipped: 0}],
  ['before one that begins at 01:00', 'Africa/Cairo', 2024, 4, 25, {length: 24}],
  ['after one without 23:00', 'America/Godthab', 2026, 3, 29, {length: 24}],
  ['without 02:00', 'Europe/Berlin', 2024, 3, 31, {length: 23, skipped: 2}],
  ['with 02:00 twice', 'Europe/Berlin', 2024, 10, 27, {length: 25}],
  ['with 00:00 twice', 'America/Havana', 2024, 11, 3, {length: 25}],
  ['with 23:00 twice', 'America/Santiago', 2024, 4, 6, {length: 25}],
  ['without a clock change', 'PRC', 2024, 5, 3, {length: 24}],
])('finds every hour of a day %s (%s)', (_, zone, year, month, day, {length, skipped}) => {
  const dayStart = getStartOfDay({year, month, day}, zone);
  const secondsAt = createHourConverter(dayStart, zone);
  const hours = Array.from({length: 24}, (_unused, hour) => hour);
  // A skipped hour maps to the moment of the change: in Berlin on 31 March, hours 2 and 3 both
  // show 3.
  expect(hours.map(hour => Number(formatInZone(dayStart + secondsAt(hour), zone, 'H')))).toEqual(
    hours.map(hour => (hour === skipped ? hour + 1 : hour)),
  );
  // Hour 24 is the start of the next day and would be formatted as 0, so it is checked by elapsed
  // time.
  expect(secondsAt(24)).toBe(length * 3600);
});
