import {formatAlertTime} from './formatAlertTime';

const nineOClock = Date.UTC(2024, 4, 1, 9) / 1000;

test.each([
  [
    'an active alert',
    {alertTime: nineOClock, status: 1, endTime: nineOClock},
    'Alarm start time 2024/05/01 17:00',
  ],
  [
    'a past alert',
    {alertTime: nineOClock, status: 0, endTime: nineOClock + 3600},
    '2024/05/01 17:00 - 2024/05/01 18:00',
  ],
  ['a past alert without an end time', {alertTime: nineOClock, status: 0}, '2024/05/01 17:00 - --'],
  [
    'an active alert whose status is a text',
    {alertTime: nineOClock, status: '1' as never},
    'Alarm start time 2024/05/01 17:00',
  ],
  ['an alert with an unknown status', {alertTime: nineOClock, status: 4}, '2024/05/01 17:00'],
  ['an alert without a start time', {status: 1}, '--'],
  ['an alert with its own time zone', {alertTime: nineOClock, timezone: 'UTC'}, '2024/05/01 09:00'],
])('formats the time of %s', (_, alert, text) => expect(formatAlertTime(alert, 'Asia/Shanghai')).toBe(text));
