/** The most common imports. Everything else is imported from its own module. */
export {LabelFont} from '@/theme/labelFont';
export {System} from '@/theme/screen';
export {Constant} from './config/constant';
export {Storage} from './storage/storage';
