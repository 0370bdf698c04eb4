import type {PlantFormValues} from './plantFormValues';
import {PLANT_FORM_FIELD_RESULT_CODE, validateFormField} from './validateFormField';

jest.mock('@/foundation/feedback/toast');

const {error, suggestLocation, suggestRegion, suggestKwpLarge, suggestKwp} = PLANT_FORM_FIELD_RESULT_CODE;

const area = (id: number, level: number) => ({id, level, totalLevel: 2, name: `Area ${id}`});
const munich = [area(81, 1), area(8102, 2)];
const sydney = [area(15, 1), area(1501, 2)];

const whole: PlantFormValues = {
  name: 'New roof',
  location: {latitude: 48, longitude: 11},
  region: munich,
  address: 'Am Feld 1',
  installedCapacity: '12,5',
  type: 'HOUSE_ROOF',
  gridInterconnectionType: 'EXCESS',
  currency: 'EUR',
  startOperatingTime: 1_700_000_000,
};

test('a form that is whole passes, wherever no meter identifier is wanted', () => {
  expect(validateFormField({...whole, nmi: 'odd'}, [], [...munich].reverse())).toEqual({code: 0});
});

test.each<[string, Partial<PlantFormValues>]>([
  ['an empty income per kWh and self-use rate', {mergeElectricPrice: '', theoryConsumeProportion: null}],
  ['an income per kWh with a comma', {mergeElectricPrice: '0,08'}],
  [
    'any self-use rate while its field is hidden',
    {gridInterconnectionType: 'DISTRIBUTED_FULLY', theoryConsumeProportion: '30 %'},
  ],
])('the form accepts %s', (_, changed) => {
  expect(validateFormField({...whole, ...changed})).toEqual({code: 0});
});

test.each<[string, Partial<PlantFormValues>, object]>([
  ['a name', {name: ' \n'}, {key: 'name', code: error, position: 86}],
  ['a location', {location: undefined}, {key: 'location', code: error, position: 138}],
  ['a region', {region: []}, {key: 'region', code: error, position: 190}],
  ['an address', {address: ''}, {key: 'address', code: error, position: 242}],
  ['a size', {installedCapacity: '0,00'}, {key: 'installedCapacity', code: error, position: 294}],
  ['a size in figures', {installedCapacity: '12b3'}, {key: 'installedCapacity', code: error, position: 294}],
  [
    'a right meter identifier in Australia',
    {region: sydney, nmi: 'QAAAVZZZZZ4'},
    {key: 'nmi', code: error, position: 346},
  ],
  ['a type', {type: undefined}, {key: 'type', code: error}],
  ['a system type', {gridInterconnectionType: ''}, {key: 'gridInterconnectionType', code: error}],
  ['a currency', {currency: null}, {key: 'currency', code: error}],
  ['a date', {startOperatingTime: 0}, {key: 'startOperatingTime', code: error}],
  [
    'a self-use rate that is a number',
    {theoryConsumeProportion: '30 %'},
    {key: 'theoryConsumeProportion', code: error},
  ],
  [
    'an income per kWh that is a number',
    {mergeElectricPrice: '0.08 /kWh'},
    {key: 'mergeElectricPrice', code: error},
  ],
  [
    'the region around its position',
    {region: sydney},
    {key: 'location', code: suggestLocation, position: 138},
  ],
  ['fewer than seven digits', {installedCapacity: '1000000,5'}, {code: suggestKwpLarge}],
  ['decimals', {installedCapacity: 12}, {key: 'installedCapacity', code: suggestKwp, position: 294}],
])('the form asks for %s', (_, changed, result) => {
  expect(validateFormField({...whole, ...changed}, [], munich)).toMatchObject(result);
});

test('the form asks for the smallest area, and after an ignored suggestion for the next', () => {
  const values = {...whole, region: [area(81, 1)], installedCapacity: '1234567'};
  expect(validateFormField(values)).toMatchObject({key: 'region', code: suggestRegion});
  expect(validateFormField(values, [suggestRegion])).toMatchObject({code: suggestKwpLarge});
  expect(validateFormField(values, [suggestRegion, suggestKwpLarge])).toMatchObject({code: suggestKwp});
  expect(validateFormField(values, [suggestRegion, suggestKwpLarge, suggestKwp])).toEqual({code: 0});
});
