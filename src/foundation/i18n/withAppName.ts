import type {MessageKey} from '@/catalogue';
import {i18nt, interpolate} from './i18n';

/** Translates a message and inserts the name of the application. */
export const withAppName = (key: MessageKey): string => interpolate(i18nt(key), i18nt('app_name'));
