import {
  parseBusinessCategoryTitle,
  parseBusinessPlateTypeTitle,
  parseBusinessTypeName,
} from './businessTexts';

test.each([
  [parseBusinessTypeName, [2, '2', undefined], ['Personal business', '--', '--']],
  [parseBusinessCategoryTitle, [5, '5', 2, '1'], ['Investor', 'Installation and O/M operator', '--', '--']],
  [parseBusinessPlateTypeTitle, [6, 7], ['O/M', '--']],
])('%p returns the text for a number, and "--" for an unknown key', (parseTitle, keys, titles) =>
  expect(keys.map(parseTitle)).toEqual(titles),
);
