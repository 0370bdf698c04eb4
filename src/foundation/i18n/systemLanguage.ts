/** The phone's own language, as far as the application speaks it. */
import {languageCodes} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {getPhoneLanguage} from './phoneLanguage';

/** Only the most preferred language counts; one that the application does not speak gives English. */
export async function getSystemLanguage(): Promise<string> {
  // Whole subtags are compared: "kok" (Konkani) is not Korean.
  const language = getPhoneLanguage()?.split(/[-_]/)[0];
  return languageCodes.find(code => code === language) ?? Constant.DEFAULT_LANGUAGE;
}
