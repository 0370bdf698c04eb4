import {ControlCode} from '@/foundation/enums';
import {createPermissionCheck} from '@/rights/permissions';

const {NONE, FORBID} = ControlCode;

// Only the second argument applies to personal accounts. `FORBID` excludes them.
export const checkIsCanViewOverviewPage = createPermissionCheck(NONE, FORBID);
export const checkIsCanViewMonitorPage = createPermissionCheck(NONE, NONE);
export const checkIsCanViewDevicePage = createPermissionCheck(NONE, FORBID);
