import {ApiConfig} from '@/foundation/config/apiConfig';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import {getVersionName, getVersionNumber, osName, osVersion} from '@/foundation/platform/deviceInfo';
import {getSelectedAreaInfo} from '@/foundation/storage/dataCenter';

/**
 * Returns headers that describe the application and the phone. All requests contain them, and the service writes them
 * into its log.
 */
export const getLogHeaders = async (): Promise<Record<string, string>> => ({
  'log-platform-code': ApiConfig.SYSTEM.PLATFORM_CODE,
  'log-channel': osName,
  'log-system-version': osVersion,
  'log-client-version': getVersionName(),
  'log-client-inner-version': getVersionNumber(),
  'log-area': await getSelectedAreaInfo(),
  'log-lan': getLanguageCode4API(),
});
