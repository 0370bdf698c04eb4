/** Calculates the power and its direction for each node of the energy-flow diagram. */
import {
  PlantBatteryStatusType,
  PlantCommStatusType,
  PlantGridStatusType,
  PlantGridType,
} from '@/foundation/enums';
import {convert, VarType} from '@/foundation/units/units';
import type {PlantDetailState} from '@/store/records/plantDetailRecord';

/** The direction of the power: `forward` means towards the inverter, and `reverse` away from it. */
export type FlowStatus = 'forward' | 'reverse' | 'static';

export type FlowNode = {
  /** The power in `unit`. Undefined if unknown. */
  value?: number;
  unit: string;
  /** False if the power is unknown. */
  enable: boolean;
  flowStatus: FlowStatus;
};

/** Nodes that the plant does not have, such as a battery, are missing. */
export type FlowNodes = Partial<Record<'production' | 'consumption' | 'battery' | 'grid', FlowNode>>;

/** The fields of the open plant from which the nodes are calculated. */
export const flowNodeFields = [
  'powerSystemType',
  'networkStatus',
  'generationPower',
  'usePower',
  'batteryPower',
  'batteryStatus',
  'wirePower',
  'wireStatus',
] as const satisfies (keyof PlantDetailState)[];

export type PlantPower = Pick<PlantDetailState, (typeof flowNodeFields)[number]>;

const UNKNOWN: FlowNode = {unit: '', enable: false, flowStatus: 'static'};

const batteryFlows: Partial<Record<string, FlowStatus>> = {
  [PlantBatteryStatusType.CHARGE.key]: 'reverse',
  [PlantBatteryStatusType.DISCHARGE.key]: 'forward',
};
const gridFlows: Partial<Record<string, FlowStatus>> = {
  [PlantGridStatusType.PURCHASE.key]: 'forward',
  [PlantGridStatusType.GRID_CONNECTED.key]: 'reverse',
};

export function createFlowNodes(plant: PlantPower): FlowNodes {
  const {powerSystemType, networkStatus, batteryStatus, wireStatus} = plant;
  if (!powerSystemType) return {};

  const hasConsumption = powerSystemType !== PlantGridType.GEN_GRID.key;
  const hasBattery = hasConsumption && powerSystemType !== PlantGridType.GEN_GRID_USE.key;

  const isOnline = Boolean(networkStatus) && networkStatus !== PlantCommStatusType.ALL_OFFLINE.key;
  // The stored power of an offline plant is outdated, so treat it as unknown.
  const {generationPower, usePower, batteryPower, wirePower}: Partial<PlantPower> = isOnline ? plant : {};
  return {
    production: createProductionNode(generationPower),
    consumption: hasConsumption ? createConsumptionNode(usePower) : undefined,
    battery: hasBattery ? createExchangeNode(batteryPower, batteryFlows[batteryStatus ?? '']) : undefined,
    grid: createExchangeNode(wirePower, gridFlows[wireStatus ?? '']),
  };
}

type Power = Partial<PlantPower>['generationPower'];

function createNode(power: Power): (FlowNode & {value: number}) | undefined {
  const convertedPower = convert(power, VarType.POWER);
  if (!convertedPower.isValid) return undefined;
  return {
    value: Number(convertedPower.getValue()),
    unit: convertedPower.getUnit(),
    enable: true,
    flowStatus: 'static',
  };
}

function createProductionNode(power: Power): FlowNode {
  const node = createNode(power);
  if (!node || node.value < 0) return UNKNOWN;
  // 0 is shown as "0 kW" instead of "0 W". It is the normal value at night.
  return node.value === 0 ? {...node, unit: 'kW'} : {...node, flowStatus: 'forward'};
}

function createConsumptionNode(power: Power): FlowNode {
  const node = createNode(power);
  return node ? {...node, flowStatus: node.value > 0 ? 'reverse' : 'static'} : UNKNOWN;
}

/** Creates the node of the grid or the battery. The direction depends on their status, not on the sign of the power. */
function createExchangeNode(power: Power, direction: FlowStatus = 'static'): FlowNode {
  const node = createNode(power);
  return node
    ? {...node, value: Math.abs(node.value), flowStatus: node.value === 0 ? 'static' : direction}
    : UNKNOWN;
}
