/** A text that speaks of the application, with its name. */
import type {MessageKey} from '@/catalogue';
import {i18nt, interpolate} from './i18n';

export const withAppName = (key: MessageKey): string => interpolate(i18nt(key), i18nt('app_name'));
