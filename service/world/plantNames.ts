/** Names for as many plants as a demonstration needs. */
import {chance} from './sky';

// prettier-ignore
const families = [
  'Albers', 'Bergmann', 'Castelli', 'Dorn', 'Ebner', 'Fontaine', 'Gruber', 'Hansen', 'Imhof', 'Jansen', 'Keller',
  'Lorenz', 'Moretti', 'Neumann', 'Oswald', 'Petersen', 'Quint', 'Richter', 'Sommer', 'Thalmann', 'Ulrich', 'Vogel',
  'Winter', 'Zimmermann', 'Abel', 'Brandt', 'Conrad', 'Dietrich', 'Engel', 'Falk', 'Graf', 'Huber', 'Jung', 'Klein',
  'Lang', 'Maurer', 'Nolte', 'Otto', 'Pohl', 'Reuter', 'Seidel', 'Tanner',
];

const places: Record<string, string[]> = {
  HOUSE_ROOF: ['{} family', '{} house', 'Old mill {}', '{} garden house'],
  COMMERCIAL_ROOF: ['{} bakery', 'Hotel {}', '{} school', '{} car dealer', '{} winery', 'Carpentry {}'],
  INDUSTRIAL_ROOF: ['{} Logistics', '{} Metalworks', '{} cold store', 'Dairy {}'],
  GROUND: ['{} solar field', '{} gravel pit', 'Solar park {}'],
};

/** The name of a plant of some type in a town; always the same for one id. */
export function plantName(id: number, type: string, town: string): string {
  const patterns = places[type] ?? ['{}'];
  const draw = chance(`name ${id}`) * patterns.length;
  const family = families[id % families.length] ?? '';
  return `${(patterns[Math.floor(draw)] ?? '{}').replace('{}', family)}, ${town}`;
}
