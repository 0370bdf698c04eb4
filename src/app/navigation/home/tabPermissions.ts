import {ControlCode} from '@/foundation/enums';
import {createPermissionCheck} from '@/rights/permissions';

const {NONE, FORBID} = ControlCode;

// `FORBID` excludes personal accounts, for which only the second permission counts.
export const checkIsCanViewOverviewPage = createPermissionCheck(NONE, FORBID);
export const checkIsCanViewMonitorPage = createPermissionCheck(NONE, NONE);
export const checkIsCanViewDevicePage = createPermissionCheck(NONE, FORBID);
