/*
 * Calculates forecasts and past records on request from a region, a time zone and the clock of the
 * world. Both routes start with `getRequestedRegion`, which also authenticates the caller, and
 * then step through local days or hours. `world.now()` is in milliseconds, while temperatures and
 * responses use epoch seconds, hence the conversions by 1000.
 */
import {ApiError} from '../apiError';
import {authenticate, createRouter, getRequestLanguage, type ServiceContext} from '../endpointHelpers';
import {countries} from '../world/countries';
import {regionName} from '../world/languages';
import {findRegion, type Region} from '../world/regions';
import {getSunTimes} from '../world/sun';
import {getLocalDate, getLocalMidnight} from '../world/time';
import {getTemperature, getWeatherIconName, seededRandom} from '../world/weather';

/** The weather of a region: forecast and past records. */
export const weatherRoutes = createRouter();

/** Returns the smallest region that the query names, and its time zone. */
function getRequestedRegion(c: ServiceContext): {region: Region; zone: string} {
  authenticate(c);
  const {regionNationId, regionLevel1, regionLevel2, timezone} = c.req.query();
  // Goes from the narrowest level to the widest. An unknown id is skipped like a missing one, so
  // the request fails only if none of the three is found.
  const region = findRegion(regionLevel2) ?? findRegion(regionLevel1) ?? findRegion(regionNationId);
  if (!region) throw new ApiError('NOT_EXIST');
  const country = countries.find(({code}) => code === region.country);
  // `||` also replaces an empty `timezone` parameter, which `??` would keep.
  return {region, zone: timezone || country?.timezone || 'UTC'};
}

weatherRoutes.get('/region-s/weather/searchForecast', c => {
  const {region, zone} = getRequestedRegion(c);
  // Today and the next seven days.
  const weatherList = Array.from({length: 8}, (_, index) => {
    // Each day gets its own local midnight. Adding multiples of 24 hours to today's would be an
    // hour off after a clock change.
    const midnight = getLocalMidnight(zone, getLocalDate(zone, c.var.world.now()), index);
    const at = (hour: number) => getTemperature(region, zone, midnight.add(hour, 'hour').unix());
    // The day is part of the seed for the wind speed, which ties the value to region and date
    // rather than to the time of the request. A random value of 0.5 becomes 45 / 10 = 4.5.
    const day = midnight.format('YYYY-MM-DD');
    // The icon and `tempMax` share this value, so they agree with each other.
    const warmest = Math.max(at(13), at(14), at(15));
    return {
      datetime: midnight.unix(),
      ...getSunTimes(region, midnight.add(12, 'hour').unix()),
      weatherPic: getWeatherIconName(region, day, warmest),
      temp: index === 0 ? getTemperature(region, zone, Math.floor(c.var.world.now() / 1000)) : warmest,
      tempMin: Math.min(at(3), at(5), at(23)),
      tempMax: warmest,
      windSpeed: Math.round(seededRandom(`wind ${region.id} ${day}`) * 90) / 10,
    };
  });

  const {regionNationId, regionLevel1, regionLevel2} = c.req.query();
  // Looks up each level separately, without the fallback used for the region itself. A level that
  // is not found gets an empty name.
  const name = (id: string | undefined) => {
    const named = findRegion(id);
    return named ? regionName(getRequestLanguage(c), named) : '';
  };
  return c.json({
    weatherList,
    regionName: regionName(getRequestLanguage(c), region),
    regionNationName: name(regionNationId),
    regionLevel1Name: name(regionLevel1),
    regionLevel2Name: name(regionLevel2),
  });
});

/** Describes the weather at a time in epoch seconds. */
const describeWeather = (region: Region, zone: string, datetime: number) => {
  const temp = getTemperature(region, zone, datetime);
  // `getLocalDate` takes milliseconds, unlike `getTemperature`.
  const day = getLocalDate(zone, datetime * 1000);
  return {datetime, temp, weatherPic: getWeatherIconName(region, day, temp)};
};

weatherRoutes.get('/weather-s/weather/record/:period{day|month}', c => {
  const {region, zone} = getRequestedRegion(c);
  const {year, month, day} = c.req.query();
  const isDay = c.req.param('period') === 'day';
  // For a month, the `day` parameter is ignored: year 2026 and month 6 give `2026-6-1`.
  const first = `${year}-${month}-${isDay ? day : 1}`;
  const start = getLocalMidnight(zone, first);
  if (!start.isValid()) throw new ApiError('PARAM_ERROR');

  // Return one record for each hour of a day, or one for noon on each day of a month.
  const moments = isDay
    ? Array.from({length: 24}, (_, hour) => start.add(hour, 'hour'))
    : Array.from({length: start.daysInMonth()}, (_, index) =>
        getLocalMidnight(zone, first, index).add(12, 'hour'),
      );
  // Future moments are left out. At 10:30 local time, today's records usually cover the hours 0 to
  // 10, and a day in the future gives an empty list.
  return c.json(
    moments
      .map(moment => moment.unix())
      .filter(moment => moment * 1000 <= c.var.world.now())
      .map(moment => describeWeather(region, zone, moment)),
  );
});
