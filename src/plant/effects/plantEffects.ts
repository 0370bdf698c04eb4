import {unusedPlantEffects} from '@/plant/unused/effects/unusedPlantEffects';
import {plantAccessEffects} from './plantAccessEffects';
import {plantAnalysisEffects} from './plantAnalysisEffects';
import {plantChartEffects} from './plantChartEffects';
import {plantDetailEffects} from './plantDetailEffects';
import {plantDeviceEffects} from './plantDeviceEffects';
import {plantMeteringEffects} from './plantMeteringEffects';
import {plantOperationEffects} from './plantOperationEffects';
import {plantRealTimeEffects} from './plantRealTimeEffects';
import {plantRecordEffects} from './plantRecordEffects';
import {plantWeatherAndTagEffects} from './plantWeatherAndTagEffects';

/** All effect handlers for the plant pages. */
export const plantEffects = {
  ...plantDetailEffects,
  ...plantRealTimeEffects,
  ...plantMeteringEffects,
  ...plantChartEffects,
  ...plantAnalysisEffects,
  ...plantWeatherAndTagEffects,
  ...plantAccessEffects,
  ...plantRecordEffects,
  ...plantOperationEffects,
  ...plantDeviceEffects,
  ...unusedPlantEffects,
};
