import {ControlCode} from '@/foundation/enums';
import {needsRight} from '@/rights/permissions';

const {NONE, FORBID} = ControlCode;

// `FORBID` excludes personal accounts, for which only the second permission counts.
export const checkIsCanViewOverviewPage = needsRight(NONE, FORBID);
export const checkIsCanViewMonitorPage = needsRight(NONE, NONE);
export const checkIsCanViewDevicePage = needsRight(NONE, FORBID);
