/** Everything that the pages of a plant may ask for. */
import {headerChartEffects} from './headerChartEffects';
import {plantAccessEffects} from './plantAccessEffects';
import {plantAnalysisEffects} from './plantAnalysisEffects';
import {plantBoardEffects} from './plantBoardEffects';
import {plantChartEffects} from './plantChartEffects';
import {plantDetailEffects} from './plantDetailEffects';
import {plantDeviceEffects} from './plantDeviceEffects';
import {plantLayoutEffects} from './plantLayoutEffects';
import {plantMeteringEffects} from './plantMetering';
import {plantOperationEffects} from './plantOperationEffects';
import {plantPictureEffects} from './plantPictureEffects';
import {plantRecordEffects} from './plantRecordEffects';
import {plantSideEffects} from './plantSideEffects';
import {plantStructureEffects} from './plantStructureEffects';
import {powerViewEffects} from './powerViewEffects';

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
  ...plantStructureEffects,
  ...plantPictureEffects,
  ...plantLayoutEffects,
  ...headerChartEffects,
  ...powerViewEffects,
};
