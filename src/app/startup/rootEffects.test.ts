/*
 * Fails if two tables share an action type, or if 200 or fewer types remain.
 */
import {effects} from './rootEffects';

test('no action type is bound to two handlers', () => {
  const types = effects.tables.flatMap(table => Object.keys(table));
  expect(types.filter((type, index) => types.indexOf(type) !== index)).toEqual([]);
  expect(types.length).toBeGreaterThan(200);
});
