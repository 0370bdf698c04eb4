import {ApiError} from '../apiError';
import {createRouter, getRequestLanguage, matchesKeyword} from '../endpointHelpers';
import {countries} from '../world/countries';
import {countryName, describeRegion} from '../world/languages';
import {findRegion, findRegionsAt, regions} from '../world/regions';
import {toLocalTime} from '../world/time';

/** Countries and their regions, calling codes, time zones and currencies. */
export const regionRoutes = createRouter();

regionRoutes.get('/region-s/area/searchAreaListByLevel/:level', c => {
  const level = Number(c.req.param('level'));
  return c.json(
    regions.filter(one => one.level === level).map(one => describeRegion(getRequestLanguage(c), one)),
  );
});

/** Returns the regions directly below a parent. The parent of countries is 0. */
regionRoutes.get('/region-s/area/searchAreaListByPid/:parentId', c => {
  const parentId = Number(c.req.param('parentId'));
  return c.json(
    regions.filter(one => one.parentId === parentId).map(one => describeRegion(getRequestLanguage(c), one)),
  );
});

regionRoutes.get('/region-s/area/searchAreaById/:id', c => {
  const region = findRegion(c.req.param('id'));
  if (!region) throw new ApiError('NOT_EXIST');
  return c.json(describeRegion(getRequestLanguage(c), region));
});

regionRoutes.get('/region-s/area/searchAreaDetailsByLatlon', c => {
  const {latitude, longitude} = c.req.query();
  if (!latitude || !longitude) throw new ApiError('PARAM_IS_NULL');
  return c.json(
    findRegionsAt(Number(latitude), Number(longitude)).map(one => describeRegion(getRequestLanguage(c), one)),
  );
});

regionRoutes.get('/region-s/area/searchAreaCountryList', c =>
  c.json(
    regions
      .filter(({level}) => level === 1)
      .map(one => describeRegion(getRequestLanguage(c), one))
      .filter(({name, code}) => matchesKeyword(c.req.query('keyword'), name, code)),
  ),
);

regionRoutes.get('/region-s/dict/listPhonePrefix', c =>
  c.json(
    countries
      .map(({code, phonePrefix}) => ({
        countryCode: code,
        countryName: countryName(getRequestLanguage(c), code),
        // Clients do not show flags.
        nationalFlagPath: '',
        phonePrefix,
      }))
      .sort((one, other) => one.countryName.localeCompare(other.countryName, getRequestLanguage(c))),
  ),
);

/** Returns all time zones from west to east, with their current offset from UTC. */
regionRoutes.get('/region-s/dict/listTimezone', c =>
  c.json(
    [...new Set(countries.map(({timezone}) => timezone))]
      .map(code => {
        const clock = toLocalTime(code, c.var.world.now());
        const city = code === 'PRC' ? 'Beijing' : code.replace(/.*\//, '').replace(/_/g, ' ');
        return {code, displayName: `(UTC${clock.format('Z')}) ${city}`, offset: clock.utcOffset()};
      })
      .sort((one, other) => one.offset - other.offset || one.code.localeCompare(other.code))
      .map(({code, displayName}) => ({code, displayName})),
  ),
);

/** Clients show `displayName` also after amounts, so it is only the code, such as `EUR`. */
regionRoutes.get('/region-s/dict/listCurrency', c =>
  c.json(
    [...new Set(countries.map(({currency}) => currency))].sort().map(code => ({code, displayName: code})),
  ),
);

/**
 * IP address ranges that are reserved for documentation, with a country for each. Tests use these addresses to simulate
 * users in other countries.
 */
const countriesByNetwork = {'192.0.2.': 'CN', '198.51.100.': 'DE', '203.0.113.': 'AU'};

/**
 * The IP address that the service reports for all callers, in Germany. Requests from the same machine have no public
 * address.
 */
const callerAddress = '198.51.100.7';

const getCountryOfAddress = (address: string) =>
  Object.entries(countriesByNetwork).find(([network]) => address.startsWith(network))?.[1] ?? 'DE';

regionRoutes.get('/ip/', c => c.json({ip: callerAddress}));

regionRoutes.get('/region-s/ip/searchCountryCode', c => c.json(getCountryOfAddress(c.req.query('ip') ?? '')));

regionRoutes.get('/region-s/ip/getCountryCode', c => c.json({code: getCountryOfAddress(callerAddress)}));
