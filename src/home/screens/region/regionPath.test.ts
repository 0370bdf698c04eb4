import {listedUnder, shownPath, withRegion} from './regionPath';

const root = {id: 0, name: 'Country'};
const region = (id: number, level: number, parentId = 0, totalLevel = 3) => ({
  id,
  level,
  parentId,
  totalLevel,
  name: `${id}`,
});
const germany = region(1, 1);
const bavaria = region(11, 2, 1);
const munich = region(111, 3, 11);
const nuremberg = region(112, 3, 11);
const monaco = region(9, 1, 0, 1);
const ids = (path: readonly {id: unknown}[]) => path.map(({id}) => id);

test.each([
  ['the countries at first', [root], 0],
  ['what lies in the region', [root, germany, bavaria], 11],
  ['the neighbours of a region without any', [root, germany, bavaria, munich], 11],
  ['nothing in a country without any', [root, monaco], 9],
])('lists %s', (_, path, parent) => expect(listedUnder(path)).toBe(parent));

test('a region without any below it is ticked instead of entered', () => {
  expect(shownPath([root, germany, bavaria, munich])).toEqual({
    breadcrumb: [root, germany, bavaria],
    ticked: 111,
  });
  expect(shownPath([root, germany])).toEqual({breadcrumb: [root, germany], ticked: undefined});
});

test.each([
  ['goes down', [root, germany], bavaria, [0, 1, 11]],
  ['takes the place of a ticked neighbour', [root, germany, bavaria, munich], nuremberg, [0, 1, 11, 112]],
  ['takes the place of a neighbour whose regions did not come', [root, germany], region(2, 1), [0, 2]],
])('a region that is chosen %s', (_, path, chosen, expected) =>
  expect(ids(withRegion(path, chosen))).toEqual(expected),
);
