/*
 * Checks the way from a meter's specification and stored record to the form rows and back to the
 * record that is sent. The remaining cases cover the two validations, duplicate positions and
 * invalid ratios, and the calculation of the displayed ratio.
 */
import {
  buildMeterConfigRecord,
  calculateCurrentRatio,
  createMeterFormData,
  hasDuplicatePosition,
  hasInvalidRatio,
} from './meterConfig';

/**
 * The systems are listed in reverse on purpose: the form orders them itself, with `SINGLE_PHASE`
 * first.
 */
const ct6Spec = {ctSpec: 'CT6', meterType: ['THREE_PHASE', 'SINGLE_PHASE'], defaultType: 'THREE_PHASE'};
const createCt = (purpose: string, direction: string | null = 'FORWARD') => ({purpose, direction});

test('the meter form proposes default positions of the current transformers if the meter has no stored configuration', () => {
  const {systems, config} = createMeterFormData(ct6Spec, {});
  expect(systems.map(({key}) => key)).toEqual(['SINGLE_PHASE', 'THREE_PHASE']);
  // In a three-phase record, `ct1` and `ct2` hold groups of three CTs. CT6 therefore fills two
  // fields, each with its own pair of ratios.
  expect(buildMeterConfigRecord(config.systemType, config.threePhaseCtDataList)).toEqual({
    type: 'THREE_PHASE',
    ct1: createCt('GENERATION'),
    ct2: createCt('UTILITY', 'BACKWARD'),
    currentRatioIn: '1',
    currentRatioOut: '1',
    currentRatioIn2: '1',
    currentRatioOut2: '1',
  });
  const three = createMeterFormData({...ct6Spec, ctSpec: 'CT3'}).config;
  expect(buildMeterConfigRecord('SINGLE_PHASE', three.singlePhaseCtDataList)).toEqual({
    type: 'SINGLE_PHASE',
    ct1: createCt('GENERATION'),
    ct2: createCt('UTILITY', 'BACKWARD'),
    ct3: createCt('CONSUMPTION'),
  });
  // Three CTs make one group, because the number of rows is the CT count divided by 3.
  expect(three.threePhaseCtDataList).toHaveLength(1);
  // An unknown specification falls back to `CT0`, which leaves no rows.
  expect(createMeterFormData({ctSpec: 'CT9'}).config.singlePhaseCtDataList).toEqual([]);
});

test('the meter form shows the stored positions and ratios of the current transformers, and leaves missing ones empty', () => {
  const stored = {type: 'THREE_PHASE', ct1: createCt('BATTERY', 'BACKWARD'), ct2: null, currentRatioIn: 100};
  const {config} = createMeterFormData(ct6Spec, stored);
  const [first, second] = config.threePhaseCtDataList;
  expect(first).toMatchObject({name: 'CT1+CT2+CT3', currentRatio: {in: '100', out: ''}});
  expect(hasInvalidRatio([first!])).toBe(true);
  // The second group has no position, so its ratio is hidden and does not have to be valid.
  expect(hasInvalidRatio([second!])).toBe(false);
  // A group without a position is sent with explicit `null` values instead of being left out.
  expect(buildMeterConfigRecord('THREE_PHASE', [first!, second!])).toMatchObject({
    ct1: createCt('BATTERY', 'BACKWARD'),
    ct2: {purpose: null, direction: null},
  });

  const single = createMeterFormData(ct6Spec, {
    type: 'SINGLE_PHASE',
    ct1: createCt('UTILITY'),
    ct2: createCt('UTILITY', null),
  });
  // The second CT has a purpose but no direction, so it counts as `NONE`, like the four CTs that
  // are missing from the record.
  expect(single.config.singlePhaseCtDataList.map(({position}) => position.key)).toEqual([
    'UTILITY',
    ...['', '', '', '', ''],
  ]);
});

test('the meter form detects two current transformers with the same position', () => {
  const {singlePhaseCtDataList: rows} = createMeterFormData(ct6Spec).config;
  // The default rows for CT6 contain `NONE` three times, which is not a duplicate.
  expect(hasDuplicatePosition(rows)).toBe(false);
  expect(hasDuplicatePosition([...rows, rows[0]!])).toBe(true);
});

test.each([
  ['100', '5', '20', false],
  ['1', '3', '0.33', false],
  ['1,5', '1', '1.5', false],
  ['4.35', '1', '4.35', false],
  ['5', '0', '', true],
  ['5', '', '', true],
  ['123b4', '1', '', true],
])(
  'calculates the ratio %j / %j of a current transformer as %j (invalid: %j)',
  (primary, secondary, quotient, isMissing) => {
    const currentRatio = {in: primary, out: secondary};
    const [row] = createMeterFormData(ct6Spec).config.threePhaseCtDataList;
    // 4.35 * 100 gives 434.99999999999994 in floating point. Rounding to six decimals before
    // truncating makes it 435, so the result is "4.35" and not "4.34".
    expect(calculateCurrentRatio(currentRatio)).toBe(quotient);
    // The default row has a position, so its ratio is visible and gets validated.
    expect(hasInvalidRatio([{...row!, currentRatio}])).toBe(isMissing);
  },
);
