/*
 * Runs sequences of taps through the pure selection functions, without rendering the page. Each
 * case converts a stored area to a choice, applies its taps in order and converts the result back.
 */
import {choiceOf, chooseArea, toggleContinent, userAreaOf, type AreaChoice} from './areaChoice';
import {initialAreas} from './initialAreas';

/**
 * Relies on the order of `initialAreas`. The cast tells the compiler that both entries exist.
 */
const [china, international] = initialAreas as [(typeof initialAreas)[0], (typeof initialAreas)[0]];
const continent = (key: string) => international.children.find(child => child.key === key)!;
const tap = (key: string) => (choice: AreaChoice) => toggleContinent(choice, international, continent(key));
const tapChina = (choice: AreaChoice) => chooseArea(choice, china);
const tapInternational = (choice: AreaChoice) => chooseArea(choice, international);

/**
 * Has the ids of EU and NA, which the expected texts show as keys.
 */
const stored = userAreaOf({areaId: '1', continentIds: ['11', '14']})!;

test.each([
  ['nothing is chosen before the first answer', null, [], undefined],
  ['the stored answer is shown again', stored, [], 'FOREIGN_1: EU NA'],
  ['a second tap on the area changes nothing', stored, [tapInternational], 'FOREIGN_1: EU NA'],
  [
    'a continent brings its area along',
    userAreaOf({areaId: '0', continentIds: []}),
    [tap('AF')],
    'FOREIGN_1: AF',
  ],
  ['the area stays without its last continent', stored, [tap('EU'), tap('NA')], 'FOREIGN_1: '],
  ['the mainland clears the continents', stored, [tapChina], 'CHINA: '],
  ['and they do not come back', stored, [tapChina, tapInternational], 'FOREIGN_1: '],
])('%s', (_, userArea, taps, expected) => {
  // For example, tapping EU and then NA reduces ['11', '14'] to ['14'] and then to [], which
  // leaves 'FOREIGN_1: ' with its trailing space.
  const result = userAreaOf(taps.reduce((choice, change) => change(choice), choiceOf(userArea ?? null)));
  expect(result && `${result.key}: ${result.children?.map(({key}) => key).join(' ')}`).toBe(expected);
});
