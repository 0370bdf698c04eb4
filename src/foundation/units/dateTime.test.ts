/*
 * Checks how epoch seconds become relative times, formatted dates and update texts, and how long a
 * month is. Relative times are measured against a frozen clock, while the formatted dates start
 * from fixed epoch seconds and are shown in UTC or a named time zone.
 */
import {
  formatInZone,
  formatLastUpdate,
  formatTime,
  fromNow,
  getDayCountOfMonth,
  getLastUpdateDateTime,
} from './dateTime';

const DAY = 86_400;

describe('fromNow', () => {
  // With a running clock, a millisecond could pass before `fromNow` reads the time: in the row for
  // -7200, -7199.999 seconds would be truncated to -7199, and so to -1 hour instead of -2.
  beforeEach(() => jest.useFakeTimers({now: new Date(2024, 5, 15, 12)}));
  afterEach(() => jest.useRealTimers());

  test.each([
    [30, {field: 0, invertal: 30}],
    [90, {field: 1, invertal: 1}],
    [0, {field: 0, invertal: 0}],
    [3 * DAY, {field: 3, invertal: 3}],
    [40 * DAY, {field: 4, invertal: 1}],
    [400 * DAY, {field: 5, invertal: 1}],
    [-600, {field: 0, invertal: 0}],
    [-7200, {field: 2, invertal: -2}],
  ])('describes a time %d seconds ago as %j', (seconds, relative) =>
    expect(fromNow(Date.now() / 1000 - seconds)).toEqual(relative),
  );
});

test('describes an update in the current second as one second ago', () => {
  expect(getLastUpdateDateTime({field: 0, invertal: 0})).toBe(getLastUpdateDateTime({field: 0, invertal: 1}));
  expect(getLastUpdateDateTime({field: 3, invertal: 4})).toContain('4');
  expect(getLastUpdateDateTime({})).toBe('* Data update time unknown');
});

test.each([
  [3600, 'h:m', '01:00'],
  ['1700000000', 'Y/M/D h:m:s Y', '2023/11/14 22:13:20 Y'],
  ['', 'Y', '1970'],
  ['soon', 'Y', '--'],
])('formatTime formats the time %j with the pattern "%s" as "%s"', (seconds, pattern, text) =>
  expect(formatTime(seconds, pattern)).toBe(text),
);

// 1711900800 is midnight in China. Where a phone writes it as 24:00, the offset would be 1920
// minutes instead of 480 without `hour % 24`.
test.each([
  ['PRC', 1_700_000_000, '2023/11/15 06:13:20 UTC+08:00'],
  ['Europe/Berlin', 1_700_000_000, '2023/11/14 23:13:20 UTC+01:00'],
  ['America/St_Johns', 1_720_000_000, '2024/07/03 07:16:40 UTC-02:30'],
  // In Europe, this hour does not exist, because daylight saving time begins on that day.
  ['PRC', 1_711_823_400, '2024/03/31 02:30:00 UTC+08:00'],
  ['PRC', 1_711_900_800, '2024/04/01 00:00:00 UTC+08:00'],
  ['Nowhere/Land', 1_700_000_000, '2023/11/14 22:13:20 UTC+00:00'],
  ['PRC', 'soon', '--'],
  ['PRC', 0, '--'],
  ['PRC', undefined, '--'],
])('formatInZone for the time zone %s shows the time %s as "%s"', (zone, seconds, text) =>
  expect(formatInZone(seconds, zone, 'YYYY/MM/DD HH:mm:ss [UTC]Z')).toBe(text),
);

// Day 0 of the following month is the last day of the requested one, so month 12 of 2024 goes
// through January 2025 back to 31.
test.each([
  [2000, 2, 29],
  [1900, 2, 28],
  [2024, 12, 31],
  [2024, 13, undefined],
  [undefined, 2, -1],
])('getDayCountOfMonth(%s, %s) returns %s', (year, month, days) =>
  expect(getDayCountOfMonth(year, month)).toBe(days),
);

// The appended offset is the current one, not that of the update, so a zone with daylight saving
// time would make these expectations depend on the season.
test.each([
  ['PRC', 1_700_000_000, '2023/11/15 06:13:20 UTC+08:00'],
  ['Moon', 1_700_000_000, '2023/11/14 22:13:20 UTC+00:00'],
  ['PRC', 0, '--'],
])('for a plant in the time zone %s, the last update at %s is shown as "%s"', (zone, seconds, text) => {
  expect(formatLastUpdate(seconds, zone)).toBe(text);
});
