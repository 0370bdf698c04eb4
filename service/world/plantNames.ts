/*
 * Builds plant names from the id, type and town alone, without storing anything. The id selects
 * the family name directly and seeds the choice among the patterns for the type, so reordering or
 * extending either list renames existing plants.
 */
import {seededRandom} from './weather';

// prettier-ignore
const familyNames = [
  'Albers', 'Bergmann', 'Castelli', 'Dorn', 'Ebner', 'Fontaine', 'Gruber', 'Hansen', 'Imhof', 'Jansen', 'Keller',
  'Lorenz', 'Moretti', 'Neumann', 'Oswald', 'Petersen', 'Quint', 'Richter', 'Sommer', 'Thalmann', 'Ulrich', 'Vogel',
  'Winter', 'Zimmermann', 'Abel', 'Brandt', 'Conrad', 'Dietrich', 'Engel', 'Falk', 'Graf', 'Huber', 'Jung', 'Klein',
  'Lang', 'Maurer', 'Nolte', 'Otto', 'Pohl', 'Reuter', 'Seidel', 'Tanner',
];

const namePatterns: Record<string, string[]> = {
  HOUSE_ROOF: ['{} family', '{} house', 'Old mill {}', '{} garden house'],
  COMMERCIAL_ROOF: ['{} bakery', 'Hotel {}', '{} school', '{} car dealer', '{} winery', 'Carpentry {}'],
  INDUSTRIAL_ROOF: ['{} Logistics', '{} Metalworks', '{} cold store', 'Dairy {}'],
  GROUND: ['{} solar field', '{} gravel pit', 'Solar park {}'],
};

/** Returns a name for a generated plant, such as `Keller bakery, Munich`. It is always the same for an id. */
export function plantName(id: number, type: string, town: string): string {
  // An unknown type falls back to the bare family name, as in `Keller, Munich`.
  const patterns = namePatterns[type] ?? ['{}'];
  const draw = seededRandom(`name ${id}`) * patterns.length;
  // Consecutive ids get different family names, which repeat after 42: ids 10 and 52 both give
  // Keller.
  const family = familyNames[id % familyNames.length] ?? '';
  return `${(patterns[Math.floor(draw)] ?? '{}').replace('{}', family)}, ${town}`;
}
