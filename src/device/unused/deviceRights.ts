/** What everybody may do with a device that he sees. */
import {ControlCode} from '@/foundation/enums';
import {needsRight} from '@/rights/permissions';

export const checkDeviceIsCanViewLink = needsRight(ControlCode.NONE);
export const checkDeviceIsCanConfig = needsRight(ControlCode.NONE);
