import {createRouter, matchesKeyword} from '../endpointHelpers';
import {regionName} from '../world/languages';
import {findRegionsAt, getRegionWithParents, type Region, regions} from '../world/regions';

/**
 * Endpoints that find places and addresses, in the formats of three map services. The demonstration data contain only
 * regions, no streets.
 */
export const mapRoutes = createRouter();

/**
 * Formats a region and its parents as an address, such as `Munich, Bavaria, Germany`. Chinese addresses begin with the
 * country.
 */
function formatAddress(language: string, chain: Region[]): string {
  // A city that is also a state, such as Berlin, appears only once.
  const names = [...new Set(chain.map(region => regionName(language, region)))];
  return language === 'zh' ? names.reverse().join('') : names.join(', ');
}

const normaliseWords = (text: string) =>
  ` ${text
    .toLowerCase()
    .split(/[^\p{L}]+/u)
    .join(' ')} `;

/** Whether an address contains a name as whole words. Chinese has no spaces between words. */
const containsName = (address: string, name: string) =>
  /\p{Script=Han}/u.test(name)
    ? address.includes(name)
    : normaliseWords(address).includes(normaliseWords(name));

/**
 * Finds up to ten regions by a part of their name or by an address that contains their name, the smallest first.
 */
function findPlaces(keywords: string, language: string) {
  const found = regions
    .filter(region =>
      [regionName(language, region), region.name ?? []]
        .flat()
        .some(name => matchesKeyword(keywords, name) || containsName(keywords, name)),
    )
    .sort((one, other) => other.level - one.level)
    .map(region => ({
      name: regionName(language, region),
      address: formatAddress(language, getRegionWithParents(region)),
      latitude: region.latitude,
      longitude: region.longitude,
    }));
  // A city that is also a state, such as Berlin, is listed only once.
  return [...new Map(found.map(place => [place.address, place])).values()].slice(0, 10);
}

/**
 * Returns the address of a position such as `48.1,11.6`. Map services differ in the order of latitude and
 * longitude.
 */
function findAddress(position: string, order: 'lat,lon' | 'lon,lat', language: string): string {
  const [one = NaN, other = NaN] = position.split(',').map(Number);
  const [latitude, longitude] = order === 'lat,lon' ? [one, other] : [other, one];
  return formatAddress(language, findRegionsAt(latitude, longitude));
}

mapRoutes.get('/amap/v3/place/text', c => {
  const {keywords = '', language = 'zh'} = c.req.query();
  const pois = findPlaces(keywords, language).map(({name, address, latitude, longitude}) => ({
    name,
    address,
    location: `${longitude},${latitude}`,
  }));
  return c.json({status: '1', info: 'OK', count: String(pois.length), pois});
});

mapRoutes.get('/amap/v3/geocode/regeo', c => {
  const {location = '', language = 'zh'} = c.req.query();
  const address = findAddress(location, 'lon,lat', language);
  return c.json({status: '1', info: 'OK', regeocode: {formatted_address: address}});
});

mapRoutes.get('/google/maps/api/place/textsearch/json', c => {
  const {query = '', language = 'en'} = c.req.query();
  const results = findPlaces(query, language).map(({name, address, latitude, longitude}) => ({
    name,
    formatted_address: address,
    geometry: {location: {lat: latitude, lng: longitude}},
  }));
  return c.json({status: results.length ? 'OK' : 'ZERO_RESULTS', results});
});

mapRoutes.get('/google/maps/api/geocode/json', c => {
  const {latlng = '', language = 'en'} = c.req.query();
  const address = findAddress(latlng, 'lat,lon', language);
  return c.json(
    address ? {status: 'OK', results: [{formatted_address: address}]} : {status: 'ZERO_RESULTS', results: []},
  );
});

/** Searches by name or by position: two numbers, such as `11.6,48.1`, are a position. */
mapRoutes.get('/mapbox/geocoding/v5/mapbox.places/:wanted{.+\\.json}', c => {
  const wanted = c.req.param('wanted').replace(/\.json$/, '');
  const inChinese = c.req.query('language') === 'zh-Hans';
  const language = inChinese ? 'zh' : 'en';

  const feature = (address: string, center: number[]) => ({
    center,
    place_name: address,
    ...(inChinese && {'place_name_zh-Hans': address}),
  });
  if (/^-?[\d.]+,-?[\d.]+$/.test(wanted)) {
    const address = findAddress(wanted, 'lon,lat', language);
    return c.json({features: address ? [feature(address, wanted.split(',').map(Number))] : []});
  }
  const found = findPlaces(wanted, language);
  return c.json({
    features: found.map(({address, latitude, longitude}) => feature(address, [longitude, latitude])),
  });
});
