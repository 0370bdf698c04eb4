/** The `queryType` in requests for device charts, by the period of the chart. */

/** For the list of parameters that a product supports: 1 for those of curves, 2 for those of statistics. */
export const ParamsQueryType = {DAY: 1, WEEK: 1, MONTH: 2, YEAR: 2, TOTAL: 2} as const;

/** For the statistics of a device: 1 requires a month and a year, 2 a year, and 3 no date. */
export const DataQueryType = {DAY: 0, WEEK: 0, MONTH: 1, YEAR: 2, TOTAL: 3} as const;
