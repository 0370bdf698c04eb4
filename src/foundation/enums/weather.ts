import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';

const weatherNames: Partial<Record<string, MessageKey>> = {
  cloudy: 'weather_desc_1',
  sunny: 'weather_desc_2',
  foggy: 'weather_desc_3',
  'snow-s': 'weather_desc_4',
  'rainy-s': 'weather_desc_5',
  'rainy-l': 'weather_desc_6',
  thunder: 'weather_desc_7',
};

/** Returns the translated name of a weather condition, or "--" for an unknown code. */
export function parseWeatherNameByCode(code: string | null | undefined): string {
  const name = weatherNames[code ?? ''];
  return name ? i18nt(name) : Constant.NO_DATA_SHOW;
}
