import {
  parseBusinessCategoryTitle,
  parseBusinessPlateTypeTitle,
  parseBusinessTypeName,
} from './businessTexts';

test.each([
  [parseBusinessTypeName, [2, '2', undefined], ['Personal business', '--', '--']],
  [parseBusinessCategoryTitle, [5, '5', 2, '1'], ['Investor', 'Installation and O/M operator', '--', '--']],
  [parseBusinessPlateTypeTitle, [6, 7], ['O/M', '--']],
])('%p returns the text of a numeric key, and "--" for an unknown one', (parseTitle, keys, titles) =>
  expect(keys.map(parseTitle)).toEqual(titles),
);
