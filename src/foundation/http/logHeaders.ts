/** What the service writes into its log about every request. */
import {ApiConfig} from '../config/apiConfig';
import {getLanguageCode4API} from '../i18n/i18n';
import {getVersionName, getVersionNumber, osName, osVersion} from '../platform/deviceInfo';
import {getSelectedAreaInfo} from '../storage/dataCenter';

/**
 * Asynchronous only because the area has to be awaited; if that fails, no headers are returned.
 * The language and the area are read on each call, so a change reaches the next request.
 */
export const logHeaders = async (): Promise<Record<string, string>> => ({
  'log-platform-code': ApiConfig.SYSTEM.PLATFORM_CODE,
  'log-channel': osName,
  'log-system-version': osVersion,
  'log-client-version': getVersionName(),
  'log-client-inner-version': getVersionNumber(),
  'log-area': await getSelectedAreaInfo(),
  'log-lan': getLanguageCode4API(),
});
