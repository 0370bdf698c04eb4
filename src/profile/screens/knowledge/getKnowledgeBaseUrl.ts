import {ApiConfig} from '@/foundation/config/apiConfig';
import {ApiEnvConfig} from '@/foundation/config/environments';
import {getLanguageCode4Webview} from '@/foundation/i18n/i18n';
import {loadDataAsync, Storage} from '@/foundation/storage/storage';
import {getAccessToken} from '@/foundation/storage/tokens';

/**
 * Returns the URL of the knowledge base in the current language. The URL contains the token, with which the page signs
 * the user in.
 */
export async function getKnowledgeBaseUrl(): Promise<string> {
  const {h5Knowledge} = await ApiConfig.API_URL;
  const debugUrl = ApiEnvConfig.IS_NEED_CHANGE_API
    ? await loadDataAsync<string>(Storage.H5_KNOWLEDGE_URL_DEBUG, '')
    : '';
  const token = (await getAccessToken()) ?? '';
  return `${debugUrl || h5Knowledge}?locale=${getLanguageCode4Webview()}&token=${token}`;
}
