/*
 * Checks how taps on areas and continents change the selection, from the stored format and back to
 * it. The taps are functions from one selection to the next, so a case can list them as data and
 * `reduce` can apply them in order.
 */
import {
  type AreaSelection,
  createAreaSelection,
  createUserArea,
  selectArea,
  toggleContinent,
} from './areaSelection';
import {initialAreas} from './initialAreas';

const [china, international] = initialAreas as [(typeof initialAreas)[0], (typeof initialAreas)[0]];
const continent = (key: string) => international.children.find(child => child.key === key)!;
/**
 * Passes the area together with the continent, because `toggleContinent` selects both at once.
 */
const tap = (key: string) => (choice: AreaSelection) =>
  toggleContinent(choice, international, continent(key));
const tapChina = (choice: AreaSelection) => selectArea(choice, china);
const tapInternational = (choice: AreaSelection) => selectArea(choice, international);

const stored = createUserArea({areaId: '1', continentIds: ['11', '14']})!;

// In the case with AF, the selection starts at area '0' without continents. The tap turns it into
// area '1' with ['13'], which is printed as 'FOREIGN_1: AF'.
test.each([
  ['has no selection if no area is stored', null, [], undefined],
  ['selects the stored area with its continents', stored, [], 'FOREIGN_1: EU NA'],
  ['keeps the continents if the user taps the selected area', stored, [tapInternational], 'FOREIGN_1: EU NA'],
  [
    'selects the area of a continent that the user taps',
    createUserArea({areaId: '0', continentIds: []}),
    [tap('AF')],
    'FOREIGN_1: AF',
  ],
  [
    'keeps the area selected after the user has deselected all its continents',
    stored,
    [tap('EU'), tap('NA')],
    'FOREIGN_1: ',
  ],
  ['deselects all continents if the user selects China', stored, [tapChina], 'CHINA: '],
  [
    'does not restore the continents if the user selects China and then the first area again',
    stored,
    [tapChina, tapInternational],
    'FOREIGN_1: ',
  ],
])('the area page %s', (_, userArea, taps, expected) => {
  const result = createUserArea(
    taps.reduce((choice, change) => change(choice), createAreaSelection(userArea ?? null)),
  );
  // Without an area, the result is undefined and `&&` passes that on, which the first case
  // expects.
  expect(result && `${result.key}: ${result.children?.map(({key}) => key).join(' ')}`).toBe(expected);
});
