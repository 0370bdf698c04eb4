import {appListEffects} from '@/account/effects/appListEffects';
import {dataCenterEffects} from '@/account/effects/dataCenterEffects';
import {forgotPasswordEffects} from '@/account/effects/forgotPasswordEffects';
import {initEffects} from '@/account/effects/initEffects';
import {publicServiceEffects} from '@/account/effects/publicServiceEffects';
import {registerEffects} from '@/account/effects/registerEffects';
import {registerFormEffects} from '@/account/effects/registerFormEffects';
import {signInEffects} from '@/account/effects/signInEffects';
import {slideVerifyEffects} from '@/account/effects/slideVerifyEffects';
import {unusedAccountEffects} from '@/account/unused/effects/unusedAccountEffects';
import {alertChartEffects} from '@/alert/effects/alertChartEffects';
import {alertEffects} from '@/alert/effects/alertEffects';
import {notificationEffects} from '@/alert/effects/notificationEffects';
import {alertRuleEffects} from '@/alert/unused/effects/alertRuleEffects';
import {lastPlantEffects} from '@/common/effects/lastPlantEffects';
import {locationEffects} from '@/common/effects/locationEffects';
import {regionEffects} from '@/common/effects/regionEffects';
import {uploadEffects} from '@/common/effects/uploadEffects';
import {permissionEffects} from '@/common/unused/effects/permissionEffects';
import {addToLibraryEffects} from '@/device/effects/addToLibraryEffects';
import {deviceChartEffects} from '@/device/effects/deviceChartEffects';
import {deviceConnectionEffects} from '@/device/effects/deviceConnectionEffects';
import {deviceDetailEffects} from '@/device/effects/deviceDetailEffects';
import {deviceOperationEffects} from '@/device/effects/deviceOperationEffects';
import {gatewayInfoEffects} from '@/device/effects/gatewayInfoEffects';
import {meterEffects} from '@/device/effects/meterEffects';
import {unusedDeviceEffects} from '@/device/unused/effects/unusedDeviceEffects';
import {accountEffects} from '@/domain/parties/accountEffects';
import {overviewCardEffects} from '@/home/effects/overviewCardEffects';
import {overviewEffects} from '@/home/effects/overviewEffects';
import {plantColumnEffects} from '@/home/effects/plantColumnEffects';
import {plantListEffects} from '@/home/effects/plantListEffects';
import {plantSearchEffects} from '@/home/effects/plantSearchEffects';
import {tagEffects} from '@/home/effects/tagEffects';
import {deviceLibraryEffects} from '@/home/unused/effects/deviceLibraryEffects';
import {overviewChartEffects} from '@/home/unused/effects/overviewChartEffects';
import {firmwareEffects} from '@/maintenance/effects/firmwareEffects';
import {selfCheckEffects} from '@/maintenance/effects/selfCheckEffects';
import {accessChangeEffects} from '@/organisation/effects/accessChangeEffects';
import {memberEffects} from '@/organisation/effects/memberEffects';
import {organisationEffects} from '@/organisation/effects/organisationEffects';
import {roleEffects} from '@/organisation/effects/roleEffects';
import {plantEffects} from '@/plant/effects/plantEffects';
import {plantFormEffects} from '@/plantForm/effects/plantFormEffects';
import {profileEffects} from '@/profile/effects/profileEffects';
import type {HandlerPayloads, UnionToIntersection} from '@/store/effects/bindings';
import {createGenericRequestRouters} from '@/store/effects/genericRequests';
import {createRootEffects} from '@/store/effects/registry';
import {requestConfigTable} from './requestConfigTable';

/** The effect handlers of all features. New features add their table here. */
const tables = [
  accountEffects,
  dataCenterEffects,
  initEffects,
  publicServiceEffects,
  regionEffects,
  lastPlantEffects,
  locationEffects,
  permissionEffects,
  uploadEffects,
  appListEffects,
  forgotPasswordEffects,
  registerEffects,
  registerFormEffects,
  signInEffects,
  slideVerifyEffects,
  unusedAccountEffects,
  profileEffects,
  alertChartEffects,
  alertEffects,
  notificationEffects,
  alertRuleEffects,
  deviceChartEffects,
  deviceConnectionEffects,
  deviceDetailEffects,
  deviceOperationEffects,
  gatewayInfoEffects,
  addToLibraryEffects,
  meterEffects,
  unusedDeviceEffects,
  overviewCardEffects,
  overviewEffects,
  plantColumnEffects,
  plantListEffects,
  plantSearchEffects,
  tagEffects,
  deviceLibraryEffects,
  overviewChartEffects,
  memberEffects,
  roleEffects,
  plantEffects,
  plantFormEffects,
  accessChangeEffects,
  organisationEffects,
  firmwareEffects,
  selfCheckEffects,
] as const;

/** Declares the actions that have a handler, and the types of their payloads, for the compiler. */
declare module '@/store/action' {
  interface EffectActions extends HandlerPayloads<UnionToIntersection<(typeof tables)[number]>> {}
}

/** These handlers concern only the phone. All others are cancelled when the account changes. */
const phoneTables = [dataCenterEffects, regionEffects, locationEffects, permissionEffects];

export const effects = {tables, phoneTables, routers: createGenericRequestRouters(requestConfigTable)};
export const rootEffects = createRootEffects(effects);
