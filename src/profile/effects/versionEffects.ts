/** The newest version that has been published, whichever is installed here. */
import {operation} from '@/common/effects/operation';
import {checkAppVersionUpgrade} from '@/common/services/versionService';

/** Everything that has been published is newer. */
const firstVersion = {innerVersion: 1, version: '1.0.0'};

export const versionEffects = {
  'EFFECT/GET_NEWEST_VERSION': operation((_: object) => checkAppVersionUpgrade(firstVersion)),
};
