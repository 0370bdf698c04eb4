import {headerChartEffects} from './headerChartEffects';
import {listColumnEffects} from './listColumnEffects';
import {openPlantEffects} from './openPlantEffects';
import {plantLayoutEffects} from './plantLayoutEffects';
import {plantPictureEffects} from './plantPictureEffects';
import {plantStructureEffects} from './plantStructureEffects';
import {powerViewEffects} from './powerViewEffects';

/** The handlers of actions that no screen dispatches yet. */
export const unusedPlantEffects = {
  ...openPlantEffects,
  ...plantStructureEffects,
  ...plantPictureEffects,
  ...plantLayoutEffects,
  ...headerChartEffects,
  ...powerViewEffects,
  ...listColumnEffects,
};
