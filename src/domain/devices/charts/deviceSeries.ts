/** Turns what a device has measured into points, one series for each value that it keeps. */
import {fillGaps} from '@/charts/data/buildPlantOriginChartData';
import type {ChartParameter, ChartPoint, ChartTimeStamp} from '@/charts/data/chartData';
import {parseChartValue} from '@/charts/data/chartValue';
import {numberSeries} from '@/charts/data/numberSeries';
import type {DeviceStatisticRecord} from '@/domain/devices/services/deviceService';
import {PeriodType, type Period} from '@/foundation/enums/periodType';
import {getDayCountOfMonth, twoDigits} from '@/foundation/units/dateTime';
import {convertTempByTempUnit, TempUnit} from '@/foundation/units/temperature';
import {VarType} from '@/foundation/units/units';
import type {DeviceDaySeries} from '@/store/records/deviceRecord';
import type {DeviceSeries} from '@/store/slices/deviceModule';

const toFahrenheit = (celsius: number) => Number(convertTempByTempUnit(celsius, TempUnit.F));

/** A reading that is missing leaves a gap. `dayStart` is in epoch seconds. */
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
        const shown = isFahrenheit && unit === TempUnit.C.unit ? toFahrenheit(reading) : reading;
        const timeStamp = Number(collectionTime);
        return [{x: timeStamp - dayStart, y: shown, value: shown, timeStamp}];
      });
      return [storageName, numberSeries(points)];
    }),
  );

type Calendar = {
  /** The day, month or year of a record, and how it is written out. */
  placeOf: (record: DeviceStatisticRecord) => {x: number; timeStamp: ChartTimeStamp};
  /** Absent where nothing is known of what is missing. */
  slots?: {count: number; stampOf: (x: number) => string};
};

function monthCalendar(records: DeviceStatisticRecord[]): Calendar {
  const dated = records.find(({year, month}) => year && month);
  const count = getDayCountOfMonth(Number(dated?.year), Number(dated?.month)) ?? 0;
  const monthOf = ({day}: DeviceStatisticRecord) => `${day?.slice(0, 4)}-${day?.slice(4, 6)}`;
  return {
    placeOf: record => ({
      x: Number(record.day?.slice(6, 8)),
      timeStamp: `${monthOf(record)}-${record.day?.slice(6, 8)}`,
    }),
    slots: dated && {count, stampOf: day => `${monthOf(dated)}-${twoDigits(day)}`},
  };
}

const yearCalendar = ([first]: DeviceStatisticRecord[]): Calendar => ({
  placeOf: ({year, month = ''}) => ({x: Number(month), timeStamp: `${year}-${twoDigits(month)}`}),
  slots: first && {count: 12, stampOf: month => `${first.year}-${twoDigits(month)}`},
});

const totalCalendar = (): Calendar => ({
  placeOf: ({year = ''}) => ({x: Number(year), timeStamp: year}),
});

const calendars: Partial<Record<Period, (records: DeviceStatisticRecord[]) => Calendar>> = {
  [PeriodType.Month]: monthCalendar,
  [PeriodType.Year]: yearCalendar,
  [PeriodType.Total]: totalCalendar,
};

const timeFields = ['day', 'month', 'year'];

/** A value that is missing stands as a bar of no height. */
export function buildPeriodChartSeries(
  records: DeviceStatisticRecord[],
  parameters: ChartParameter[],
  periodType: Period,
): DeviceSeries {
  const {placeOf, slots} = (calendars[periodType] ?? totalCalendar)(records);
  const keys = [...new Set(records.flatMap(Object.keys))].filter(key => !timeFields.includes(key));
  return Object.fromEntries(
    keys.map(key => {
      const isFahrenheit = parameters.some(one => one.key === key && one.unit === VarType.TEMP_F);
      const points = records.map<ChartPoint>(record => {
        const reading = parseChartValue(record[key]);
        if (reading === undefined) return {...placeOf(record), y: 0, value: record[key]};
        const shown = isFahrenheit ? toFahrenheit(reading) : reading;
        return {...placeOf(record), y: shown, value: shown};
      });
      return [key, numberSeries(slots ? fillGaps(points, slots.count, slots.stampOf) : points)];
    }),
  );
}

/** The years that a total spans, by this phone's calendar where there are none. */
export function yearsOf(records: DeviceStatisticRecord[]): string {
  const years = records.map(({year}) => Number(year)).filter(Boolean);
  const thisYear = new Date().getFullYear();
  return years.length > 0 ? `${Math.min(...years)} - ${Math.max(...years)}` : `${thisYear} - ${thisYear}`;
}
