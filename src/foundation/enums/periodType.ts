/** The periods of statistics and charts. */
export const PeriodType = {Day: 0, Week: 1, Month: 2, Year: 3, Total: 4} as const;

export type Period = (typeof PeriodType)[keyof typeof PeriodType];
