/** Countries and, for some of them, their regions in up to three levels, such as state, city and district. */
import {countries} from './countries';
import {findCountryAt} from './outlines';

export type Region = {
  id: number;
  /** 0 for a country. */
  parentId: number;
  /** 1 for a country. */
  level: number;
  /** Number of levels in this country. All branches of the tree have the same depth. */
  totalLevel: number;
  country: string;
  /** In English. Countries have no name here, see `countryName`. */
  name?: string;
  latitude: number;
  longitude: number;
};

/** A region with the regions inside it. */
type Place = [name: string, latitude: number, longitude: number, inside?: Place[]];

// prettier-ignore
const regionsByCountry: Record<string, Place[]> = {
  AU: [
    ['New South Wales', -33.9, 151.2], ['Victoria', -37.8, 145], ['Queensland', -27.5, 153],
    ['South Australia', -34.9, 138.6], ['Western Australia', -32, 115.9], ['Tasmania', -42.9, 147.3],
    ['Northern Territory', -12.5, 130.8], ['Australian Capital Territory', -35.3, 149.1],
  ],
  BR: [['São Paulo', -23.5, -46.6], ['Minas Gerais', -19.9, -43.9], ['Bahia', -13, -38.5], ['Ceará', -3.7, -38.5]],
  CN: [
    ['Zhejiang', 30.3, 120.2, [
      ['Hangzhou', 30.3, 120.2, [['Xihu', 30.26, 120.13], ['Binjiang', 30.21, 120.21], ['Yuhang', 30.42, 120.3]]],
      ['Ningbo', 29.9, 121.6, [['Haishu', 29.86, 121.55], ['Yinzhou', 29.82, 121.55]]],
    ]],
    ['Jiangsu', 32.1, 118.8, [
      ['Nanjing', 32.1, 118.8, [['Xuanwu', 32.05, 118.8], ['Jiangning', 31.95, 118.85]]],
      ['Suzhou', 31.3, 120.6, [['Gusu', 31.31, 120.62], ['Wuzhong', 31.26, 120.63]]],
    ]],
    ['Guangdong', 23.1, 113.3, [
      ['Guangzhou', 23.1, 113.3, [['Tianhe', 23.12, 113.36], ['Panyu', 22.94, 113.38]]],
      ['Shenzhen', 22.5, 114.1, [['Nanshan', 22.53, 113.93], ['Futian', 22.52, 114.05]]],
    ]],
    ['Beijing', 39.9, 116.4, [
      ['Beijing', 39.9, 116.4, [['Chaoyang', 39.92, 116.44], ['Haidian', 39.96, 116.3]]],
    ]],
    ['Shanghai', 31.2, 121.5, [
      ['Shanghai', 31.2, 121.5, [['Pudong', 31.22, 121.54], ['Minhang', 31.11, 121.38]]],
    ]],
    ['Sichuan', 30.7, 104.1, [
      ['Chengdu', 30.7, 104.1, [['Wuhou', 30.64, 104.04], ['Jinjiang', 30.66, 104.08]]],
    ]],
  ],
  DE: [
    ['Baden-Württemberg', 48.8, 9.2, [['Stuttgart', 48.8, 9.2], ['Freiburg', 48, 7.8]]],
    ['Bavaria', 48.1, 11.6, [['Munich', 48.1, 11.6], ['Nuremberg', 49.5, 11.1]]],
    ['Berlin', 52.5, 13.4, [['Berlin', 52.5, 13.4]]],
    ['Hamburg', 53.6, 10, [['Hamburg', 53.6, 10]]],
    ['Hesse', 50.1, 8.7, [['Frankfurt', 50.1, 8.7], ['Kassel', 51.3, 9.5]]],
    ['Lower Saxony', 52.4, 9.7, [['Hanover', 52.4, 9.7], ['Oldenburg', 53.1, 8.2]]],
    ['North Rhine-Westphalia', 50.9, 7, [['Cologne', 50.9, 7], ['Münster', 52, 7.6]]],
    ['Saxony', 51.1, 13.7, [['Dresden', 51.1, 13.7], ['Leipzig', 51.3, 12.4]]],
  ],
  ES: [['Andalusia', 37.4, -6], ['Catalonia', 41.4, 2.2], ['Madrid', 40.4, -3.7], ['Valencia', 39.5, -0.4], ['Galicia', 42.9, -8.5]],
  FR: [['Brittany', 48.1, -1.7], ['Île-de-France', 48.9, 2.4], ['Occitania', 43.6, 1.4], ["Provence-Alpes-Côte d'Azur", 43.3, 5.4]],
  GB: [['England', 51.5, -0.1], ['Northern Ireland', 54.6, -5.9], ['Scotland', 55.9, -3.2], ['Wales', 51.5, -3.2]],
  IT: [
    ['Lazio', 41.9, 12.5, [['Rome', 41.9, 12.5], ['Latina', 41.5, 12.9]]],
    ['Lombardy', 45.5, 9.2, [['Milan', 45.5, 9.2], ['Brescia', 45.5, 10.2]]],
    ['Apulia', 41.1, 16.9, [['Bari', 41.1, 16.9], ['Lecce', 40.4, 18.2]]],
    ['Sicily', 38.1, 13.4, [['Palermo', 38.1, 13.4], ['Catania', 37.5, 15.1]]],
    ['Veneto', 45.4, 12.3, [['Venice', 45.4, 12.3], ['Verona', 45.4, 11]]],
  ],
  JP: [['Hokkaido', 43.1, 141.4], ['Tokyo', 35.7, 139.7], ['Osaka', 34.7, 135.5], ['Fukuoka', 33.6, 130.4]],
  NL: [['Friesland', 53.2, 5.8], ['Gelderland', 52, 5.9], ['North Holland', 52.4, 4.9], ['South Holland', 52, 4.4], ['Utrecht', 52.1, 5.1]],
  PL: [['Greater Poland', 52.4, 16.9], ['Lesser Poland', 50.1, 19.9], ['Masovia', 52.2, 21], ['Pomerania', 54.4, 18.6]],
  PT: [['Algarve', 37, -7.9], ['Lisbon', 38.7, -9.1], ['Porto', 41.1, -8.6]],
  US: [
    ['Arizona', 33.4, -112.1], ['California', 34.1, -118.2], ['Colorado', 39.7, -105], ['Florida', 25.8, -80.2],
    ['New York', 40.7, -74], ['Texas', 30.3, -97.7], ['Washington', 47.6, -122.3],
  ],
};

const countLevels = (inside: Place[] = []): number => (inside[0] ? 1 + countLevels(inside[0][3]) : 0);

/**
 * Creates the regions inside a parent. An id consists of the parent's id and the position in the list, such as 8102 for
 * the second region of country 81. Add new regions at the end of a list, because the ids of the others must not change.
 */
function createRegions(
  country: string,
  totalLevel: number,
  parentId: number,
  level: number,
  inside: Place[] = [],
) {
  return inside.flatMap(([name, latitude, longitude, deeper], index): Region[] => {
    const id = parentId * 100 + index + 1;
    return [
      {id, parentId, level, totalLevel, country, name, latitude, longitude},
      ...createRegions(country, totalLevel, id, level + 1, deeper),
    ];
  });
}

export const regions: Region[] = countries.flatMap(({id, code, latitude, longitude}) => {
  const totalLevel = 1 + countLevels(regionsByCountry[code]);
  return [
    {id, parentId: 0, level: 1, totalLevel, country: code, latitude, longitude},
    ...createRegions(code, totalLevel, id, 2, regionsByCountry[code]),
  ];
});

const regionsById = new Map(regions.map(region => [region.id, region]));

export const findRegion = (id: unknown): Region | undefined => regionsById.get(Number(id));

/** Returns a region and its parents, the country last. */
export function getRegionWithParents(region: Region | undefined): Region[] {
  return region ? [region, ...getRegionWithParents(regionsById.get(region.parentId))] : [];
}

const smallestRegions = regions.filter(({level, totalLevel}) => level === totalLevel);

/**
 * Returns the region at a position and its parents, the country last. Regions have no borders, so it is the region
 * of the country with the nearest centre. Empty on the open sea.
 */
export function findRegionsAt(latitude: number, longitude: number): Region[] {
  const country = findCountryAt({latitude, longitude})?.code;
  const longitudeScale = Math.cos((latitude * Math.PI) / 180);
  let nearest: Region | undefined;
  let shortest = Infinity;
  for (const region of smallestRegions) {
    if (region.country !== country) continue;
    const distance = Math.hypot(region.latitude - latitude, (region.longitude - longitude) * longitudeScale);
    if (distance < shortest) [nearest, shortest] = [region, distance];
  }
  return getRegionWithParents(nearest);
}
