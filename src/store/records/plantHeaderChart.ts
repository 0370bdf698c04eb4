/** The chart beside the header of a plant page: its series and its selected periods. */
import type {PlantValue} from './plantEnergy';

type ChartPeriod = {month: number; year: number; day: number; today: Date};

/** A series that can be selected for the chart. */
export type HeaderChartSeries = {
  type: string;
  selectedBgColor: string;
  isSelect: boolean;
  isSelected: boolean;
  text: string;
};

/** A total of the whole period, for the header of the chart. */
export type HeaderChartTotal = {type: string; text: string; value?: PlantValue};

export type PlantHeaderChart = {
  type: string;
  isHome?: boolean;
  periodDay: ChartPeriod;
  periodMonth: ChartPeriod;
  periodYear: ChartPeriod;
  periodTotal: ChartPeriod;
  data: HeaderChartSeries[];
  originData: HeaderChartSeries[];
  chartHeaderList: HeaderChartTotal[];
  minYear?: number;
  maxYear?: number;
};

export function createInitialHeaderChart(today: Date): PlantHeaderChart {
  const period = (): ChartPeriod => ({
    month: today.getMonth() + 1,
    year: today.getFullYear(),
    day: today.getDate(),
    today,
  });
  return {
    type: 'day',
    periodDay: period(),
    periodMonth: period(),
    periodYear: period(),
    periodTotal: period(),
    data: [],
    originData: [],
    chartHeaderList: [],
  };
}
