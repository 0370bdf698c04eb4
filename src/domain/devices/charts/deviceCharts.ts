/** Functions that all charts of a device use. */
import type {ChartParameter} from '@/charts/data/chartData';
import {getParameterList, processChartData} from '@/charts/data/processChartData';
import type {Period} from '@/foundation/enums/periodType';
import {padToTwoDigits} from '@/foundation/units/dateTime';
import type {DeviceChartDate, DeviceSeries} from '@/store/slices/deviceModule';

/** Returns a date such as "2024-05-01", a month such as "2024-05", or a year. */
export const formatDateParts = (separator: '-' | '/', year: number, ...rest: number[]) =>
  [year, ...rest.map(padToTwoDigits)].join(separator);

/** Returns the initial dates of the charts. Each period shows the latest date with data. */
export const createChartDates = (latest = new Date()): DeviceChartDate => ({
  dayDate: latest,
  monthDate: latest,
  yearDate: latest,
  totalDate: '',
});

/** Builds the data of a chart, and the parameters with the colours of their lines. */
export const buildDeviceChart = (
  series: DeviceSeries,
  parameters: ChartParameter[],
  periodType: Period,
  name: string,
) => ({
  // Has to run first, because it sets the colours in `parameters`.
  parameterList: getParameterList(parameters),
  chart: processChartData(series, parameters, periodType, name),
});
