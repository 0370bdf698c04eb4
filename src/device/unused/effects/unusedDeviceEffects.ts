import {connectedDevicesEffects} from './connectedDevicesEffects';
import {deviceHistoryEffects} from './deviceHistoryEffects';
import {deviceInitEffects} from './deviceInitEffects';
import {deviceLibraryListEffects} from './deviceLibraryListEffects';
import {deviceRenameEffects} from './deviceRenameEffects';
import {gatewayNetworkEffects} from './gatewayNetworkEffects';

/** Effect handlers for actions that no screen dispatches yet. */
export const unusedDeviceEffects = {
  ...deviceInitEffects,
  ...deviceHistoryEffects,
  ...connectedDevicesEffects,
  ...gatewayNetworkEffects,
  ...deviceRenameEffects,
  ...deviceLibraryListEffects,
};
