/** All of these are bound, though no screen starts them yet. */
import {headerChartEffects} from './headerChartEffects';
import {listColumnEffects} from './listColumnEffects';
import {openPlantEffects} from './openPlantEffects';
import {plantLayoutEffects} from './plantLayoutEffects';
import {plantPictureEffects} from './plantPictureEffects';
import {plantStructureEffects} from './plantStructureEffects';
import {powerViewEffects} from './powerViewEffects';

export const unusedPlantEffects = {
  ...openPlantEffects,
  ...plantStructureEffects,
  ...plantPictureEffects,
  ...plantLayoutEffects,
  ...headerChartEffects,
  ...powerViewEffects,
  ...listColumnEffects,
};
