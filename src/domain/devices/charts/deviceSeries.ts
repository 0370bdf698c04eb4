/** Converts the measured values of a device into chart series, one for each type of value. */
import {addEmptyBars} from '@/charts/data/buildPlantOriginChartData';
import type {ChartParameter, ChartPoint, ChartTimeStamp} from '@/charts/data/chartData';
import {parseChartValue} from '@/charts/data/chartValue';
import {createNumberSeries} from '@/charts/data/createNumberSeries';
import type {DeviceStatisticRecord} from '@/domain/devices/services/deviceService';
import {type Period, PeriodType} from '@/foundation/enums/periodType';
import {getDayCountOfMonth, padToTwoDigits} from '@/foundation/units/dateTime';
import {convertTempByTempUnit, TempUnit} from '@/foundation/units/temperature';
import {VarType} from '@/foundation/units/units';
import type {DeviceDaySeries} from '@/store/records/deviceRecord';
import type {DeviceSeries} from '@/store/slices/deviceModule';

const toFahrenheit = (celsius: number) => Number(convertTempByTempUnit(celsius, TempUnit.F));

/** Builds the series of one day. Missing values leave a gap. `dayStart` is in epoch seconds. */
export const buildDayChartSeries = (
  records: DeviceDaySeries[],
  dayStart: number,
  isFahrenheit = false,
): DeviceSeries =>
  Object.fromEntries(
    records.map(({storageName, unit, detailList}) => {
      const points = (detailList ?? []).flatMap<ChartPoint>(({collectionTime, value}) => {
        const reading = parseChartValue(value);
        if (reading === undefined) return [];
        const converted = isFahrenheit && unit === TempUnit.C.unit ? toFahrenheit(reading) : reading;
        const timeStamp = Number(collectionTime);
        return [{x: timeStamp - dayStart, y: converted, value: converted, timeStamp}];
      });
      return [storageName, createNumberSeries(points)];
    }),
  );

type Calendar = {
  /** Returns the x value of a record, which is its day, month or year, and the date as text. */
  getPosition: (record: DeviceStatisticRecord) => {x: number; timeStamp: ChartTimeStamp};
  /**
   * The number of days or months in the chart. Those without data get an empty bar. Undefined if the number is unknown.
   */
  slots?: {count: number; formatDate: (x: number) => string};
};

function monthCalendar(records: DeviceStatisticRecord[]): Calendar {
  const dated = records.find(({year, month}) => year && month);
  const count = getDayCountOfMonth(Number(dated?.year), Number(dated?.month)) ?? 0;
  const formatMonth = ({day}: DeviceStatisticRecord) => `${day?.slice(0, 4)}-${day?.slice(4, 6)}`;
  return {
    getPosition: record => ({
      x: Number(record.day?.slice(6, 8)),
      timeStamp: `${formatMonth(record)}-${record.day?.slice(6, 8)}`,
    }),
    slots: dated && {count, formatDate: day => `${formatMonth(dated)}-${padToTwoDigits(day)}`},
  };
}

const yearCalendar = ([first]: DeviceStatisticRecord[]): Calendar => ({
  getPosition: ({year, month = ''}) => ({x: Number(month), timeStamp: `${year}-${padToTwoDigits(month)}`}),
  slots: first && {count: 12, formatDate: month => `${first.year}-${padToTwoDigits(month)}`},
});

const totalCalendar = (): Calendar => ({
  getPosition: ({year = ''}) => ({x: Number(year), timeStamp: year}),
});

const calendars: Partial<Record<Period, (records: DeviceStatisticRecord[]) => Calendar>> = {
  [PeriodType.Month]: monthCalendar,
  [PeriodType.Year]: yearCalendar,
  [PeriodType.Total]: totalCalendar,
};

const dateFields = ['day', 'month', 'year'];

/** Builds the series of a month, a year or all years. Missing values get a bar with height 0. */
export function buildPeriodChartSeries(
  records: DeviceStatisticRecord[],
  parameters: ChartParameter[],
  periodType: Period,
): DeviceSeries {
  const {getPosition, slots} = (calendars[periodType] ?? totalCalendar)(records);
  const keys = [...new Set(records.flatMap(Object.keys))].filter(key => !dateFields.includes(key));
  return Object.fromEntries(
    keys.map(key => {
      const isFahrenheit = parameters.some(one => one.key === key && one.unit === VarType.TEMP_F);
      const points = records.map<ChartPoint>(record => {
        const reading = parseChartValue(record[key]);
        if (reading === undefined) return {...getPosition(record), y: 0, value: record[key]};
        const converted = isFahrenheit ? toFahrenheit(reading) : reading;
        return {...getPosition(record), y: converted, value: converted};
      });
      return [key, createNumberSeries(slots ? addEmptyBars(points, slots.count, slots.formatDate) : points)];
    }),
  );
}

/** Returns the first and the last year with data, such as "2021 - 2023". Without data, both are the current year. */
export function formatYearRange(records: DeviceStatisticRecord[]): string {
  const years = records.map(({year}) => Number(year)).filter(Boolean);
  const thisYear = new Date().getFullYear();
  return years.length > 0 ? `${Math.min(...years)} - ${Math.max(...years)}` : `${thisYear} - ${thisYear}`;
}
