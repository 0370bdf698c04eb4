/*
 * Checks how `timelineBars` joins report times to stretches, cuts them off at the end of the day
 * and labels them in the zone. The stamps are offsets added to a midnight in epoch seconds, so a
 * time such as 24:05 can point beyond the day.
 */
import {timelineBars} from './timelineBars';

/** Midnight of 1 May 2024 in Shanghai. */
const midnight = Date.UTC(2024, 3, 30, 16) / 1000;
const seconds = (clock: string) => {
  const [hours = 0, minutes = 0] = clock.split(':').map(Number);
  return hours * 3600 + minutes * 60;
};

// Six minutes are 360 seconds, which is just the longest gap that still joins two reports. Seven
// minutes are 420 and start a new bar.
test.each<[string, string[], string[]]>([
  ['two stretches', ['10:00', '10:05', '10:11', '12:00', '12:03'], ['10:00-10:11', '12:00-12:03']],
  ['a report that came a minute late', ['10:00', '10:06'], ['10:00-10:06']],
  ['a report that failed to come', ['10:00', '10:07'], ['10:00-10:00', '10:07-10:07']],
  ['nothing', [], []],
])('%s', (_, clocks, ranges) => {
  const stamps = clocks.map(clock => midnight + seconds(clock));
  expect(timelineBars(stamps, midnight, 'PRC').map(({range}) => range)).toEqual(ranges);
});

test('a bar lies where its times are, and never reaches beyond the day', () => {
  const stamps = ['23:50', '23:55', '24:00', '24:05'].map(clock => midnight + seconds(clock));
  expect(timelineBars(stamps, midnight, 'PRC')).toMatchObject([
    {start: seconds('23:50'), end: seconds('23:55'), len: 300, range: '23:50-23:55'},
  ]);
});

test('the day on which the clocks are set back has an hour more', () => {
  // Midnight of 27 October 2024 in Berlin. The day has 25 hours, so 24:30 after midnight reads
  // 23:30 on the clock, and 25:00 already belongs to the next day.
  const summerMidnight = Date.UTC(2024, 9, 26, 22) / 1000;
  const late = ['12:00', '24:30', '24:36', '25:00'].map(clock => summerMidnight + seconds(clock));
  expect(timelineBars(late, summerMidnight, 'Europe/Berlin').map(({range}) => range)).toEqual([
    '11:00-11:00',
    '23:30-23:36',
  ]);
});
