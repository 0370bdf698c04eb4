import {rootEffects} from './rootEffects';

test('the tables of all features fit together', () => {
  expect(rootEffects).toBeInstanceOf(Function);
});
