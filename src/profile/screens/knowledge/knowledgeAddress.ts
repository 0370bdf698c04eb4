/** Where the knowledge base is, in the user's language. Its page signs the user in by the token in the address. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {ApiEnvConfig} from '@/foundation/config/environments';
import {getLanguageCode4Webview} from '@/foundation/i18n/i18n';
import {loadDataAsync, Storage} from '@/foundation/storage/storage';
import {getAccessToken} from '@/foundation/storage/tokens';

export async function findKnowledgeAddress(): Promise<string> {
  const {h5Knowledge} = await ApiConfig.API_URL;
  const ofTesters = ApiEnvConfig.IS_NEED_CHANGE_API
    ? await loadDataAsync<string>(Storage.H5_KNOWLEDGE_URL_DEBUG, '')
    : '';
  const token = (await getAccessToken()) ?? '';
  return `${ofTesters || h5Knowledge}?locale=${getLanguageCode4Webview()}&token=${token}`;
}
