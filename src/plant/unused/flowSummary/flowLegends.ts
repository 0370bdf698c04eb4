/** The places round the inverter in the diagram that stands on a card: what each shows, and where. */
import type {ImageRequireSource} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {PlantCommStatusType, PlantGridType} from '@/foundation/enums';
import {convert, VarType} from '@/foundation/units/units';
import type {FlowNodeName} from '@/plant/screens/flow/flowLayout';
import {flowNodesOf, type FlowNode, type PlantPower} from '@/plant/screens/flow/flowNodes';
import batteryPicture from '@/resources/assets/icon_flow_battery.png';
import consumptionPicture from '@/resources/assets/icon_flow_consumption.png';
import gridPicture from '@/resources/assets/icon_flow_grid.png';
import productionPicture from '@/resources/assets/icon_flow_production.png';
import type {PlantDetailState} from '@/store/records/plantDetailRecord';

export type FlowDiagramLegend = {
  name: FlowNodeName;
  title: MessageKey;
  picture: ImageRequireSource;
  /** The middle of the picture, as parts of the diagram. */
  x: number;
  y: number;
  node: FlowNode;
  /** How full the battery is. */
  charge?: string;
};

const legends: Record<FlowNodeName, Omit<FlowDiagramLegend, 'name' | 'node' | 'charge'>> = {
  production: {title: 'meter_position_type_1', picture: productionPicture, x: 0.2, y: 0.2},
  grid: {title: 'meter_position_type_3', picture: gridPicture, x: 0.8, y: 0.2},
  battery: {title: 'meter_position_type_4', picture: batteryPicture, x: 0.2, y: 0.72},
  consumption: {title: 'meter_position_type_2', picture: consumptionPicture, x: 0.8, y: 0.72},
};

/** Shows the last values also while the plant is offline. */
export function flowLegendsOf(plant: PlantPower & Pick<PlantDetailState, 'batterySoc'>): FlowDiagramLegend[] {
  const nodes = flowNodesOf({...plant, networkStatus: PlantCommStatusType.NORMAL.key});
  // Without a battery the house has the lower half to itself.
  const isAlone = plant.powerSystemType === PlantGridType.GEN_GRID_USE.key;
  return (Object.keys(legends) as FlowNodeName[]).flatMap(name => {
    const node = nodes[name];
    if (!node) return [];
    return {
      name,
      node,
      ...legends[name],
      ...(isAlone && name === 'consumption' && {x: 0.5}),
      ...(name === 'battery' && node.enable && {charge: chargeText(plant.batterySoc)}),
    };
  });
}

/** Decimals only from a tenth on. */
const chargeText = (charge: PlantDetailState['batterySoc']) =>
  convert(Math.abs(Number(charge) || 0), VarType.PERCENT)
    .toString()
    ?.replace(/\.0\d/, '');
