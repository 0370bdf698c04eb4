/** All of these are bound, though no screen starts them yet. */
import {deviceHistoryEffects} from './deviceHistoryEffects';
import {deviceRelativesEffects} from './deviceRelativesEffects';
import {gatewayNetworkEffects} from './gatewayNetworkEffects';
import {libraryDeviceEffects} from './libraryDeviceEffects';
import {renameEffects} from './renameEffects';
import {wholeDeviceEffects} from './wholeDeviceEffects';

export const unusedDeviceEffects = {
  ...wholeDeviceEffects,
  ...deviceHistoryEffects,
  ...deviceRelativesEffects,
  ...gatewayNetworkEffects,
  ...renameEffects,
  ...libraryDeviceEffects,
};
