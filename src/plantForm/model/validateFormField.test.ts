/*
 * Checks which result the form validation returns for given values. Each test starts from a set of
 * valid values and changes a few of them, so the expected result can be traced to that change.
 * Errors are tested one at a time, and suggestions also in sequence, as they appear when the user
 * ignores one after the other.
 */
import type {PlantFormValues} from './plantFormValues';
import {PLANT_FORM_FIELD_RESULT_CODE, validateFormField} from './validateFormField';

// Takes effect before the imports above, because Jest's Babel plugin moves the call to the top.
jest.mock('@/foundation/feedback/toast');

const {error, suggestLocation, suggestRegion, suggestKwpLarge, suggestKwp} = PLANT_FORM_FIELD_RESULT_CODE;

/**
 * With a `totalLevel` of 2, a region of two areas is complete, and a region of one area leads to
 * `suggestRegion`.
 */
const createArea = (id: number, level: number) => ({id, level, totalLevel: 2, name: `Area ${id}`});
const munich = [createArea(81, 1), createArea(8102, 2)];
const sydney = [createArea(15, 1), createArea(1501, 2)];

/**
 * The decimal comma in the capacity matters: `12,5` is read as 12.5, and its decimals keep
 * `suggestKwp` from appearing.
 */
const validValues: PlantFormValues = {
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

test('a complete plant form outside Australia is valid with any NMI', () => {
  // The found areas are reversed to show that their order does not matter when they are compared
  // with the region.
  expect(validateFormField({...validValues, nmi: 'odd'}, [], [...munich].reverse())).toEqual({code: 0});
});

// Empty texts and null pass as numbers because `Number('')` is 0. In the last row the grid type
// hides the self-use rate, so its text is not checked.
test.each<[string, Partial<PlantFormValues>]>([
  ['an empty income per kWh and self-use rate', {mergeElectricPrice: '', theoryConsumeProportion: null}],
  ['an income per kWh with a decimal comma', {mergeElectricPrice: '0,08'}],
  [
    'any self-use rate while its field is hidden',
    {gridInterconnectionType: 'DISTRIBUTED_FULLY', theoryConsumeProportion: '30 %'},
  ],
])('the plant form accepts %s', (_, changed) => {
  expect(validateFormField({...validValues, ...changed})).toEqual({code: 0});
});

// The NMI row needs the region `sydney`, because the NMI is checked only where its field is shown.
// That region does not match the found areas either, but errors come before suggestions in the
// list of checks. `1000000,5` has seven digits before the comma, one more than allowed, and has
// decimals, so only the size is reported.
test.each<[string, Partial<PlantFormValues>, object]>([
  ['a blank name', {name: ' \n'}, {key: 'name', code: error, position: 86}],
  ['a missing location', {location: undefined}, {key: 'location', code: error, position: 138}],
  ['a missing region', {region: []}, {key: 'region', code: error, position: 190}],
  ['an empty address', {address: ''}, {key: 'address', code: error, position: 242}],
  ['a capacity of 0', {installedCapacity: '0,00'}, {key: 'installedCapacity', code: error, position: 294}],
  [
    'a capacity that is not a number',
    {installedCapacity: '12b3'},
    {key: 'installedCapacity', code: error, position: 294},
  ],
  [
    'an Australian NMI with a wrong check digit',
    {region: sydney, nmi: 'QAAAVZZZZZ4'},
    {key: 'nmi', code: error, position: 346},
  ],
  ['a missing plant type', {type: undefined}, {key: 'type', code: error}],
  ['a missing system type', {gridInterconnectionType: ''}, {key: 'gridInterconnectionType', code: error}],
  ['a missing currency', {currency: null}, {key: 'currency', code: error}],
  ['a missing grid connection date', {startOperatingTime: 0}, {key: 'startOperatingTime', code: error}],
  [
    'a self-use rate that is not a number',
    {theoryConsumeProportion: '30 %'},
    {key: 'theoryConsumeProportion', code: error},
  ],
  [
    'an income per kWh that is not a number',
    {mergeElectricPrice: '0.08 /kWh'},
    {key: 'mergeElectricPrice', code: error},
  ],
  [
    'a region that does not match the location',
    {region: sydney},
    {key: 'location', code: suggestLocation, position: 138},
  ],
  [
    'a capacity with seven digits before the decimal comma',
    {installedCapacity: '1000000,5'},
    {code: suggestKwpLarge},
  ],
  [
    'a capacity without decimals',
    {installedCapacity: 12},
    {key: 'installedCapacity', code: suggestKwp, position: 294},
  ],
])('the validation of the plant form reports %s', (_, changed, result) => {
  // `toMatchObject` lets the rows leave out `position`, which exists only for the fields from the
  // name to the NMI.
  expect(validateFormField({...validValues, ...changed}, [], munich)).toMatchObject(result);
});

test('the plant form suggests selecting a smaller area, and shows the next suggestion if the user ignores one', () => {
  // These values fail three suggestions at once: one area of two levels, seven digits, and no
  // decimals. No found areas are passed, so the location is not compared.
  const values = {...validValues, region: [createArea(81, 1)], installedCapacity: '1234567'};
  expect(validateFormField(values)).toMatchObject({key: 'region', code: suggestRegion});
  expect(validateFormField(values, [suggestRegion])).toMatchObject({code: suggestKwpLarge});
  expect(validateFormField(values, [suggestRegion, suggestKwpLarge])).toMatchObject({code: suggestKwp});
  // With all three codes ignored no check is left to fail, so the result has neither a key nor a
  // position.
  expect(validateFormField(values, [suggestRegion, suggestKwpLarge, suggestKwp])).toEqual({code: 0});
});
