/** The `queryType` of device chart requests, by the period of the chart. */

/** Which parameters a product offers: 1 for the curve of a day, 2 for statistics. */
export const ParamsQueryType = {DAY: 1, WEEK: 1, MONTH: 2, YEAR: 2, TOTAL: 2} as const;

/** The statistics of a device: 1 needs a month and a year, 2 a year, 3 no date. */
export const DataQueryType = {DAY: 0, WEEK: 0, MONTH: 1, YEAR: 2, TOTAL: 3} as const;
