import {scaleSize, WINDOW_WIDTH} from '@/theme/screen';
import {usePlantDetailFields} from '../usePlantDetail';
import {FlowDiagramCard} from './FlowDiagramCard';
import {createFlowNodes, flowNodeFields} from './flowNodes';

export const FLOW_DIAGRAM_HEIGHT = (scaleSize(1068) * WINDOW_WIDTH) / scaleSize(1125);

/** The energy-flow diagram of the open plant in the full width of the screen. */
export function PlantFlowDiagram() {
  const plant = usePlantDetailFields(flowNodeFields);
  return <FlowDiagramCard {...createFlowNodes(plant)} width={WINDOW_WIDTH} height={FLOW_DIAGRAM_HEIGHT} />;
}
