/** The three map services, as far as they find places and addresses. They know the region tree and no streets. */
import {matches, routes} from '../routes';
import {regionName} from '../world/languages';
import {regionChain, regions, regionsAt, type Region} from '../world/regions';

export const mapRoutes = routes();

/** The areas around a place in one line, the way people write it in that language. */
function addressOf(language: string, chain: Region[]): string {
  // Some cities are a state of their own.
  const names = [...new Set(chain.map(region => regionName(language, region)))];
  return language === 'zh' ? names.reverse().join('') : names.join(', ');
}

const wordsOf = (text: string) =>
  ` ${text
    .toLowerCase()
    .split(/[^\p{L}]+/u)
    .join(' ')} `;

/** Whether an address holds a name as a whole. Chinese is written without gaps. */
const isIn = (address: string, name: string) =>
  /\p{Script=Han}/u.test(name) ? address.includes(name) : wordsOf(address).includes(wordsOf(name));

/** By a part of their name or by an address, the smallest first. */
function findPlaces(keywords: string, language: string) {
  const found = regions
    .filter(region =>
      [regionName(language, region), region.name ?? []]
        .flat()
        .some(name => matches(keywords, name) || isIn(keywords, name)),
    )
    .sort((one, other) => other.level - one.level)
    .map(region => ({
      name: regionName(language, region),
      address: addressOf(language, regionChain(region)),
      latitude: region.latitude,
      longitude: region.longitude,
    }));
  // A city that is a state of its own is one place.
  return [...new Map(found.map(place => [place.address, place])).values()].slice(0, 10);
}

/** The address at "one,other"; the services write the two numbers in different orders. */
function addressAt(position: string, order: 'lat,lon' | 'lon,lat', language: string): string {
  const [one = NaN, other = NaN] = position.split(',').map(Number);
  const [latitude, longitude] = order === 'lat,lon' ? [one, other] : [other, one];
  return addressOf(language, regionsAt(latitude, longitude));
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
  const address = addressAt(location, 'lon,lat', language);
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
  const address = addressAt(latlng, 'lat,lon', language);
  return c.json(
    address ? {status: 'OK', results: [{formatted_address: address}]} : {status: 'ZERO_RESULTS', results: []},
  );
});

/** Search by name and by position share a path here: two numbers are a position. */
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
    const address = addressAt(wanted, 'lon,lat', language);
    return c.json({features: address ? [feature(address, wanted.split(',').map(Number))] : []});
  }
  const found = findPlaces(wanted, language);
  return c.json({
    features: found.map(({address, latitude, longitude}) => feature(address, [longitude, latitude])),
  });
});
