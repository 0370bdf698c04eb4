/**
 * Determines the boxes of an energy-flow diagram, with their positions and values. There are up to six boxes in two
 * rows.
 */
import {PlantGridType} from '@/foundation/enums/plant';

export const MODULE_TYPE_ENUM = {
  POWER: 'POWER',
  MICRO_INVERTOR: 'MICRO_INVERTOR',
  GRID: 'GRID',
  USAGE: 'USAGE',
  GENERATOR: 'GENERATOR',
  BATTERY: 'BATTERY',
} as const;

/** The first letter stands for top or bottom, the second one for left, centre or right. */
export const POSITION_TYPE_ENUM = {TL: 'TL', TC: 'TC', TR: 'TR', BL: 'BL', BC: 'BC', BR: 'BR'} as const;

type Module = keyof typeof MODULE_TYPE_ENUM;
export type Position = keyof typeof POSITION_TYPE_ENUM;
type BoxPosition = {module: Module; position: Position};
type Value = number | string | null;
type ModuleData = {module: Module; value1?: Value; value2?: Value; percent?: Value; flowDirection?: string};
type FlowConfig = BoxPosition & {
  currentValue?: Pick<ModuleData, 'value1' | 'value2' | 'percent'>;
  flowDirection?: string;
};

const layouts: Partial<Record<string, BoxPosition[]>> = {
  [PlantGridType.GEN_GRID_USE.key]: [
    {module: 'POWER', position: 'TL'},
    {module: 'GRID', position: 'TR'},
    {module: 'USAGE', position: 'BC'},
  ],
  [PlantGridType.OFF_GRID.key]: [
    {module: 'POWER', position: 'TL'},
    {module: 'BATTERY', position: 'BL'},
    {module: 'USAGE', position: 'BR'},
  ],
  [PlantGridType.GEN_GRID_USE_BTR.key]: [
    {module: 'POWER', position: 'TL'},
    {module: 'MICRO_INVERTOR', position: 'TC'},
    {module: 'GRID', position: 'TR'},
    {module: 'BATTERY', position: 'BL'},
    {module: 'GENERATOR', position: 'BC'},
    {module: 'USAGE', position: 'BR'},
  ],
};

/** Returns the boxes for a plant with this grid type. Boxes without an entry in `datas` have no values. */
export function createFlowConfigEntity({
  gridType,
  isGeneratorShow,
  isMicroInverterShow,
  datas,
}: {
  gridType?: string | null;
  isGeneratorShow?: boolean;
  isMicroInverterShow?: boolean;
  datas?: ModuleData[] | null;
}): FlowConfig[] {
  const isShown: Partial<Record<Module, boolean>> = {
    MICRO_INVERTOR: isMicroInverterShow === true,
    GENERATOR: isGeneratorShow === true,
  };
  const dataByModule = new Map((Array.isArray(datas) ? datas : []).map(data => [data.module, data]));
  return (layouts[gridType ?? ''] ?? [])
    .filter(({module}) => isShown[module] ?? true)
    .map(place => {
      const data = dataByModule.get(place.module);
      if (!data) return place;
      const {value1, value2, percent, flowDirection} = data;
      return {...place, currentValue: {value1, value2, percent}, flowDirection};
    });
}
