/** How wide a text will be, roughly, without drawing it. */
import {checkCurrentLanguageIsChinese} from '@/foundation/i18n/i18n';
import {setFontSize} from '@/theme/screen';

/** A Chinese character is as wide as the font is high, a letter about half of that. */
export function parseTextWidth(text = '', fontSize = 15): number {
  const width = text.length * setFontSize(fontSize);
  return checkCurrentLanguageIsChinese() ? width : width / 2;
}

export const parseTextMaxWidth = (texts?: readonly string[] | null, fontSize?: number): number =>
  Math.max(0, ...(texts ?? []).map(text => parseTextWidth(text, fontSize)));
