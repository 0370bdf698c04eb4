/*
 * Checks how reports are merged into bars and where the day is cut off. Clock texts become epoch
 * seconds by adding them to the midnight of the zone, and the expected ranges are clock times in
 * that zone.
 */
import {buildTimelineBars} from './buildTimelineBars';

/** The start of 1 May 2024 in Shanghai, in epoch seconds. */
const midnight = Date.UTC(2024, 3, 30, 16) / 1000;
/**
 * Hours may exceed 23 to reach past midnight: "24:30" gives 88200.
 */
const toSeconds = (clock: string) => {
  const [hours = 0, minutes = 0] = clock.split(':').map(Number);
  return hours * 3600 + minutes * 60;
};

// A gap of exactly 360 seconds, as from 10:05 to 10:11, still joins; 420 seconds split. A lone
// report gives a bar of length 0.
test.each<[string, string[], string[]]>([
  ['two bars for two periods', ['10:00', '10:05', '10:11', '12:00', '12:03'], ['10:00-10:11', '12:00-12:03']],
  ['one bar if a report is a minute late', ['10:00', '10:06'], ['10:00-10:06']],
  ['two bars if a report is missing', ['10:00', '10:07'], ['10:00-10:00', '10:07-10:07']],
  ['no bars without reports', [], []],
])('the timeline of an alert has %s', (_, clocks, ranges) => {
  const stamps = clocks.map(clock => midnight + toSeconds(clock));
  expect(buildTimelineBars(stamps, midnight, 'PRC').map(({range}) => range)).toEqual(ranges);
});

test('the timeline of an alert does not include the next day', () => {
  // 24:00 is the end of the day itself and is already excluded.
  const stamps = ['23:50', '23:55', '24:00', '24:05'].map(clock => midnight + toSeconds(clock));
  expect(buildTimelineBars(stamps, midnight, 'PRC')).toMatchObject([
    {start: toSeconds('23:50'), end: toSeconds('23:55'), len: 300, range: '23:50-23:55'},
  ]);
});

test('the timeline of an alert includes the last hour of a day with 25 hours', () => {
  // Clocks are set back on this day, so texts count elapsed hours: 12:00 becomes 11:00, and only
  // 25:00 is the end.
  const summerMidnight = Date.UTC(2024, 9, 26, 22) / 1000;
  const late = ['12:00', '24:30', '24:36', '25:00'].map(clock => summerMidnight + toSeconds(clock));
  expect(buildTimelineBars(late, summerMidnight, 'Europe/Berlin').map(({range}) => range)).toEqual([
    '11:00-11:00',
    '23:30-23:36',
  ]);
});
