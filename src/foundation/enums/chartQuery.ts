/** The `queryType` in requests for device charts, by the period of the chart. */

/**
 * Selects which values of a device a request lists: 1 for the values in charts of a day or week, 2 for those in charts
 * of longer periods.
 */
export const ParamsQueryType = {DAY: 1, WEEK: 1, MONTH: 2, YEAR: 2, TOTAL: 2} as const;

/**
 * Selects the period in a request for the statistics of a device. With 1, the request also contains a month and a year,
 * with 2 a year, and with 3 no date.
 */
export const DataQueryType = {DAY: 0, WEEK: 0, MONTH: 1, YEAR: 2, TOTAL: 3} as const;
