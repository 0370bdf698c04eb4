import {deviceHistoryEffects} from './deviceHistoryEffects';
import {deviceRelativesEffects} from './deviceRelativesEffects';
import {gatewayNetworkEffects} from './gatewayNetworkEffects';
import {libraryDeviceEffects} from './libraryDeviceEffects';
import {renameEffects} from './renameEffects';
import {wholeDeviceEffects} from './wholeDeviceEffects';

/** Effect handlers for actions that no screen dispatches yet. */
export const unusedDeviceEffects = {
  ...wholeDeviceEffects,
  ...deviceHistoryEffects,
  ...deviceRelativesEffects,
  ...gatewayNetworkEffects,
  ...renameEffects,
  ...libraryDeviceEffects,
};
