/** What the charts of a device have in common. */
import type {ChartParameter} from '@/charts/data/chartData';
import {getParameterList, processChartData} from '@/charts/data/processChartData';
import type {Period} from '@/foundation/enums/periodType';
import {twoDigits} from '@/foundation/units/dateTime';
import type {DeviceChartDate, DeviceSeries} from '@/store/slices/deviceModule';

/** "2024-05-01", or less of it. */
export const writtenDate = (separator: '-' | '/', year: number, ...rest: number[]) =>
  [year, ...rest.map(twoDigits)].join(separator);

/** Until somebody chooses others, all charts show the latest date that there are data of. */
export const newChartDate = (latest = new Date()): DeviceChartDate => ({
  dayDate: latest,
  monthDate: latest,
  yearDate: latest,
  totalDate: '',
});

export const drawSeries = (
  series: DeviceSeries,
  parameters: ChartParameter[],
  periodType: Period,
  name: string,
) => ({
  // First, because it gives the parameters the colours that they are drawn in.
  parameterList: getParameterList(parameters),
  chart: processChartData(series, parameters, periodType, name),
});
