import {createRequestHandler} from '@/common/effects/requestHandlers';
import {checkAppVersionUpgrade} from '@/common/services/versionService';

/**
 * Sent to the service as the installed version. The service only returns newer versions, and every published version is
 * newer than this one.
 */
const firstVersion = {innerVersion: 1, version: '1.0.0'};

export const versionEffects = {
  'EFFECT/GET_NEWEST_VERSION': createRequestHandler((_: object) => checkAppVersionUpgrade(firstVersion)),
};
