import {furtherEffects} from './furtherEffects';
import {firstEffects} from './rootEffects';

test('no action type is bound to two handlers', () => {
  const types = [...firstEffects.tables, ...furtherEffects.tables].flatMap(table => Object.keys(table));
  expect(types.filter((type, index) => types.indexOf(type) !== index)).toEqual([]);
  expect(types.length).toBeGreaterThan(200);
});
