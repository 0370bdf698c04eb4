/** What the energy-flow picture says about the panels, the house, the battery and the grid of a plant. */
import {PlantCommStatusType, PlantDirection, PlantGridType} from '@/foundation/enums';
import {convert, VarType} from '@/foundation/units/units';
import {
  getPlantBatteryStatusDirection,
  getPlantGridStatusDirection,
  parsePlantBatteryStatus,
  parsePlantGridStatus,
} from '@/plant/plantFlows';
import type {PlantDetailState} from '@/store/records/plantDetailRecord';

/** Along the line of a node: towards the inverter is forward for all but the house. */
export type FlowStatus = 'forward' | 'reverse' | 'static';

export type FlowNode = {
  /** Power in `unit`; absent while nobody knows it. */
  value?: number;
  unit: string;
  /** Whether there is anything to show. */
  enable: boolean;
  flowStatus: FlowStatus;
};

/** A plant has no node for what it does not have. */
export type FlowNodes = Partial<Record<'production' | 'consumption' | 'battery' | 'grid', FlowNode>>;

/** What the picture depends on. */
export const powerFields = [
  'powerSystemType',
  'networkStatus',
  'generationPower',
  'usePower',
  'batteryPower',
  'batteryStatus',
  'wirePower',
  'wireStatus',
] as const satisfies (keyof PlantDetailState)[];

export type PlantPower = Pick<PlantDetailState, (typeof powerFields)[number]>;

const UNKNOWN: FlowNode = {unit: '', enable: false, flowStatus: 'static'};

export function flowNodesOf(plant: PlantPower): FlowNodes {
  const {powerSystemType, networkStatus, batteryPower, batteryStatus, wirePower, wireStatus} = plant;
  if (!powerSystemType) return {};

  const isOnline = Boolean(networkStatus) && networkStatus !== PlantCommStatusType.ALL_OFFLINE.key;
  const known = (node: FlowNode) => (isOnline ? node : UNKNOWN);
  const isMetered = powerSystemType !== PlantGridType.GEN_GRID.key;
  const hasBattery = isMetered && powerSystemType !== PlantGridType.GEN_GRID_USE.key;

  const charging = getPlantBatteryStatusDirection(parsePlantBatteryStatus(batteryStatus));
  const buying = getPlantGridStatusDirection(parsePlantGridStatus(wireStatus));
  return {
    production: known(productionOf(plant.generationPower)),
    consumption: isMetered ? known(consumptionOf(plant.usePower)) : undefined,
    battery: hasBattery
      ? known(
          exchangeOf(batteryPower, charging && (charging === PlantDirection.left ? 'reverse' : 'forward')),
        )
      : undefined,
    grid: known(exchangeOf(wirePower, buying && (buying === PlantDirection.left ? 'forward' : 'reverse'))),
  };
}

type Power = PlantPower['generationPower'];

function nodeOf(power: Power): (FlowNode & {value: number}) | undefined {
  const shown = convert(power, VarType.POWER);
  if (!shown.isValid) return undefined;
  return {value: Number(shown.getValue()), unit: shown.getUnit(), enable: true, flowStatus: 'static'};
}

function productionOf(power: Power): FlowNode {
  const node = nodeOf(power);
  if (!node || node.value < 0) return UNKNOWN;
  // At night a plant makes 0 kW.
  return node.value === 0 ? {...node, unit: 'kW'} : {...node, flowStatus: 'forward'};
}

function consumptionOf(power: Power): FlowNode {
  const node = nodeOf(power);
  return node ? {...node, flowStatus: node.value > 0 ? 'reverse' : 'static'} : UNKNOWN;
}

/** The sign of the power says nothing about its direction: the state does. */
function exchangeOf(power: Power, direction: FlowStatus = 'static'): FlowNode {
  const node = nodeOf(power);
  return node
    ? {...node, value: Math.abs(node.value), flowStatus: node.value === 0 ? 'static' : direction}
    : UNKNOWN;
}
