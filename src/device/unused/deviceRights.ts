/** Permission checks that always succeed, because no permission is needed for these actions. */
import {ControlCode} from '@/foundation/enums';
import {needsRight} from '@/rights/permissions';

export const checkDeviceIsCanViewLink = needsRight(ControlCode.NONE);
export const checkDeviceIsCanConfig = needsRight(ControlCode.NONE);
