/*
 * Joins the effect tables of the features into one tuple, and hands it to `createRootEffects`
 * together with the generic requests. The tuple is used twice: its values go into `effects` at run
 * time, while its types extend `EffectActions` for the compiler. A table that is imported but not
 * listed in `tables` therefore gets neither its handlers nor its payload types from here. An
 * action type may occur in one table only, which the test of this module checks through
 * `effects.tables`. Importing the module already builds the routers and the root effects, because
 * both are computed in its body.
 */
import {accountSetupEffects} from '@/account/effects/accountSetupEffects';
import {appListEffects} from '@/account/effects/appListEffects';
import {dataCenterEffects} from '@/account/effects/dataCenterEffects';
import {forgotPasswordEffects} from '@/account/effects/forgotPasswordEffects';
import {publicServiceEffects} from '@/account/effects/publicServiceEffects';
import {registerEffects} from '@/account/effects/registerEffects';
import {registerFormEffects} from '@/account/effects/registerFormEffects';
import {signInEffects} from '@/account/effects/signInEffects';
import {slideVerifyEffects} from '@/account/effects/slideVerifyEffects';
import {unusedAccountEffects} from '@/account/unused/effects/unusedAccountEffects';
import {alertChartEffects} from '@/alert/effects/alertChartEffects';
import {alertEffects} from '@/alert/effects/alertEffects';
import {notificationSettingEffects} from '@/alert/effects/notificationSettingEffects';
import {alertRuleEffects} from '@/alert/unused/effects/alertRuleEffects';
import {lastViewedPlantEffects} from '@/common/effects/lastViewedPlantEffects';
import {locationEffects} from '@/common/effects/locationEffects';
import {regionEffects} from '@/common/effects/regionEffects';
import {uploadEffects} from '@/common/effects/uploadEffects';
import {phonePermissionEffects} from '@/common/unused/effects/phonePermissionEffects';
import {addedLoggerEffects} from '@/device/effects/addedLoggerEffects';
import {addToLibraryEffects} from '@/device/effects/addToLibraryEffects';
import {deviceChartEffects} from '@/device/effects/deviceChartEffects';
import {deviceConnectionEffects} from '@/device/effects/deviceConnectionEffects';
import {deviceDetailEffects} from '@/device/effects/deviceDetailEffects';
import {deviceOperationEffects} from '@/device/effects/deviceOperationEffects';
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
  accountSetupEffects,
  publicServiceEffects,
  regionEffects,
  lastViewedPlantEffects,
  locationEffects,
  phonePermissionEffects,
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
  notificationSettingEffects,
  alertRuleEffects,
  deviceChartEffects,
  deviceConnectionEffects,
  deviceDetailEffects,
  deviceOperationEffects,
  addedLoggerEffects,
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
  // `(typeof tables)[number]` is the union of all table types, and a union only offers the keys
  // that its members share. With one table for action A and another for action B, that would be no
  // key at all, whereas the intersection has both. The body stays empty because the members come
  // from `HandlerPayloads`. Adding a table to `tables` thus extends the known actions without an
  // edit in `@/store/action`, and nothing of this declaration remains at run time.
  interface EffectActions extends HandlerPayloads<UnionToIntersection<(typeof tables)[number]>> {}
}

/** These handlers concern only the phone. All others are cancelled when the account changes. */
const phoneTables = [dataCenterEffects, regionEffects, locationEffects, phonePermissionEffects];

/**
 * A phone table must also stand in `tables`, as all four do now, because `phoneTables` feeds
 * neither the payload types nor the test for repeated action types. The routers come from
 * `requestConfigTable` instead of a feature table, so that test does not cover their action types
 * either.
 */
export const effects = {tables, phoneTables, routers: createGenericRequestRouters(requestConfigTable)};
/**
 * Computed once, when the module is first imported, so that its importers share one result.
 */
export const rootEffects = createRootEffects(effects);
