import {isiOS} from '@/theme/screen';

/** The `keyboardType` for numbers. On iPhones `numeric` has neither a minus nor a return key. */
export const numberKeyboardType = isiOS() ? 'numbers-and-punctuation' : 'numeric';
