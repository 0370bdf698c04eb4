import {languageCodes} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {getPhoneLanguage} from './phoneLanguage';

/** Returns the preferred language of the phone, or English if the application does not support that language. */
export async function getSystemLanguage(): Promise<string> {
  // Compares the whole first part, because "kok" (Konkani) is not "ko" (Korean).
  const language = getPhoneLanguage()?.split(/[-_]/)[0];
  return languageCodes.find(code => code === language) ?? Constant.DEFAULT_LANGUAGE;
}
