/** Which tabs of the home screen an account has. Personal accounts do without those that span organisations. */
import {ControlCode} from '@/foundation/enums';
import {needsRight} from '@/rights/permissions';

const {NONE, FORBID} = ControlCode;

export const checkIsCanViewOverviewPage = needsRight(NONE, FORBID);
export const checkIsCanViewMonitorPage = needsRight(NONE, NONE);
export const checkIsCanViewDevicePage = needsRight(NONE, FORBID);
