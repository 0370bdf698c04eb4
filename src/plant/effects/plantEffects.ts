import {unusedPlantEffects} from '@/plant/unused/effects/unusedPlantEffects';
import {plantAccessEffects} from './plantAccessEffects';
import {plantAnalysisEffects} from './plantAnalysisEffects';
import {plantBoardEffects} from './plantBoardEffects';
import {plantChartEffects} from './plantChartEffects';
import {plantDetailEffects} from './plantDetailEffects';
import {plantDeviceEffects} from './plantDeviceEffects';
import {plantMeteringEffects} from './plantMetering';
import {plantOperationEffects} from './plantOperationEffects';
import {plantRecordEffects} from './plantRecordEffects';
import {plantSideEffects} from './plantSideEffects';

/** All effect handlers for the plant pages. */
export const plantEffects = {
  ...plantDetailEffects,
  ...plantBoardEffects,
  ...plantMeteringEffects,
  ...plantChartEffects,
  ...plantAnalysisEffects,
  ...plantSideEffects,
  ...plantAccessEffects,
  ...plantRecordEffects,
  ...plantOperationEffects,
  ...plantDeviceEffects,
  ...unusedPlantEffects,
};
