/** Calculates the positions in the energy-flow diagram, and the lines between the nodes and the inverter. */
import {scaleSize} from '@/theme/screen';
import type {FlowNodes} from './flowNodes';
import {createFlowPath, type FlowPath, type Point} from './flowPath';

export type FlowNodeName = keyof FlowNodes;

/** The width and height of the inverter. */
export const INVERTER_SIZE = scaleSize(34);
/** The distance from the upper part of the diagram to the inverter. */
const INVERTER_TOP = scaleSize(25);

/** The height of the upper part with the house, as a fraction of the whole height. The lower part shows the lines. */
const GROUND_HEIGHT_RATIO = 58 / 75;

/** The horizontal centre of each node, as a fraction of the whole width. */
export const flowNodeCentreX: Record<FlowNodeName, number> = {
  production: 0.128,
  consumption: 0.421,
  battery: 0.717,
  grid: 0.893,
};

export type FlowLayout = {
  /** The height of the upper part, which shows the house. */
  ground: number;
  inverter: Point;
  paths: Record<FlowNodeName, FlowPath>;
};

export function getFlowLayout(width: number, height: number): FlowLayout {
  const ground = height * GROUND_HEIGHT_RATIO;
  const inverterX = flowNodeCentreX.consumption * width;
  const inverterY = ground + INVERTER_TOP + INVERTER_SIZE / 2;
  const getLineStart = (node: FlowNodeName): Point => ({
    x: flowNodeCentreX[node] * width,
    y: ground + scaleSize(1),
  });
  const inverterRightEdge = {x: inverterX + INVERTER_SIZE / 2, y: inverterY};
  return {
    ground,
    inverter: {x: inverterX - INVERTER_SIZE / 2, y: ground + INVERTER_TOP},
    paths: {
      production: createFlowPath(getLineStart('production'), {
        x: inverterX - INVERTER_SIZE / 2,
        y: inverterY,
      }),
      consumption: createFlowPath(getLineStart('consumption'), {x: inverterX, y: ground + INVERTER_TOP}),
      battery: createFlowPath(getLineStart('battery'), inverterRightEdge),
      grid: createFlowPath(getLineStart('grid'), inverterRightEdge),
    },
  };
}
