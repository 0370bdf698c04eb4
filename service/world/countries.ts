/**
 * The countries of the demonstration data. Their names come from the runtime in the language asked for, so
 * that this table holds facts only. The ids of China (44) and Australia (15) are fixed: clients know them.
 */
import {columns, corner, cross, disc, on, rows, saltire, star, triangle, type Flag} from './flags';

export type Country = {
  id: number;
  code: string;
  code3: string;
  /** The calling code, as digits. */
  phonePrefix: string;
  timezone: string;
  currency: string;
  /** Somewhere in the middle of where its people live. */
  latitude: number;
  longitude: number;
  flag: Flag;
};

type Row = [
  id: number,
  code: string,
  code3: string,
  phonePrefix: string,
  timezone: string,
  currency: string,
  latitude: number,
  longitude: number,
  flag: Flag,
];

const unionJack = on(
  rows('012169'),
  saltire('fff', 0.2),
  saltire('c8102e', 0.07),
  cross('fff', 1.5, 0.5),
  cross('c8102e', 1.5, 0.25),
);

// prettier-ignore
const table: Row[] = [
  [12, 'AR', 'ARG', '54', 'America/Argentina/Buenos_Aires', 'ARS', -34.6, -58.4, on(rows('74acdf', 'fff', '74acdf'), disc('f6b40e'))],
  [15, 'AU', 'AUS', '61', 'Australia/Sydney', 'AUD', -33.9, 151.2, on(rows('012169'), star('fff', 0.75, 1.5, 0.3), star('fff', 2.25, 0.4, 0.2), star('fff', 2.25, 1.65, 0.2), star('fff', 1.9, 0.95, 0.2), star('fff', 2.6, 0.8, 0.2))],
  [16, 'AT', 'AUT', '43', 'Europe/Vienna', 'EUR', 48.2, 16.4, rows('ed2939', 'fff', 'ed2939')],
  [23, 'BE', 'BEL', '32', 'Europe/Brussels', 'EUR', 50.8, 4.4, columns('000', 'fae042', 'ed2939')],
  [32, 'BR', 'BRA', '55', 'America/Sao_Paulo', 'BRL', -23.5, -46.6, on(rows('009b3a'), disc('fedf00', 1.5, 1, 0.75), disc('002776', 1.5, 1, 0.42))],
  [35, 'BG', 'BGR', '359', 'Europe/Sofia', 'BGN', 42.7, 23.3, rows('fff', '00966e', 'd62612')],
  [40, 'CA', 'CAN', '1', 'America/Toronto', 'CAD', 43.7, -79.4, on(columns('f00', 'fff', 'fff', 'f00'), star('f00', 1.5, 1, 0.55))],
  [43, 'CL', 'CHL', '56', 'America/Santiago', 'CLP', -33.4, -70.7, on(rows('fff', 'd52b1e'), corner('0039a6', 1, 1), star('fff', 0.5, 0.5, 0.25))],
  [44, 'CN', 'CHN', '86', 'PRC', 'CNY', 39.9, 116.4, on(rows('de2910'), star('ffde00', 0.55, 0.55, 0.35), star('ffde00', 1.05, 0.25, 0.12), star('ffde00', 1.25, 0.5, 0.12), star('ffde00', 1.25, 0.8, 0.12), star('ffde00', 1.05, 1.05, 0.12))],
  [47, 'CO', 'COL', '57', 'America/Bogota', 'COP', 4.7, -74.1, rows('fcd116', 'fcd116', '003893', 'ce1126')],
  [54, 'HR', 'HRV', '385', 'Europe/Zagreb', 'EUR', 45.8, 16, rows('f00', 'fff', '171796')],
  [57, 'CZ', 'CZE', '420', 'Europe/Prague', 'CZK', 50.1, 14.4, on(rows('fff', 'd7141a'), triangle('11457e'))],
  [58, 'DK', 'DNK', '45', 'Europe/Copenhagen', 'DKK', 55.7, 12.6, on(rows('c60c30'), cross('fff', 1.1, 0.3))],
  [73, 'FI', 'FIN', '358', 'Europe/Helsinki', 'EUR', 60.2, 24.9, on(rows('fff'), cross('003580', 1.1, 0.45))],
  [74, 'FR', 'FRA', '33', 'Europe/Paris', 'EUR', 48.9, 2.4, columns('0055a4', 'fff', 'ef4135')],
  [81, 'DE', 'DEU', '49', 'Europe/Berlin', 'EUR', 52.5, 13.4, rows('000', 'd00', 'ffce00')],
  [84, 'GR', 'GRC', '30', 'Europe/Athens', 'EUR', 38, 23.7, rows('0d5eaf', 'fff', '0d5eaf', 'fff', '0d5eaf', 'fff', '0d5eaf', 'fff', '0d5eaf')],
  [98, 'HU', 'HUN', '36', 'Europe/Budapest', 'HUF', 47.5, 19, rows('cd2a3e', 'fff', '436f4d')],
  [100, 'IN', 'IND', '91', 'Asia/Kolkata', 'INR', 28.6, 77.2, on(rows('f93', 'fff', '128807'), disc('000080', 1.5, 1, 0.28))],
  [101, 'ID', 'IDN', '62', 'Asia/Jakarta', 'IDR', -6.2, 106.8, rows('f00', 'fff')],
  [104, 'IE', 'IRL', '353', 'Europe/Dublin', 'EUR', 53.3, -6.3, columns('169b62', 'fff', 'ff883e')],
  [107, 'IT', 'ITA', '39', 'Europe/Rome', 'EUR', 41.9, 12.5, columns('009246', 'fff', 'ce2b37')],
  [109, 'JP', 'JPN', '81', 'Asia/Tokyo', 'JPY', 35.7, 139.7, on(rows('fff'), disc('bc002d', 1.5, 1, 0.6))],
  [126, 'LU', 'LUX', '352', 'Europe/Luxembourg', 'EUR', 49.6, 6.1, rows('ed2939', 'fff', '00a1de')],
  [140, 'MX', 'MEX', '52', 'America/Mexico_City', 'MXN', 19.4, -99.1, on(columns('006847', 'fff', 'ce1126'), disc('8c6a3f', 1.5, 1, 0.25))],
  [152, 'NL', 'NLD', '31', 'Europe/Amsterdam', 'EUR', 52.4, 4.9, rows('ae1c28', 'fff', '21468b')],
  [155, 'NZ', 'NZL', '64', 'Pacific/Auckland', 'NZD', -36.8, 174.8, on(rows('00247d'), star('cc142b', 2.25, 0.4, 0.2), star('cc142b', 2.25, 1.6, 0.25), star('cc142b', 1.9, 0.9, 0.2), star('cc142b', 2.6, 0.8, 0.2))],
  [162, 'NO', 'NOR', '47', 'Europe/Oslo', 'NOK', 59.9, 10.8, on(rows('ba0c2f'), cross('fff', 1.05, 0.5), cross('00205b', 1.05, 0.25))],
  [170, 'PE', 'PER', '51', 'America/Lima', 'PEN', -12, -77, columns('d91023', 'fff', 'd91023')],
  [173, 'PL', 'POL', '48', 'Europe/Warsaw', 'PLN', 52.2, 21, rows('fff', 'dc143c')],
  [174, 'PT', 'PRT', '351', 'Europe/Lisbon', 'EUR', 38.7, -9.1, on(columns('060', '060', 'f00', 'f00', 'f00'), disc('ff0', 1.2, 1, 0.35))],
  [178, 'RO', 'ROU', '40', 'Europe/Bucharest', 'RON', 44.4, 26.1, columns('002b7f', 'fcd116', 'ce1126')],
  [194, 'SG', 'SGP', '65', 'Asia/Singapore', 'SGD', 1.35, 103.8, on(rows('ed2939', 'fff'), disc('fff', 0.6, 0.5, 0.35), disc('ed2939', 0.75, 0.5, 0.33))],
  [196, 'SK', 'SVK', '421', 'Europe/Bratislava', 'EUR', 48.1, 17.1, rows('fff', '0b4ea2', 'ee1c25')],
  [197, 'SI', 'SVN', '386', 'Europe/Ljubljana', 'EUR', 46.1, 14.5, rows('fff', '005da4', 'ed1c24')],
  [202, 'KR', 'KOR', '82', 'Asia/Seoul', 'KRW', 37.6, 127, on(rows('fff'), disc('0047a0', 1.5, 1.15, 0.4), disc('cd2e3a', 1.5, 0.85, 0.4))],
  [205, 'ES', 'ESP', '34', 'Europe/Madrid', 'EUR', 40.4, -3.7, rows('aa151b', 'f1bf00', 'f1bf00', 'aa151b')],
  [210, 'SE', 'SWE', '46', 'Europe/Stockholm', 'SEK', 59.3, 18.1, on(rows('006aa7'), cross('fecc00', 1.1, 0.4))],
  [211, 'CH', 'CHE', '41', 'Europe/Zurich', 'CHF', 47.4, 8.5, on(rows('f00'), cross('fff', 1.5, 0.35))],
  [216, 'TH', 'THA', '66', 'Asia/Bangkok', 'THB', 13.8, 100.5, rows('a51931', 'f4f5f8', '2d2a4a', '2d2a4a', 'f4f5f8', 'a51931')],
  [223, 'TR', 'TUR', '90', 'Europe/Istanbul', 'TRY', 41, 29, on(rows('e30a17'), disc('fff', 1.1, 1, 0.5), disc('e30a17', 1.23, 1, 0.4), star('fff', 1.75, 1, 0.25))],
  [228, 'UA', 'UKR', '380', 'Europe/Kyiv', 'UAH', 50.5, 30.5, rows('0057b7', 'ffd700')],
  [230, 'GB', 'GBR', '44', 'Europe/London', 'GBP', 51.5, -0.1, unionJack],
  [231, 'US', 'USA', '1', 'America/New_York', 'USD', 40.7, -74, on(rows('b22234', 'fff', 'b22234', 'fff', 'b22234', 'fff', 'b22234'), corner('3c3b6e', 1.3, 8 / 7))],
  [237, 'VN', 'VNM', '84', 'Asia/Ho_Chi_Minh', 'VND', 21, 105.8, on(rows('da251d'), star('ff0', 1.5, 1, 0.6))],
];

export const countries: Country[] = table.map(
  ([id, code, code3, phonePrefix, timezone, currency, latitude, longitude, flag]) => ({
    id,
    code,
    code3,
    phonePrefix,
    timezone,
    currency,
    latitude,
    longitude,
    flag,
  }),
);
