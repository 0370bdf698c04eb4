/**
 * Every binding of the application. Those that the start needs are here; the others come with the screens that follow
 * the first page, and an action for one of them waits until then.
 */
import {dataCenterEffects} from '@/account/effects/dataCenterEffects';
import {initEffects} from '@/account/effects/initEffects';
import {publicServiceEffects} from '@/account/effects/publicServiceEffects';
import {importFurther} from '@/app/navigation/importFurther';
import {regionEffects} from '@/common/effects/regionEffects';
import {accountEffects} from '@/domain/parties/accountEffects';
import {whenIdle} from '@/foundation/platform/whenIdle';
import type {AllOf, PayloadsOf} from '@/store/effects/bindings';
import {createRootEffects} from '@/store/effects/registry';

/** The first page comes first, but not for ever. */
const PATIENCE = 1000;

const tables = [accountEffects, dataCenterEffects, initEffects, publicServiceEffects, regionEffects] as const;

declare module '@/store/action' {
  interface EffectActions extends PayloadsOf<AllOf<(typeof tables)[number]>> {}
}

const fetchFurther = async () => {
  await new Promise<void>(resolve => void whenIdle(resolve, PATIENCE));
  return (await importFurther()).furtherEffects;
};

export const firstEffects = {tables};
export const rootEffects = createRootEffects(firstEffects, fetchFurther);
