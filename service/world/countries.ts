/**
 * The countries of the demonstration data. Their names are not stored here, because `Intl` knows them in all
 * languages. The ids of China (44) and Australia (15) must not change: clients compare with them.
 */

export type Country = {
  id: number;
  code: string;
  code3: string;
  /** Numeric country code, by which the map outlines identify the country. */
  number: number;
  /** Calling code without `+`, such as `49`. */
  phonePrefix: string;
  timezone: string;
  currency: string;
  /** Position of the capital or another large city. */
  latitude: number;
  longitude: number;
};

type Row = [
  id: number,
  code: string,
  code3: string,
  number: number,
  phonePrefix: string,
  timezone: string,
  currency: string,
  latitude: number,
  longitude: number,
];

// prettier-ignore
const table: Row[] = [
  [12, 'AR', 'ARG', 32, '54', 'America/Argentina/Buenos_Aires', 'ARS', -34.6, -58.4],
  [15, 'AU', 'AUS', 36, '61', 'Australia/Sydney', 'AUD', -33.9, 151.2],
  [16, 'AT', 'AUT', 40, '43', 'Europe/Vienna', 'EUR', 48.2, 16.4],
  [23, 'BE', 'BEL', 56, '32', 'Europe/Brussels', 'EUR', 50.8, 4.4],
  [32, 'BR', 'BRA', 76, '55', 'America/Sao_Paulo', 'BRL', -23.5, -46.6],
  [35, 'BG', 'BGR', 100, '359', 'Europe/Sofia', 'BGN', 42.7, 23.3],
  [40, 'CA', 'CAN', 124, '1', 'America/Toronto', 'CAD', 43.7, -79.4],
  [43, 'CL', 'CHL', 152, '56', 'America/Santiago', 'CLP', -33.4, -70.7],
  [44, 'CN', 'CHN', 156, '86', 'PRC', 'CNY', 39.9, 116.4],
  [47, 'CO', 'COL', 170, '57', 'America/Bogota', 'COP', 4.7, -74.1],
  [54, 'HR', 'HRV', 191, '385', 'Europe/Zagreb', 'EUR', 45.8, 16],
  [57, 'CZ', 'CZE', 203, '420', 'Europe/Prague', 'CZK', 50.1, 14.4],
  [58, 'DK', 'DNK', 208, '45', 'Europe/Copenhagen', 'DKK', 55.7, 12.6],
  [73, 'FI', 'FIN', 246, '358', 'Europe/Helsinki', 'EUR', 60.2, 24.9],
  [74, 'FR', 'FRA', 250, '33', 'Europe/Paris', 'EUR', 48.9, 2.4],
  [81, 'DE', 'DEU', 276, '49', 'Europe/Berlin', 'EUR', 52.5, 13.4],
  [84, 'GR', 'GRC', 300, '30', 'Europe/Athens', 'EUR', 38, 23.7],
  [98, 'HU', 'HUN', 348, '36', 'Europe/Budapest', 'HUF', 47.5, 19],
  [100, 'IN', 'IND', 356, '91', 'Asia/Kolkata', 'INR', 28.6, 77.2],
  [101, 'ID', 'IDN', 360, '62', 'Asia/Jakarta', 'IDR', -6.2, 106.8],
  [104, 'IE', 'IRL', 372, '353', 'Europe/Dublin', 'EUR', 53.3, -6.3],
  [107, 'IT', 'ITA', 380, '39', 'Europe/Rome', 'EUR', 41.9, 12.5],
  [109, 'JP', 'JPN', 392, '81', 'Asia/Tokyo', 'JPY', 35.7, 139.7],
  [126, 'LU', 'LUX', 442, '352', 'Europe/Luxembourg', 'EUR', 49.6, 6.1],
  [140, 'MX', 'MEX', 484, '52', 'America/Mexico_City', 'MXN', 19.4, -99.1],
  [152, 'NL', 'NLD', 528, '31', 'Europe/Amsterdam', 'EUR', 52.4, 4.9],
  [155, 'NZ', 'NZL', 554, '64', 'Pacific/Auckland', 'NZD', -36.8, 174.8],
  [162, 'NO', 'NOR', 578, '47', 'Europe/Oslo', 'NOK', 59.9, 10.8],
  [170, 'PE', 'PER', 604, '51', 'America/Lima', 'PEN', -12, -77],
  [173, 'PL', 'POL', 616, '48', 'Europe/Warsaw', 'PLN', 52.2, 21],
  [174, 'PT', 'PRT', 620, '351', 'Europe/Lisbon', 'EUR', 38.7, -9.1],
  [178, 'RO', 'ROU', 642, '40', 'Europe/Bucharest', 'RON', 44.4, 26.1],
  [194, 'SG', 'SGP', 702, '65', 'Asia/Singapore', 'SGD', 1.35, 103.8],
  [196, 'SK', 'SVK', 703, '421', 'Europe/Bratislava', 'EUR', 48.1, 17.1],
  [197, 'SI', 'SVN', 705, '386', 'Europe/Ljubljana', 'EUR', 46.1, 14.5],
  [202, 'KR', 'KOR', 410, '82', 'Asia/Seoul', 'KRW', 37.6, 127],
  [205, 'ES', 'ESP', 724, '34', 'Europe/Madrid', 'EUR', 40.4, -3.7],
  [210, 'SE', 'SWE', 752, '46', 'Europe/Stockholm', 'SEK', 59.3, 18.1],
  [211, 'CH', 'CHE', 756, '41', 'Europe/Zurich', 'CHF', 47.4, 8.5],
  [216, 'TH', 'THA', 764, '66', 'Asia/Bangkok', 'THB', 13.8, 100.5],
  [223, 'TR', 'TUR', 792, '90', 'Europe/Istanbul', 'TRY', 41, 29],
  [228, 'UA', 'UKR', 804, '380', 'Europe/Kyiv', 'UAH', 50.5, 30.5],
  [230, 'GB', 'GBR', 826, '44', 'Europe/London', 'GBP', 51.5, -0.1],
  [231, 'US', 'USA', 840, '1', 'America/New_York', 'USD', 40.7, -74],
  [237, 'VN', 'VNM', 704, '84', 'Asia/Ho_Chi_Minh', 'VND', 21, 105.8],
];

export const countries: Country[] = table.map(
  ([id, code, code3, number, phonePrefix, timezone, currency, latitude, longitude]) => ({
    id,
    code,
    code3,
    number,
    phonePrefix,
    timezone,
    currency,
    latitude,
    longitude,
  }),
);
