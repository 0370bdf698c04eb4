import {flowNodesOf} from './flowNodes';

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
const unknown = {unit: '', enable: false, flowStatus: 'static'};
const shown = (value: number, unit: string, flowStatus: string) => ({value, unit, enable: true, flowStatus});

test.each([
  ['production', {}, shown(1.5, 'kW', 'forward')],
  ['production', {generationPower: 0}, shown(0, 'kW', 'static')],
  ['production', {generationPower: -3}, unknown],
  ['consumption', {}, shown(1.5, 'kW', 'reverse')],
  ['consumption', {usePower: 0}, shown(0, 'W', 'static')],
  ['battery', {}, shown(500, 'W', 'reverse')],
  ['battery', {batteryStatus: 'DISCHARGE'}, shown(500, 'W', 'forward')],
  ['battery', {batteryStatus: 'STATIC'}, shown(500, 'W', 'static')],
  ['battery', {batteryPower: null}, unknown],
  ['grid', {}, shown(20, 'kW', 'forward')],
  ['grid', {wireStatus: 'GRID_CONNECTED'}, shown(20, 'kW', 'reverse')],
  ['grid', {wireStatus: 'GRID_CONNECTED', wirePower: 0}, shown(0, 'W', 'static')],
  ['grid', {wireStatus: 'something new'}, shown(20, 'kW', 'static')],
  ['grid', {networkStatus: 'ALL_OFFLINE'}, unknown],
  ['grid', {networkStatus: null}, unknown],
] as const)('%s of a plant with %j', (node, values, expected) => {
  expect(flowNodesOf({...plant, ...values})[node]).toEqual(expected);
});

test.each([
  ['DISTRIBUTED_FULLY', ['production', 'grid']],
  ['EXCESS', ['production', 'consumption', 'grid']],
  ['BATTERY_BACKUP', ['production', 'consumption', 'battery', 'grid']],
  ['OFF_GRID', ['production', 'consumption', 'battery', 'grid']],
  [null, []],
])('a plant of the kind %s has the nodes %j', (powerSystemType, expected) => {
  const nodes = flowNodesOf({...plant, powerSystemType});
  expect(Object.entries(nodes).flatMap(([name, node]) => (node ? [name] : []))).toEqual(expected);
});
