import {createRequestHandler} from '@/common/effects/requestHandlers';
import {checkAppVersionUpgrade} from '@/common/services/versionService';

/**
 * The service only describes a version that is newer than the one in the request, and all published versions are newer
 * than this one.
 */
const firstVersion = {innerVersion: 1, version: '1.0.0'};

export const versionEffects = {
  'EFFECT/GET_NEWEST_VERSION': createRequestHandler((_: object) => checkAppVersionUpgrade(firstVersion)),
};
