/** Permission checks that always succeed, because no permission is needed for these actions. */
import {ControlCode} from '@/foundation/enums';
import {createPermissionCheck} from '@/rights/permissions';

export const checkDeviceIsCanViewLink = createPermissionCheck(ControlCode.NONE);
export const checkDeviceIsCanConfig = createPermissionCheck(ControlCode.NONE);
