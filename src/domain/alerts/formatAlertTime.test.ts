/*
 * Checks how status, missing times and time zones change the text of an alert's time, with
 * Asia/Shanghai as the fallback zone.
 */
import {formatAlertTime} from './formatAlertTime';

const nineOClock = Date.UTC(2024, 4, 1, 9) / 1000;

// Status 1 ignores `endTime`, even if it is set. Status 4 matches no known status, so
// `parseAlertStatus` returns `ALL` and only the start is shown. In the last case the alert's own
// UTC wins over Shanghai, giving 09:00 instead of 17:00.
test.each([
  [
    'an active alert shows its start time',
    {alertTime: nineOClock, status: 1, endTime: nineOClock},
    'Alarm start time 2024/05/01 17:00',
  ],
  [
    'a past alert shows its start and end time',
    {alertTime: nineOClock, status: 0, endTime: nineOClock + 3600},
    '2024/05/01 17:00 - 2024/05/01 18:00',
  ],
  [
    'a past alert without an end time shows "--" instead',
    {alertTime: nineOClock, status: 0},
    '2024/05/01 17:00 - --',
  ],
  [
    'an active alert shows its start time even if its status is a text',
    {alertTime: nineOClock, status: '1' as never},
    'Alarm start time 2024/05/01 17:00',
  ],
  [
    'an alert with an unknown status shows only its start time',
    {alertTime: nineOClock, status: 4},
    '2024/05/01 17:00',
  ],
  ['an alert without a start time shows "--"', {status: 1}, '--'],
  [
    'an alert with its own time zone shows its time in that zone',
    {alertTime: nineOClock, timezone: 'UTC'},
    '2024/05/01 09:00',
  ],
])('%s', (_, alert, text) => expect(formatAlertTime(alert, 'Asia/Shanghai')).toBe(text));
