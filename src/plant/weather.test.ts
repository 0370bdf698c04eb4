/*
 * Checks how a raw forecast becomes text: the day cards of `creatWeatherDetailInfo` and the single
 * line of `formatTodaysWeather`. The days of the fixture start at midnight in Shanghai, so
 * formatting them in UTC would give dates one day too early.
 */
import {TempUnit} from '@/foundation/units/temperature';
import type {ForecastDay} from '@/store/records/weatherRecord';
import {formatTodaysWeather} from './todaysWeather';
import {creatWeatherDetailInfo} from './weather';

const DAY = 86_400;
/** The start of 1 May 2024 in Shanghai, which is still 30 April in UTC. */
const FIRST_DAY = Date.UTC(2024, 3, 30, 16) / 1000;
/**
 * `temp` is text that the cast gets past the type check, and `tempMax` rises by one per day, so it
 * identifies a day after sorting.
 */
const forecast = (days: number) =>
  Array.from({length: days}, (_, index) => ({
    datetime: FIRST_DAY + index * DAY,
    temp: '21.50' as never,
    tempMax: 20 + index,
    windSpeed: 3,
    weatherPic: index === 0 ? 'rainy-l' : 'hail',
  }));

test('sorts the days of a forecast, and formats their dates in the time zone of the plant', () => {
  const {today, weatherList} = creatWeatherDetailInfo(forecast(8).reverse(), 'Asia/Shanghai');
  // The fixture has no `tempMin` and no `sunrise`, hence the placeholders.
  expect(today).toMatchObject({
    date: '05/01',
    weekDay: 'Wednesday',
    temp: '21.5',
    range: '--~20',
    windSpeed: '3.0m/s',
    weatherName: 'Heavy rain',
    sunrise: '--',
  });
  expect(weatherList.map(({date, max}) => `${date} ${max}`)).toEqual(
    [21, 22, 23, 24, 25, 26, 27].map((max, index) => `05/0${index + 2} ${max}`),
  );
  expect(weatherList[0]!.weatherName).toBe('--');
});

test.each([0, 7, 9])('returns an empty forecast if the service sends %d days instead of 8', days =>
  expect(creatWeatherDetailInfo(forecast(days), 'UTC')).toEqual({weatherList: []}),
);

test.each<[string, Partial<ForecastDay>]>([
  ['Fine  25.5℃', {weatherPic: 'sunny', weatherCode: 'Hail', temp: 25.5}],
  ['Hail  0℃', {weatherCode: 'Hail', temp: 0}],
  ['Fine', {weatherPic: 'sunny'}],
  ['--', {}],
])('formats the weather of today as "%s"', (line, today) => {
  // Today comes second but has the smaller `datetime`, so picking the first entry would give the
  // foggy day.
  const days = [
    {datetime: 2, weatherPic: 'foggy', temp: 1},
    {datetime: 1, ...today},
  ];
  expect(formatTodaysWeather(days as ForecastDay[], TempUnit.C)).toBe(line);
});
