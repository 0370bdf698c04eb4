/**
 * The countries of the demonstration data. Their names come from the runtime in the language asked for, so
 * that this table holds facts only. The ids of China (44) and Australia (15) are fixed: clients know them.
 */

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
];

// prettier-ignore
const table: Row[] = [
  [12, 'AR', 'ARG', '54', 'America/Argentina/Buenos_Aires', 'ARS', -34.6, -58.4],
  [15, 'AU', 'AUS', '61', 'Australia/Sydney', 'AUD', -33.9, 151.2],
  [16, 'AT', 'AUT', '43', 'Europe/Vienna', 'EUR', 48.2, 16.4],
  [23, 'BE', 'BEL', '32', 'Europe/Brussels', 'EUR', 50.8, 4.4],
  [32, 'BR', 'BRA', '55', 'America/Sao_Paulo', 'BRL', -23.5, -46.6],
  [35, 'BG', 'BGR', '359', 'Europe/Sofia', 'BGN', 42.7, 23.3],
  [40, 'CA', 'CAN', '1', 'America/Toronto', 'CAD', 43.7, -79.4],
  [43, 'CL', 'CHL', '56', 'America/Santiago', 'CLP', -33.4, -70.7],
  [44, 'CN', 'CHN', '86', 'PRC', 'CNY', 39.9, 116.4],
  [47, 'CO', 'COL', '57', 'America/Bogota', 'COP', 4.7, -74.1],
  [54, 'HR', 'HRV', '385', 'Europe/Zagreb', 'EUR', 45.8, 16],
  [57, 'CZ', 'CZE', '420', 'Europe/Prague', 'CZK', 50.1, 14.4],
  [58, 'DK', 'DNK', '45', 'Europe/Copenhagen', 'DKK', 55.7, 12.6],
  [73, 'FI', 'FIN', '358', 'Europe/Helsinki', 'EUR', 60.2, 24.9],
  [74, 'FR', 'FRA', '33', 'Europe/Paris', 'EUR', 48.9, 2.4],
  [81, 'DE', 'DEU', '49', 'Europe/Berlin', 'EUR', 52.5, 13.4],
  [84, 'GR', 'GRC', '30', 'Europe/Athens', 'EUR', 38, 23.7],
  [98, 'HU', 'HUN', '36', 'Europe/Budapest', 'HUF', 47.5, 19],
  [100, 'IN', 'IND', '91', 'Asia/Kolkata', 'INR', 28.6, 77.2],
  [101, 'ID', 'IDN', '62', 'Asia/Jakarta', 'IDR', -6.2, 106.8],
  [104, 'IE', 'IRL', '353', 'Europe/Dublin', 'EUR', 53.3, -6.3],
  [107, 'IT', 'ITA', '39', 'Europe/Rome', 'EUR', 41.9, 12.5],
  [109, 'JP', 'JPN', '81', 'Asia/Tokyo', 'JPY', 35.7, 139.7],
  [126, 'LU', 'LUX', '352', 'Europe/Luxembourg', 'EUR', 49.6, 6.1],
  [140, 'MX', 'MEX', '52', 'America/Mexico_City', 'MXN', 19.4, -99.1],
  [152, 'NL', 'NLD', '31', 'Europe/Amsterdam', 'EUR', 52.4, 4.9],
  [155, 'NZ', 'NZL', '64', 'Pacific/Auckland', 'NZD', -36.8, 174.8],
  [162, 'NO', 'NOR', '47', 'Europe/Oslo', 'NOK', 59.9, 10.8],
  [170, 'PE', 'PER', '51', 'America/Lima', 'PEN', -12, -77],
  [173, 'PL', 'POL', '48', 'Europe/Warsaw', 'PLN', 52.2, 21],
  [174, 'PT', 'PRT', '351', 'Europe/Lisbon', 'EUR', 38.7, -9.1],
  [178, 'RO', 'ROU', '40', 'Europe/Bucharest', 'RON', 44.4, 26.1],
  [194, 'SG', 'SGP', '65', 'Asia/Singapore', 'SGD', 1.35, 103.8],
  [196, 'SK', 'SVK', '421', 'Europe/Bratislava', 'EUR', 48.1, 17.1],
  [197, 'SI', 'SVN', '386', 'Europe/Ljubljana', 'EUR', 46.1, 14.5],
  [202, 'KR', 'KOR', '82', 'Asia/Seoul', 'KRW', 37.6, 127],
  [205, 'ES', 'ESP', '34', 'Europe/Madrid', 'EUR', 40.4, -3.7],
  [210, 'SE', 'SWE', '46', 'Europe/Stockholm', 'SEK', 59.3, 18.1],
  [211, 'CH', 'CHE', '41', 'Europe/Zurich', 'CHF', 47.4, 8.5],
  [216, 'TH', 'THA', '66', 'Asia/Bangkok', 'THB', 13.8, 100.5],
  [223, 'TR', 'TUR', '90', 'Europe/Istanbul', 'TRY', 41, 29],
  [228, 'UA', 'UKR', '380', 'Europe/Kyiv', 'UAH', 50.5, 30.5],
  [230, 'GB', 'GBR', '44', 'Europe/London', 'GBP', 51.5, -0.1],
  [231, 'US', 'USA', '1', 'America/New_York', 'USD', 40.7, -74],
  [237, 'VN', 'VNM', '84', 'Asia/Ho_Chi_Minh', 'VND', 21, 105.8],
];

export const countries: Country[] = table.map(
  ([id, code, code3, phonePrefix, timezone, currency, latitude, longitude]) => ({
    id,
    code,
    code3,
    phonePrefix,
    timezone,
    currency,
    latitude,
    longitude,
  }),
);
