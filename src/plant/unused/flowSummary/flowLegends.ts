/** Creates the nodes of `FlowDiagramView`, with their positions and values. */
import type {ImageRequireSource} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {PlantCommStatusType, PlantGridType} from '@/foundation/enums';
import {convert, VarType} from '@/foundation/units/units';
import type {FlowNodeName} from '@/plant/screens/flow/flowLayout';
import {createFlowNodes, type FlowNode, type PlantPower} from '@/plant/screens/flow/flowNodes';
import batteryPicture from '@/resources/assets/icon_flow_battery.png';
import consumptionPicture from '@/resources/assets/icon_flow_consumption.png';
import gridPicture from '@/resources/assets/icon_flow_grid.png';
import productionPicture from '@/resources/assets/icon_flow_production.png';
import type {PlantDetailState} from '@/store/records/plantDetailRecord';

export type FlowDiagramLegend = {
  name: FlowNodeName;
  title: MessageKey;
  picture: ImageRequireSource;
  /** The centre of the image, as fractions of the width and height of the diagram. */
  x: number;
  y: number;
  node: FlowNode;
  /** The state of charge of the battery, such as "45%". */
  charge?: string;
};

const legends: Record<FlowNodeName, Omit<FlowDiagramLegend, 'name' | 'node' | 'charge'>> = {
  production: {title: 'meter_position_type_1', picture: productionPicture, x: 0.2, y: 0.2},
  grid: {title: 'meter_position_type_3', picture: gridPicture, x: 0.8, y: 0.2},
  battery: {title: 'meter_position_type_4', picture: batteryPicture, x: 0.2, y: 0.72},
  consumption: {title: 'meter_position_type_2', picture: consumptionPicture, x: 0.8, y: 0.72},
};

/** Unlike `createFlowNodes`, this function also returns the last known values of an offline plant. */
export function createFlowLegends(
  plant: PlantPower & Pick<PlantDetailState, 'batterySoc'>,
): FlowDiagramLegend[] {
  const nodes = createFlowNodes({...plant, networkStatus: PlantCommStatusType.NORMAL.key});
  // If there is no battery, the house is in the centre of the lower half.
  const hasNoBattery = plant.powerSystemType === PlantGridType.GEN_GRID_USE.key;
  return (Object.keys(legends) as FlowNodeName[]).flatMap(name => {
    const node = nodes[name];
    if (!node) return [];
    return {
      name,
      node,
      ...legends[name],
      ...(hasNoBattery && name === 'consumption' && {x: 0.5}),
      ...(name === 'battery' && node.enable && {charge: formatCharge(plant.batterySoc)}),
    };
  });
}

/** Omits decimals below 0.1: 45.05 becomes "45%", but 45.5 becomes "45.50%". */
const formatCharge = (charge: PlantDetailState['batterySoc']) =>
  convert(Math.abs(Number(charge) || 0), VarType.PERCENT)
    .toString()
    ?.replace(/\.0\d/, '');
