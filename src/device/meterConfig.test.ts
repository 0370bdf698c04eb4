import {hasPlaceTwice, isRatioMissing, meterModelOf, meterRecordOf, ratioQuotient} from './meterConfig';

const six = {ctSpec: 'CT6', meterType: ['THREE_PHASE', 'SINGLE_PHASE'], defaultType: 'THREE_PHASE'};
const at = (purpose: string, direction: string | null = 'FORWARD') => ({purpose, direction});

test('a new meter is proposed what most plants have', () => {
  const {systems, config} = meterModelOf(six, {});
  expect(systems.map(({key}) => key)).toEqual(['SINGLE_PHASE', 'THREE_PHASE']);
  expect(meterRecordOf(config.systemType, config.threePhaseCtDataList)).toEqual({
    type: 'THREE_PHASE',
    ct1: at('GENERATION'),
    ct2: at('UTILITY', 'BACKWARD'),
    currentRatioIn: '1',
    currentRatioOut: '1',
    currentRatioIn2: '1',
    currentRatioOut2: '1',
  });
  const three = meterModelOf({...six, ctSpec: 'CT3'}).config;
  expect(meterRecordOf('SINGLE_PHASE', three.singlePhaseCtDataList)).toEqual({
    type: 'SINGLE_PHASE',
    ct1: at('GENERATION'),
    ct2: at('UTILITY', 'BACKWARD'),
    ct3: at('CONSUMPTION'),
  });
  expect(three.threePhaseCtDataList).toHaveLength(1);
  expect(meterModelOf({ctSpec: 'CT9'}).config.singlePhaseCtDataList).toEqual([]);
});

test('what is stored comes back as it was, and what is missing stays empty', () => {
  const stored = {type: 'THREE_PHASE', ct1: at('BATTERY', 'BACKWARD'), ct2: null, currentRatioIn: 100};
  const {config} = meterModelOf(six, stored);
  const [first, second] = config.threePhaseCtDataList;
  expect(first).toMatchObject({name: 'CT1+CT2+CT3', currentRatio: {in: '100', out: ''}});
  expect(isRatioMissing([first!])).toBe(true);
  // A group that measures nothing shows no ratio that could be mended.
  expect(isRatioMissing([second!])).toBe(false);
  expect(meterRecordOf('THREE_PHASE', [first!, second!])).toMatchObject({
    ct1: at('BATTERY', 'BACKWARD'),
    ct2: {purpose: null, direction: null},
  });

  const single = meterModelOf(six, {type: 'SINGLE_PHASE', ct1: at('UTILITY'), ct2: at('UTILITY', null)});
  expect(single.config.singlePhaseCtDataList.map(({position}) => position.key)).toEqual([
    'UTILITY',
    ...['', '', '', '', ''],
  ]);
});

test('only one current transformer measures a place', () => {
  const {singlePhaseCtDataList: rows} = meterModelOf(six).config;
  expect(hasPlaceTwice(rows)).toBe(false);
  expect(hasPlaceTwice([...rows, rows[0]!])).toBe(true);
});

test.each([
  ['100', '5', '20', false],
  ['1', '3', '0.33', false],
  ['1,5', '1', '1.5', false],
  ['4.35', '1', '4.35', false],
  ['5', '0', '', true],
  ['5', '', '', true],
  ['123b4', '1', '', true],
])('the ratio %s / %s is %p', (into, out, quotient, isMissing) => {
  const currentRatio = {in: into, out};
  const [row] = meterModelOf(six).config.threePhaseCtDataList;
  expect(ratioQuotient(currentRatio)).toBe(quotient);
  expect(isRatioMissing([{...row!, currentRatio}])).toBe(isMissing);
});
