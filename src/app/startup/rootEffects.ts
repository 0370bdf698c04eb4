/** Every binding of the application. A feature joins by adding its table here. */
import {appListEffects} from '@/account/effects/appListEffects';
import {dataCenterEffects} from '@/account/effects/dataCenterEffects';
import {forgotPasswordEffects} from '@/account/effects/forgotPasswordEffects';
import {initEffects} from '@/account/effects/initEffects';
import {publicServiceEffects} from '@/account/effects/publicServiceEffects';
import {registerEffects} from '@/account/effects/registerEffects';
import {signInEffects} from '@/account/effects/signInEffects';
import {slideVerifyEffects} from '@/account/effects/slideVerifyEffects';
import {lastPlantEffects} from '@/common/effects/lastPlantEffects';
import {locationEffects} from '@/common/effects/locationEffects';
import {permissionEffects} from '@/common/effects/permissionEffects';
import {regionEffects} from '@/common/effects/regionEffects';
import {uploadEffects} from '@/common/effects/uploadEffects';
import {genericRequestRouters} from '@/store/effects/genericRequests';
import {createRootEffects} from '@/store/effects/registry';
import {accountEffects} from '@/profile/effects/accountEffects';
import {requestConfigTable} from './requestConfigTable';

export const rootEffects = createRootEffects(
  [
    lastPlantEffects,
    locationEffects,
    permissionEffects,
    regionEffects,
    uploadEffects,
    appListEffects,
    dataCenterEffects,
    forgotPasswordEffects,
    initEffects,
    publicServiceEffects,
    registerEffects,
    signInEffects,
    slideVerifyEffects,
    accountEffects,
  ],
  genericRequestRouters(requestConfigTable),
);
