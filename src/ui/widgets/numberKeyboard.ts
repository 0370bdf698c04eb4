/** The keyboard for numbers. The one that iPhones have for them has no minus, and no key that ends the entry. */
import {isiOS} from '@/theme/screen';

export const numberKeyboard = isiOS() ? 'numbers-and-punctuation' : 'numeric';
