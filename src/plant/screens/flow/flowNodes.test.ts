/*
 * Checks how the raw fields of a plant become the nodes of the energy-flow diagram. The first
 * table changes a few fields of one base plant and compares a single node, and the second changes
 * only the grid type and compares which nodes exist.
 */
import {createFlowNodes} from './flowNodes';

/**
 * An online plant with all four nodes. `generationPower` is text while the other powers are
 * numbers, so both forms are covered.
 */
const plant = {
  powerSystemType: 'BATTERY_BACKUP',
  networkStatus: 'NORMAL',
  generationPower: '1500',
  usePower: 1500,
  batteryPower: -500,
  batteryStatus: 'CHARGE',
  wirePower: 20_000,
  wireStatus: 'PURCHASE',
};
const unknownNode = {unit: '', enable: false, flowStatus: 'static'};
const createNode = (value: number, unit: string, flowStatus: string) => ({
  value,
  unit,
  enable: true,
  flowStatus,
});

// The base battery has -500 with the status CHARGE and gives 500 with `reverse`: the sign is
// dropped, and the status alone sets the direction.
test.each([
  ['production', {}, createNode(1.5, 'kW', 'forward')],
  ['production', {generationPower: 0}, createNode(0, 'kW', 'static')],
  ['production', {generationPower: -3}, unknownNode],
  ['consumption', {}, createNode(1.5, 'kW', 'reverse')],
  ['consumption', {usePower: 0}, createNode(0, 'W', 'static')],
  ['battery', {}, createNode(500, 'W', 'reverse')],
  ['battery', {batteryStatus: 'DISCHARGE'}, createNode(500, 'W', 'forward')],
  ['battery', {batteryStatus: 'STATIC'}, createNode(500, 'W', 'static')],
  ['battery', {batteryPower: null}, unknownNode],
  ['grid', {}, createNode(20, 'kW', 'forward')],
  ['grid', {wireStatus: 'GRID_CONNECTED'}, createNode(20, 'kW', 'reverse')],
  ['grid', {wireStatus: 'GRID_CONNECTED', wirePower: 0}, createNode(0, 'W', 'static')],
  ['grid', {wireStatus: 'something new'}, createNode(20, 'kW', 'static')],
  ['grid', {networkStatus: 'ALL_OFFLINE'}, unknownNode],
  ['grid', {networkStatus: null}, unknownNode],
] as const)(
  'in the energy-flow diagram, the node "%s" of a plant with the changed values %j is %j',
  (node, values, expected) => {
    expect(createFlowNodes({...plant, ...values})[node]).toEqual(expected);
  },
);

test.each([
  ['DISTRIBUTED_FULLY', ['production', 'grid']],
  ['EXCESS', ['production', 'consumption', 'grid']],
  ['BATTERY_BACKUP', ['production', 'consumption', 'battery', 'grid']],
  ['OFF_GRID', ['production', 'consumption', 'battery', 'grid']],
  [null, []],
])(
  'the energy-flow diagram of a plant with the grid type %s has the nodes %j',
  (powerSystemType, expected) => {
    const nodes = createFlowNodes({...plant, powerSystemType});
    // Nodes that the plant lacks are keys with the value undefined, so the names are filtered by
    // value.
    expect(Object.entries(nodes).flatMap(([name, node]) => (node ? [name] : []))).toEqual(expected);
  },
);
