/** Estimates the width of texts without rendering them. */
import {checkCurrentLanguageIsChinese} from '@/foundation/i18n/i18n';
import {setFontSize} from '@/theme/screen';

/** A Chinese character is about as wide as the font size, and a letter half as wide. */
export function parseTextWidth(text = '', fontSize = 15): number {
  const width = text.length * setFontSize(fontSize);
  return checkCurrentLanguageIsChinese() ? width : width / 2;
}

export const parseTextMaxWidth = (texts?: readonly string[] | null, fontSize?: number): number =>
  Math.max(0, ...(texts ?? []).map(text => parseTextWidth(text, fontSize)));
