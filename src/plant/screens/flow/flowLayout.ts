/** Where the parts of the energy-flow picture stand, and the lines that join them to the inverter. */
import {scaleSize} from '@/theme/screen';
import type {FlowNodes} from './flowNodes';
import {flowPath, type FlowPath, type Point} from './flowPath';

export type FlowNodeName = keyof FlowNodes;

export const INVERTER = scaleSize(34);
const INVERTER_TOP = scaleSize(25);

/** Above lies the ground with the house, below the wiring. */
const UPPER_PART = 58 / 75;

/** The middles of the columns, as parts of the width. */
export const columns: Record<FlowNodeName, number> = {
  production: 0.128,
  consumption: 0.421,
  battery: 0.717,
  grid: 0.893,
};

export type FlowLayout = {
  /** The height of the upper part. */
  ground: number;
  inverter: Point;
  paths: Record<FlowNodeName, FlowPath>;
};

export function flowLayoutOf(width: number, height: number): FlowLayout {
  const ground = height * UPPER_PART;
  const centre = columns.consumption * width;
  const middle = ground + INVERTER_TOP + INVERTER / 2;
  const from = (node: FlowNodeName): Point => ({x: columns[node] * width, y: ground + scaleSize(1)});
  const right = {x: centre + INVERTER / 2, y: middle};
  return {
    ground,
    inverter: {x: centre - INVERTER / 2, y: ground + INVERTER_TOP},
    paths: {
      production: flowPath(from('production'), {x: centre - INVERTER / 2, y: middle}),
      consumption: flowPath(from('consumption'), {x: centre, y: ground + INVERTER_TOP}),
      battery: flowPath(from('battery'), right),
      grid: flowPath(from('grid'), right),
    },
  };
}
