/** Formats the results of a self-check. */
import dayjs from 'dayjs';
import {Constant} from '@/foundation/config/constant';
import {toDecimal} from '@/foundation/units/decimal';
import type {TestItem} from './services/selfCheckService';

type Time = number | string | null | undefined;

/** Formats the start time of a self-check in the phone's time zone. Returns an empty text if it is missing or 0. */
export const formatCheckTime = (epochSeconds: Time): string =>
  Number(epochSeconds) ? dayjs.unix(Number(epochSeconds)).format('YYYY-MM-DD HH:mm:ss') : '';

/** These tests measure a frequency. All others measure a voltage. */
const frequencyItems = ['81>.S1', '81<.S1', '81>.S2', '81<.S2'];

/** Returns a limit or a measured value with its unit, such as "47.5Hz". */
export function formatVoltageOrFrequency(testItem: string, value: TestItem['limitValue']): string {
  if (value === Constant.NO_DATA_SHOW || (value ?? '') === '') return Constant.NO_DATA_SHOW;
  return `${value}${frequencyItems.includes(testItem) ? 'Hz' : 'V'}`;
}

/**
 * Converts seconds to a text such as "2010ms". Uses decimal arithmetic, because `2.01 * 1000` is 2009.9999999999998.
 */
export function formatDurationInMs(seconds: TestItem['limitTime']): string {
  const milliseconds = toDecimal(seconds)?.times(1000).toFixed();
  return milliseconds === undefined ? Constant.NO_DATA_SHOW : `${milliseconds}ms`;
}
