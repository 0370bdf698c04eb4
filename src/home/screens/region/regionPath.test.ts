/*
 * Checks which regions the picker lists, which one it ticks, and how a selection changes the path,
 * using a small tree of regions.
 */
import {addRegionToPath, getParentIdOfListedRegions, splitRegionPath} from './regionPath';

const root = {id: 0, name: 'Country'};
/**
 * With the default `totalLevel` of 3, only a region of level 3 has no subregions.
 */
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
/**
 * Level 1 of 1: a country that is itself the last level. Its path has just two entries, so its own
 * id is used instead of its parent's.
 */
const monaco = region(9, 1, 0, 1);
const getIds = (path: readonly {id: unknown}[]) => path.map(({id}) => id);

test.each([
  ['the countries if no region is selected', [root], 0],
  ['the subregions of the selected region', [root, germany, bavaria], 11],
  ['the siblings of the selected region if it has no subregions', [root, germany, bavaria, munich], 11],
  ['no regions for a country without subregions', [root, monaco], 9],
])('the region picker lists %s', (_, path, parent) => expect(getParentIdOfListedRegions(path)).toBe(parent));

test('the region picker ticks a region without subregions instead of adding it to the breadcrumb', () => {
  expect(splitRegionPath([root, germany, bavaria, munich])).toEqual({
    breadcrumb: [root, germany, bavaria],
    ticked: 111,
  });
  expect(splitRegionPath([root, germany])).toEqual({breadcrumb: [root, germany], ticked: undefined});
});

// Munich is replaced because it is a last level, Germany because region 2 has the same level 1.
// Bavaria, at level 2, is appended to Germany.
test.each([
  ['is added after the larger region that contains it', [root, germany], bavaria, [0, 1, 11]],
  ['replaces a ticked sibling', [root, germany, bavaria, munich], nuremberg, [0, 1, 11, 112]],
  ['replaces a sibling whose subregions could not be loaded', [root, germany], region(2, 1), [0, 2]],
])('a selected region %s', (_, path, selected, expected) =>
  expect(getIds(addRegionToPath(path, selected))).toEqual(expected),
);
