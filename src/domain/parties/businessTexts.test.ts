import {
  parseBusinessCategoryTitle,
  parseBusinessPlateTypeTitle,
  parseBusinessTypeName,
} from './businessTexts';

test.each([
  [parseBusinessTypeName, [2, '2', undefined], ['Personal business', '--', '--']],
  [parseBusinessCategoryTitle, [5, '5', 2, '1'], ['Investor', 'Installation and O/M operator', '--', '--']],
  [parseBusinessPlateTypeTitle, [6, 7], ['O/M', '--']],
])('%p: the service has numbers for the kinds of organisations', (titleOf, keys, titles) =>
  expect(keys.map(titleOf)).toEqual(titles),
);
