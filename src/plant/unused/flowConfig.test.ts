/*
 * Checks the choice of boxes for the energy-flow diagram and the evaluation of the device data
 * that decides about the additional ones. The functions are called directly with plain values,
 * without a store or rendering.
 */
import {createFlowConfigEntity} from './flowConfig';
import {handleGeneratorResponse, handleStoragePlatFlowResponse} from './flowDevices';

test.each([
  ['a battery', 'BATTERY_BACKUP', false, ['POWER', 'GRID', 'BATTERY', 'USAGE']],
  [
    'a battery, a micro-inverter and a generator',
    'BATTERY_BACKUP',
    true,
    ['POWER', 'MICRO_INVERTOR', 'GRID', 'BATTERY', 'GENERATOR', 'USAGE'],
  ],
  ['full feed-in', 'DISTRIBUTED_FULLY', true, []],
])(
  'the energy-flow diagram of a plant with %s (%s, with additional devices: %s) has the boxes %j',
  (_, gridType, isShown, modules) => {
    // Only the grid has data, so the other boxes must appear without values rather than be
    // dropped.
    const datas = [{module: 'GRID', value1: 3, flowDirection: 'left'}] as const;
    const boxes = createFlowConfigEntity({
      gridType,
      isGeneratorShow: isShown,
      isMicroInverterShow: isShown,
      datas: [...datas],
    });
    expect(boxes.map(({module}) => module)).toEqual(modules);
    // Without a layout there is no grid box to find, and the optional chaining yields undefined
    // instead of 3.
    expect(boxes.find(({module}) => module === 'GRID')?.currentValue?.value1).toBe(
      modules.length ? 3 : undefined,
    );
  },
);

// The first case meets all conditions, and each later one breaks a single condition: 101 has no
// fourth digit, the mode is not 0, or the power list has two entries.
test.each([
  [[1001], [0], [3.5], 3.5],
  [[101], [0], [3.5], undefined],
  [[1001], [1], [3.5], undefined],
  [[1001], [0], [3.5, 4], undefined],
])(
  'a generator with the relays %j, the mode %j and the power %j has the displayed power %s (undefined if hidden)',
  (stegRelays, enableEgiAsLos, pmicroinvis, power) =>
    expect(handleGeneratorResponse({stegRelays, enableEgiAsLos, pmicroinvis})).toEqual({
      isGeneratorShow: power !== undefined,
      generatorPower: power,
    }),
);

// The first entry alone would hide the UPS. A device without an entry counts as hidden, with a
// power of 0.
test('the energy-flow diagram uses the last entry for a device if the response contains several', () =>
  expect(
    handleStoragePlatFlowResponse([
      {displayType: 'UPS', displayFlg: 0, displayVal: 1},
      {displayType: 'UPS', displayFlg: 1, displayVal: 2.5},
    ]),
  ).toMatchObject({isUpsShow: true, upsPower: 2.5, isGeneratorShow: false, generatorPower: 0}));
