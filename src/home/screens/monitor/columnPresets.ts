/** Presets for the columns of the plant list. */
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';

const presets: {titles: MessageKey[]; columns: string[]}[] = [
  {
    titles: ['app_only_plant1', 'app_only_plant2', 'app_only_plant7'],
    columns: ['generation_power', 'generation_value', 'installed_capacity'],
  },
  {
    titles: ['app_only_plant1', 'app_only_plant3', 'app_only_plant4'],
    columns: ['generation_power', 'generation_capacity', 'full_power_hours_day'],
  },
  {
    titles: ['app_only_plant2', 'app_only_plant5', 'app_only_plant6'],
    columns: ['generation_value', 'generation_month', 'generation_upload_total_offset'],
  },
];

export const getColumnPresets = () =>
  presets.map(({titles, columns}, key) => ({key, columns, title: titles.map(i18nt).join('/')}));

/** Returns the index of the first preset whose columns are all selected, or -1. */
export const findColumnPreset = (keys: readonly string[]) =>
  presets.findIndex(({columns}) => columns.every(column => keys.includes(column)));
