/** Countries and the areas inside, telephone prefixes, time zones and currencies. */
import {Refusal} from '../refusal';
import {languageOf, matches, routes} from '../routes';
import {countries} from '../world/countries';
import {countryName, describeRegion} from '../world/languages';
import {findRegion, regions, regionsAt} from '../world/regions';
import {clockIn} from '../world/time';

export const regionRoutes = routes();

regionRoutes.get('/region-s/area/searchAreaListByLevel/:level', c => {
  const level = Number(c.req.param('level'));
  return c.json(regions.filter(one => one.level === level).map(one => describeRegion(languageOf(c), one)));
});

/** The parent 0 has the countries. */
regionRoutes.get('/region-s/area/searchAreaListByPid/:parentId', c => {
  const parentId = Number(c.req.param('parentId'));
  return c.json(
    regions.filter(one => one.parentId === parentId).map(one => describeRegion(languageOf(c), one)),
  );
});

regionRoutes.get('/region-s/area/searchAreaById/:id', c => {
  const region = findRegion(c.req.param('id'));
  if (!region) throw new Refusal('NOT_EXIST');
  return c.json(describeRegion(languageOf(c), region));
});

regionRoutes.get('/region-s/area/searchAreaDetailsByLatlon', c => {
  const {latitude, longitude} = c.req.query();
  if (!latitude || !longitude) throw new Refusal('PARAM_IS_NULL');
  return c.json(
    regionsAt(Number(latitude), Number(longitude)).map(one => describeRegion(languageOf(c), one)),
  );
});

regionRoutes.get('/region-s/area/searchAreaCountryList', c =>
  c.json(
    regions
      .filter(({level}) => level === 1)
      .map(one => describeRegion(languageOf(c), one))
      .filter(({name, code}) => matches(c.req.query('keyword'), name, code)),
  ),
);

regionRoutes.get('/region-s/dict/listPhonePrefix', c =>
  c.json(
    countries
      .map(({code, phonePrefix}) => ({
        countryCode: code,
        countryName: countryName(languageOf(c), code),
        // No client shows flags, so there are no pictures of them here.
        nationalFlagPath: '',
        phonePrefix,
      }))
      .sort((one, other) => one.countryName.localeCompare(other.countryName, languageOf(c))),
  ),
);

/** From west to east, each with its distance from UTC today. */
regionRoutes.get('/region-s/dict/listTimezone', c =>
  c.json(
    [...new Set(countries.map(({timezone}) => timezone))]
      .map(code => {
        const clock = clockIn(code, c.var.world.now());
        const city = code === 'PRC' ? 'Beijing' : code.replace(/.*\//, '').replace(/_/g, ' ');
        return {code, displayName: `(UTC${clock.format('Z')}) ${city}`, offset: clock.utcOffset()};
      })
      .sort((one, other) => one.offset - other.offset || one.code.localeCompare(other.code))
      .map(({code, displayName}) => ({code, displayName})),
  ),
);

/** Short names, because they follow amounts as well. */
regionRoutes.get('/region-s/dict/listCurrency', c =>
  c.json(
    [...new Set(countries.map(({currency}) => currency))].sort().map(code => ({code, displayName: code})),
  ),
);

/** Addresses that are kept for examples, one network for each country that a test may want to be in. */
const networks = {'192.0.2.': 'CN', '198.51.100.': 'DE', '203.0.113.': 'AU'};

/** Callers on this machine have no address of their own in the world: they are taken for one in Germany. */
const callerAddress = '198.51.100.7';

const countryOfAddress = (address: string) =>
  Object.entries(networks).find(([network]) => address.startsWith(network))?.[1] ?? 'DE';

regionRoutes.get('/ip/', c => c.json({ip: callerAddress}));

regionRoutes.get('/region-s/ip/searchCountryCode', c => c.json(countryOfAddress(c.req.query('ip') ?? '')));

regionRoutes.get('/region-s/ip/getCountryCode', c => c.json({code: countryOfAddress(callerAddress)}));
