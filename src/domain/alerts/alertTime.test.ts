/*
 * Checks the text for an alert's time by its status, with Asia/Shanghai as the fallback zone.
 */
import {alertTimeText} from './alertTime';

/**
 * Months count from 0, so this is 1 May 2024, 09:00 UTC, which is 17:00 in Shanghai (UTC+8).
 * Divided by 1000 because alert times are epoch seconds.
 */
const nine = Date.UTC(2024, 4, 1, 9) / 1000;

test.each([
  ['goes on', {alertTime: nine, status: 1, endTime: nine}, 'Alarm start time 2024/05/01 17:00'],
  ['is over', {alertTime: nine, status: 0, endTime: nine + 3600}, '2024/05/01 17:00 - 2024/05/01 18:00'],
  ['is over, nobody knows since when', {alertTime: nine, status: 0}, '2024/05/01 17:00 - --'],
  ['goes on, as a text says', {alertTime: nine, status: '1' as never}, 'Alarm start time 2024/05/01 17:00'],
  ['is in an unknown state', {alertTime: nine, status: 4}, '2024/05/01 17:00'],
  ['has no time', {status: 1}, '--'],
  ['has a time zone of its own', {alertTime: nine, timezone: 'UTC'}, '2024/05/01 09:00'],
])('an alert that %s', (_, alert, text) => expect(alertTimeText(alert, 'Asia/Shanghai')).toBe(text));
